/*
 * Offers four documents of a saved quotation as buttons and passes the chosen kind to
 * generateSavedQuotationDocument. The state of that work lives outside, in the documents prop, and
 * is compared with this quotation to decide which button shows a spinner. While any document is
 * being made, all the buttons here are disabled.
 */
import { ActivityIndicator, View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { Quotation } from '@/lib/quote/quotation';
import { CardLabel } from './card-parts';
import type { SavedDocumentKind, SavedDocuments } from './use-saved-documents';

interface DocumentChoice {
  /**
   * Serves as the React key, as the argument of the generator and as the value compared with
   * inProgress, so it has to be unique in the list.
   */
  kind: SavedDocumentKind;
  icon: IconName;
  name: string;
  detail: string;
}

/**
 * A function and not a constant, so that uiText is called at each render. An array built when the
 * module loads would keep the texts of that moment after a change of language.
 */
const documentChoices = (): DocumentChoice[] => [
  { kind: 'complete', icon: 'description', name: uiText('Cotización'), detail: uiText('PDF Completo') },
  { kind: 'client', icon: 'person-outline', name: 'PDF Cliente', detail: 'sin desglose' },
  { kind: 'contract', icon: 'draw', name: uiText('Contrato'), detail: uiText('con firmas') },
  { kind: 'cut-order', icon: 'content-cut', name: uiText('Orden de Corte'), detail: uiText('Aluminero') },
];

interface CardDocumentsProps {
  quotation: Quotation;
  documents: SavedDocuments;
}

export function CardDocuments({ quotation, documents }: CardDocumentsProps) {
  useTextsFollowLanguage();
  // inProgress can name another quotation, so both id and kind must match before a button counts
  // as running. If this quotation's contract is being made, the contract button spins and the
  // other three fade; if it is another quotation's, all four fade.
  const { inProgress, generateSavedQuotationDocument } = documents;
  return (
    <>
      <CardLabel text={uiText('GENERAR DOCUMENTOS')} />
      <View className="flex-row flex-wrap gap-2">
        {documentChoices().map((choice) => (
          <DocumentButton
            key={choice.kind}
            choice={choice}
            running={inProgress?.id === quotation.id && inProgress.kind === choice.kind}
            disabled={inProgress !== null}
            onPress={() => generateSavedQuotationDocument(quotation, choice.kind)}
          />
        ))}
      </View>
    </>
  );
}

interface DocumentButtonProps {
  choice: DocumentChoice;
  /**
   * A running button is disabled too, but keeps full opacity; the others drop to 0.45, so the one
   * at work stands out.
   */
  running: boolean;
  disabled: boolean;
  onPress: () => unknown;
}

function DocumentButton({ choice: { name, detail, icon }, running, disabled, onPress }: DocumentButtonProps) {
  const { primary } = useColors();
  return (
    <PressArea
      aria-label={`${name} ${detail}`}
      disabled={disabled}
      onPress={onPress}
      className="min-h-14 min-w-[136px] grow basis-[45%] flex-row items-center gap-2.5 rounded-xl border border-border bg-background px-3 py-2"
      style={{ opacity: disabled && !running ? 0.45 : 1 }}
    >
      {running ? <ActivityIndicator size="small" color={primary} /> : <Icon name={icon} size={22} color={primary} />}
      <View className="flex-1">
        <AppText look="label">{name}</AppText>
        <AppText look="caption" tone="muted">
          {detail}
        </AppText>
      </View>
    </PressArea>
  );
}
