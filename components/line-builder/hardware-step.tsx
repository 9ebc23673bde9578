/*
 * Edits the line's list of hardware names: adding, renaming, and deleting after a question.
 * Changes to the line go up through onChange as functions of the latest line, while useDeletion
 * keeps track of which item is about to go. A row's delete button just asks; the strip with the
 * question then appears under the row whose id is pending, and its buttons confirm or cancel.
 */
import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { EmptyState } from '@/components/ui/empty-state';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { createEmptyHardwareDefinition, removeCustomHardwareDefinition } from '@/lib/custom-lines/builder/hardware';
import { ensureSimplifiedVariantScaffold } from '@/lib/custom-lines/builder/steps';
import { uiText } from '@/lib/localization/ui-text';
import type { BuilderStepProps } from './builder-step';
import { DeleteStrip, NameRow } from './name-row';
import { StepHeading } from './step-heading';
import { useDeletion } from './use-deletion';

/** The names of the line's locks, rollers and the like. */
export function CustomHardwareInventoryStep({ line, onChange }: BuilderStepProps) {
  // The removal gets the whole line and not just this list, as the question speaks of the variants
  // too.
  const deletion = useDeletion((id) => onChange((latest) => removeCustomHardwareDefinition(latest, id)));

  // The item is appended, so the rows before it keep their numbers. The scaffold function runs on
  // the line that already holds the new item; called before, it would work on a line without it.
  const add = () =>
    onChange((latest) =>
      ensureSimplifiedVariantScaffold({
        ...latest,
        hardware: [...latest.hardware, createEmptyHardwareDefinition(latest)],
      }),
    );

  // Rows are matched by id because names may be blank or repeated. The other items keep their
  // identity, and just the renamed one is copied.
  const rename = (id: string, name: string) => {
    // The question quotes the item's name, which would otherwise change while it is being asked.
    // Renaming a different row withdraws it as well.
    deletion.cancel();
    onChange((latest) => ({
      ...latest,
      hardware: latest.hardware.map((item) => (item.id === id ? { ...item, name } : item)),
    }));
  };

  // Numbers are places plus one: after the second of three items is deleted, the third shows 2,
  // while its key and edits still go by its id.
  return (
    <ScrollView contentContainerClassName="gap-4 p-4" {...keyboardScrolling}>
      <StepHeading
        title={uiText('Herrajes de la línea')}
        text={uiText(
          'Escribe sólo los nombres. La cantidad se asignará por modulación y el costo se administrará desde Configuración General.',
        )}
      />
      {line.hardware.length === 0 ? (
        <View className="rounded-2xl border border-dashed border-border">
          <EmptyState
            icon="build"
            title={uiText('Sin herrajes')}
            text={uiText('Puedes continuar si esta línea no utiliza herrajes.')}
          />
        </View>
      ) : null}
      {line.hardware.map((item, index) => (
        <Fragment key={item.id}>
          <NameRow
            name={item.name}
            placeholder={uiText('Nombre del herraje')}
            deleteLabel={`Eliminar ${item.name || 'herraje'}`}
            badge={<Position number={index + 1} />}
            onRename={(name) => rename(item.id, name)}
            onDelete={() => deletion.ask(item)}
          />
          {item.id === deletion.pendingId ? (
            <DeleteStrip
              question={`${uiText('¿Eliminar “')}${item.name}${uiText('” de todas las modulaciones?')}`}
              confirmLabel={uiText('Confirmar eliminación de herraje')}
              onCancel={deletion.cancel}
              onConfirm={() => deletion.confirm(item.id)}
            />
          ) : null}
        </Fragment>
      ))}
      <Button icon="add" label={uiText('Agregar herraje')} onPress={add} />
    </ScrollView>
  );
}

function Position({ number }: { number: number }) {
  // The width is a minimum, so a longer number widens the badge instead of being squeezed.
  return (
    <View className="mr-1 h-8 min-w-8 items-center justify-center rounded-full bg-border px-2">
      <AppText look="label">{number}</AppText>
    </View>
  );
}
