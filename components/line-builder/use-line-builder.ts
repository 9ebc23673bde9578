import { useFocusEffect, useNavigation, useRouter } from 'expo-router';
import { useCallback, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useReplaceQuotation } from '@/components/quote/use-replace-quotation';
import { useBackButton } from '@/components/ui/use-back-button';
import { useGoBack } from '@/components/ui/use-go-back';
import { changeOperations } from '@/lib/app-state/change-operations';
import { incompleteVariants, validateCustomBuilderStep } from '@/lib/custom-lines/builder/checks';
import type { LineEdit } from '@/lib/custom-lines/builder/held-line';
import { isBuilderLine } from '@/lib/custom-lines/builder/line';
import { pruneUnusedEmptyCustomProfiles } from '@/lib/custom-lines/builder/profiles';
import { currentBuilderStep, moveToBuilderStep } from '@/lib/custom-lines/builder/step-moves';
import { markCustomBuilderReadyForQuote } from '@/lib/custom-lines/builder/steps';
import { CUSTOM_BUILDER_STEPS } from '@/lib/custom-lines/choices';
import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { updateOwnBarLengths } from '@/lib/inventory/material-links';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { isQuotingBeneath } from '@/lib/quote/quoting-beneath';
import { isoNow } from '@/lib/records/iso-now';
import type { ChangeLine } from './builder-step';
import { variantLabel } from './configuration/variant-label';
import { useHeldLine } from './use-held-line';

/** What keeps a line out of quoting is told in Spanish in every language, as the checks of the steps are. */
const NOT_READY =
  'La línea aún no puede habilitarse. Revisa los apartados marcados y los costos de Configuración General.';
const STAYS_DRAFT = 'La línea se guardó, pero continúa como borrador. Revisa los costos y vuelve a habilitarla.';

/** Rows that were added and left blank don't hold the user up on leaving the profiles. */
const withoutBlankProfiles: LineEdit = (line) =>
  currentBuilderStep(line).step === 'profiles' ? pruneUnusedEmptyCustomProfiles(line) : line;

/** Takes a line through the steps of the builder: it checks and stores it at every move, and in the end offers it. */
export function useLineBuilder(id: string) {
  const router = useRouter();
  const goBackOneRoute = useGoBack();
  const { settings } = useApp();
  const openReadyLine = useOpenReadyLine();
  const held = useHeldLine(id);
  const [message, setMessage] = useState<string | null>(null);

  const { line, edit, change: changeLine, persist, persistAll, isInFront } = held;
  const change = useCallback<ChangeLine>(
    (lineEdit) => {
      setMessage(null);
      changeLine(lineEdit);
    },
    [changeLine],
  );

  // What is missing may have been put right on the screen that lay over this one.
  useFocusEffect(useCallback(() => setMessage(null), []));

  const goNext = async () => {
    edit(withoutBlankProfiles);
    const latest = held.current();
    if (!latest) return;
    const { step, position } = currentBuilderStep(latest);
    const check = validateCustomBuilderStep(latest, step);
    if (!check.valid) {
      const places = step === 'configuration' ? incompleteVariants(latest).map(variantLabel) : [];
      return setMessage([check.message ?? 'Completa la información requerida.', ...places].join('\n'));
    }
    setMessage(null);
    const next = CUSTOM_BUILDER_STEPS[position + 1];
    if (next) await persist((newest) => moveToBuilderStep(newest, next));
    else await enable(latest);
  };

  const enable = async (latest: CustomLineDefinitionV2) => {
    if (!isCustomLineQuoteReady(markCustomBuilderReadyForQuote(latest))) return setMessage(NOT_READY);
    const stored = await persist(markCustomBuilderReadyForQuote);
    if (!stored) return;
    if (!isCustomLineQuoteReady(stored)) return setMessage(STAYS_DRAFT);
    void updateStock(stored);
    if (isInFront()) openReadyLine(stored);
  };

  /** The line is offered all the same, and what fails here is made up for when it is enabled the next time. */
  const updateStock = async (offered: CustomLineDefinitionV2) => {
    try {
      await changeOperations(settings, (state) => updateOwnBarLengths(state, offered, isoNow()));
    } catch (error) {
      console.error('Could not give the materials of the line its bar length:', error);
    }
  };

  const exitBuilder = () => {
    if (!held.hasUnsaved()) return goBackOneRoute();
    alerts.show(uiText('Cambios sin guardar'), uiText('¿Qué deseas hacer con este borrador?'), [
      { text: uiText('Seguir editando'), style: 'cancel' },
      { text: uiText('Descartar cambios'), style: 'destructive', onPress: () => void leaveUnsaved() },
      { text: uiText('Guardar borrador'), onPress: () => void leaveStored(goBackOneRoute) },
    ]);
  };

  const leaveUnsaved = async () => {
    if (await held.dropChanges()) goBackOneRoute();
  };

  const leaveStored = async (leave: () => void) => {
    if ((await persistAll()) && isInFront()) leave();
  };

  const goBack = async () => {
    setMessage(null);
    const previous = line && CUSTOM_BUILDER_STEPS[currentBuilderStep(line).position - 1];
    if (previous) await persist((newest) => moveToBuilderStep(newest, previous));
    else exitBuilder();
  };

  useBackButton(() => {
    exitBuilder();
    return true;
  });

  return {
    /** Null: there is none that the builder could open. */
    line: line && isBuilderLine(line) ? line : null,
    loading: held.loading,
    saving: held.saving,
    unsaved: held.unsaved,
    message,
    change,
    goNext,
    goBack,
    exitBuilder,
    saveDraft: () => persist(),
    openCustomCosts: () =>
      leaveStored(() => router.push({ pathname: '/settings', params: { section: 'custom_lines', customLineId: id } })),
    goHome: () => leaveStored(() => router.dismissTo('/')),
  };
}

/**
 * Goes on to the choice of the line, where the new one waits. From the home screen that begins a quotation: what was left
 * of an earlier one would give the window another client's name, project and opening.
 */
function useOpenReadyLine() {
  const router = useRouter();
  const navigation = useNavigation();
  const { reset } = useQuote();
  const replaceQuotation = useReplaceQuotation();
  return ({ id, name }: CustomLineDefinitionV2) => {
    const stack = navigation.getState();
    const open = () =>
      router.replace({ pathname: QUOTE_ROUTES.line, params: { readyLineId: id, readyLineName: name } });
    if (isQuotingBeneath(stack?.routes ?? [])) return open();
    void replaceQuotation(() => {
      reset();
      open();
    });
  };
}
