/*
 * Lists the finishes, with a form for another one at the end. `useFinishesEditor` holds the
 * working list and the state of a removal; this component maps that state to rows and sends their
 * events back to it. A removal takes two steps: the row's button requests it, and the card that
 * then opens under the row confirms or cancels it.
 */
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';
import type { AluminumFinish } from '@/lib/settings/types';
import { AddFinishCard } from './add-finish-card';
import { AddedFinishRow, SystemFinishRow } from './finish-rows';
import { RemovalCard } from './removal-card';
import { useFinishesEditor, type StoreFinishes } from './use-finishes-editor';

/**
 * `finishes` and `onChange` go straight to the editor hook. Rows never call `onChange` themselves,
 * so every change passes through the editor.
 */
interface AluminumFinishesEditorProps {
  finishes: readonly AluminumFinish[];
  onChange: StoreFinishes;
}

/** The finishes that the workshop offers: those of the standard lines as they are, its own to edit. */
export function AluminumFinishesEditor({ finishes: stored, onChange }: AluminumFinishesEditorProps) {
  useTextsFollowLanguage();
  // What is drawn below is `editor.finishes`, not the stored list that came in as a prop.
  const editor = useFinishesEditor(stored, onChange);
  return (
    <View className="gap-3 border-t border-border pt-4">
      <View className="gap-1">
        <AppText look="heading" role="heading">
          {uiText('Catálogo global de acabados')}
        </AppText>
        <AppText look="caption" tone="muted">
          {uiText('Los acabados del sistema están protegidos. Los adicionales se comparten con Líneas Personalizadas.')}
        </AppText>
      </View>
      {editor.removed ? (
        <Notice tone="warning" icon="info-outline" text={`Se eliminó “${editor.removed}” del catálogo global.`} />
      ) : null}
      {editor.finishes.map((finish) =>
        finish.system ? (
          <SystemFinishRow key={finish.id} finish={finish} />
        ) : (
          <View key={finish.id} className="gap-2">
            <AddedFinishRow
              finish={finish}
              onChange={(changes) => editor.updateCustom(finish.id, changes)}
              onRemove={() => editor.requestRemoveCustom(finish)}
            />
            {finish.id === editor.removal?.finishId ? (
              <RemovalCard
                name={finish.name}
                obstacle={editor.removal.obstacle}
                onCancel={editor.cancelRemoval}
                onConfirm={() => editor.confirmRemoveCustom(finish)}
              />
            ) : null}
          </View>
        ),
      )}
      <AddFinishCard onAdd={editor.addFinish} />
    </View>
  );
}
