import type { CustomGlassDocumentFields, CustomPieceBundle } from './piece-types';

/** The glass that a custom-line piece was priced with; the piece's own choices say what the line leaves open. */
export function customGlassDocumentDetails(
  { glass, snapshot }: Pick<CustomPieceBundle, 'glass' | 'snapshot'>,
  piece: CustomGlassDocumentFields,
): CustomGlassDocumentFields {
  const pane = glass[0];
  const panel = snapshot.selectedPanel?.type === 'vidrio' ? snapshot.selectedPanel : undefined;
  return {
    tipo: pane?.reference.type ?? panel?.glassType ?? piece.tipo,
    esmerilado: pane?.reference.esmerilado ?? panel?.esmerilado ?? piece.esmerilado,
    templado: pane?.reference.templado ?? panel?.templado ?? piece.templado,
    laminado: pane?.reference.laminado ?? panel?.laminado ?? piece.laminado,
    insulado: pane?.reference.insulado ?? panel?.insulado ?? piece.insulado,
    laminadoConfig: pane?.laminadoConfig ?? panel?.laminadoConfig ?? piece.laminadoConfig,
  };
}
