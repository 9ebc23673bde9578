/*
 * Keeps the inputs of the bar optimizer as typed text and turns them into a plan in two steps.
 * `optimize` runs the search and stores its raw results; `plan` is then derived from these, the
 * bar length and the threshold. So a new threshold sorts the remnants afresh without another run,
 * while a new bar length discards the results.
 */
import { useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useFormats } from '@/components/ui/use-formats';
import { barReportPage } from '@/lib/documents/bar-report';
import { generateOptimizerPdfToFile } from '@/lib/documents/print-bar-report';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { readNumber } from '@/lib/records/read-number';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import {
  barLengthOf,
  readBarPlan,
  runBarOptimizer,
  type BarRun,
  type OptimizerCut,
  type OptimizerProfile,
  type OptimizerProfileResult,
} from '@/lib/tools/bar-run';
import { nextRowId } from '@/lib/tools/rows';
import { TOO_MANY_COPIES } from '../too-many-copies';
import { useAskToDropList } from '../use-ask-to-drop-list';

/** The profiles to cut and the bars that a run found for them. Nothing of it is stored. */
export function useBarOptimizer() {
  const { settings } = useApp();
  const { language, measurementPreferences } = useLocalization();
  const { measure, money } = useFormats();
  // Copied into a profile when it is created; from then on each profile has its own price to edit.
  const price = String(settings.precioAluminio2pulg);
  const [barLength, setBarLength] = useState(String(STANDARD_BAR));
  const [threshold, setThreshold] = useState('30');
  const [profiles, setProfiles] = useState<OptimizerProfile[]>(() => [
    { id: '1', nombre: 'Perfil 1', finish: 'Blanco', cortes: [newCut([])], precioPorMetro: price },
  ]);
  const [results, setResults] = useState<OptimizerProfileResult[] | null>(null);
  const [runs, setRuns] = useState(0);
  const barLengthCm = barLengthOf(barLength);
  // A negative entry counts as 0.
  const thresholdCm = Math.max(0, readNumber(threshold));
  const plan = useMemo(
    () => results && readBarPlan(results, barLengthCm, thresholdCm),
    [results, barLengthCm, thresholdCm],
  );

  // Only a typed measure counts as work that could be lost; changed names, finishes or quantities
  // alone don't.
  const askToLeave = useAskToDropList(profiles.some(({ cortes }) => cortes.some(({ medida }) => medida !== '')));

  return {
    askToLeave,
    barLength,
    barLengthCm,
    threshold,
    profiles,
    plan,
    runs,
    changeBarLength(length: string) {
      setBarLength(length);
      // The old bars were filled for the former length, and reading them against the new one would
      // give wrong remnants.
      setResults(null);
    },
    changeThreshold: setThreshold,
    changeProfile: (id: string, change: Partial<OptimizerProfile>) =>
      setProfiles((all) => all.map((profile) => (profile.id === id ? { ...profile, ...change } : profile))),
    removeProfile: (id: string) => setProfiles((all) => all.filter((profile) => profile.id !== id)),
    // The finish follows the last profile, or 'Blanco' if that is blank or the list is empty. The
    // name comes from the count, three profiles giving "Perfil 4", and can recur after a removal,
    // so changes go by id.
    addProfile: () =>
      setProfiles((all) => [
        ...all,
        {
          id: nextRowId(all),
          nombre: `Perfil ${all.length + 1}`,
          finish: all.at(-1)?.finish || 'Blanco',
          cortes: [newCut([])],
          precioPorMetro: price,
        },
      ]),
    optimize() {
      const run = runBarOptimizer(profiles, barLengthCm);
      // A refused run only shows the alert: earlier results and the run count stay as they were.
      if ('problem' in run) return alerts.show(uiText('Error'), problemText(run, measure(barLengthCm)));
      setResults(run.results);
      // Goes up on success alone, even when the new results equal the old ones, so a screen can
      // notice each run.
      setRuns(runs + 1);
    },
    // Yields null without a plan; the time in milliseconds keeps file names of separate reports
    // apart.
    saveReport: () =>
      plan &&
      generateOptimizerPdfToFile(
        barReportPage(plan, { money, language, measurementPreferences }),
        `Optimizador_${clock.now().getTime()}.pdf`,
      ),
  };
}

export type BarOptimizer = ReturnType<typeof useBarOptimizer>;

/**
 * The id is worked out from `others` alone, so pass the cuts of the same profile; it identifies a
 * cut only within that profile. The empty measure marks a row not yet filled in.
 */
export const newCut = (others: readonly OptimizerCut[]): OptimizerCut => ({
  id: nextRowId(others),
  medida: '',
  cantidad: '1',
});

/**
 * Takes the bar length already formatted, since `measure` comes from a hook and isn't available
 * out here.
 */
function problemText(run: Exclude<BarRun, { results: unknown }>, barLength: string): string {
  if (run.problem === 'longerThanBar') return `En "${run.profile}": ningún corte puede exceder ${barLength}.`;
  // The last branch takes whatever problem is left, so a new kind needs its own case before it.
  return run.problem === 'noCuts' ? uiText('Agrega al menos un corte válido.') : TOO_MANY_COPIES;
}
