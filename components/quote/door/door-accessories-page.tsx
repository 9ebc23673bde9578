/*
 * Lays out the door accessories step: the touch editor on top, then the card of the selected
 * element, the cards for bars, handles and internal frames, and the total cost. State and actions
 * come from `useDoorAccessories`, and the page only hands them out. Editor and cards read the same
 * `record` and `selection`, so a change made in one shows in the others on the next render.
 */
import { useApp } from '@/components/providers/app-provider';
import { WizardPage } from '@/components/quote/wizard-page';
import { AppText } from '@/components/ui/app-text';
import { ContinueButton } from '@/components/ui/continue-button';
import { DrawingBoundary } from '@/components/ui/drawing-boundary';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import { calculateDoorAccessoriesCost } from '@/lib/engine/door-accessories';
import { selectedDoorElement } from '@/lib/quote-design/door-elements';
import { BarsCard } from './bars-card';
import { DoorDesignEditor } from './editor/door-design-editor';
import { HandlesCard } from './handles-card';
import { InternalFramesCard } from './internal-frames-card';
import { SelectionCard } from './selection-card';
import { useDoorAccessories } from './use-door-accessories';

export function DoorAccessoriesPage() {
  // The finishes from the settings are handed to the editor, which needs them to colour the
  // drawing.
  const { aluminumFinishes } = useApp().settings;
  const { money } = useFormats();
  // Called once here and shared through props. A second call in a child could hold a separate
  // design.
  const step = useDoorAccessories();
  // `piece` is what the door is drawn from, `record` holds its accessories and `selection` names
  // one of them by kind and id. The boundary around the drawing resets by the piece's size: 90 by
  // 210 gives the key "90 210", so another width or height gives a failed drawing a new try.
  const { piece, leaves, record, selection } = step;
  // Looked up on each render, so the selection card shows the element as it stands after the
  // latest gesture. The card appears only if there is a selection and its element is found; its
  // actions address the element through the selection.
  const selected = selectedDoorElement(record, selection);
  return (
    <WizardPage
      title="Accesorios y diseño"
      onLeave={step.keepDesign}
      scrollRef={step.page}
      footer={<ContinueButton label="Continuar al Resumen" onPress={step.handleContinue} />}
    >
      <DrawingBoundary resetKey={`${piece.ancho} ${piece.alto}`}>
        <DoorDesignEditor
          piece={piece}
          config={record}
          finishCatalog={aluminumFinishes}
          selection={selection}
          onSelect={step.select}
          onChange={step.replace}
        />
      </DrawingBoundary>
      {selection && selected ? (
        <SelectionCard
          element={selected}
          leaves={leaves}
          onPlace={(place) => step.placeElement(selection, place)}
          onCopy={() => step.copyElement(selection)}
          onRemove={() => step.removeElement(selection)}
        />
      ) : null}
      {(['solera', 'adaptador'] as const).map((kind) => (
        <BarsCard
          key={kind}
          kind={kind}
          finishId={record[kind].finishId}
          barQuantity={record[kind].barQuantity}
          unitPricePerBar={record[kind].unitPricePerBar}
          onAdd={step.addBar}
          onFinish={step.changeBarFinish}
          onNumber={step.changeBarNumber}
        />
      ))}
      <HandlesCard
        finishId={step.handleFinish}
        unitPrice={step.handlePrice}
        onAdd={step.addHandle}
        onFinish={step.chooseHandleFinish}
        onPrice={step.changeHandlePrice}
      />
      <InternalFramesCard
        leaves={leaves}
        glassType={step.glassType}
        frames={record.internalFrames}
        selectedId={selection?.kind === 'frame' ? selection.id : null}
        onAdd={step.addFrame}
        onSelect={step.selectFrame}
      />
      <SectionCard
        title="Accesorios manuales"
        aside={
          <AppText look="heading" tone="primary">
            {money(calculateDoorAccessoriesCost(record))}
          </AppText>
        }
      />
    </WizardPage>
  );
}
