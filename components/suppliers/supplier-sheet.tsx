/*
 * Draws the form in which a supplier is entered or corrected, steered by `edited` from the
 * suppliers hook: null draws nothing, 'new' starts blank, and a supplier fills the fields with
 * what it holds. EditorSheet keeps the draft and hands it to the render function, where the text
 * fields read and change it. Saving passes the draft to `saveSupplier`, with an id only when the
 * supplier already exists.
 */
import { View } from 'react-native';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { Suppliers } from './use-suppliers';

/**
 * The keys also make up `Field`, so a misspelt key in a call of `field` fails type checking.
 */
const EMPTY = { name: '', contactName: '', phone: '', email: '', address: '', note: '' };

type Field = keyof typeof EMPTY;

/** Adds a supplier or changes one. */
export function SupplierSheet({ suppliers }: { suppliers: Suppliers }) {
  const { edited, endEdit, saveSupplier } = suppliers;
  if (edited === null) return null;
  const existing = edited === 'new' ? null : edited;
  // Only these six values enter the draft; `id` is added back on saving, and `active` isn't part
  // of what the form sends.
  const { name, contactName, phone, email, address, note } = existing ?? EMPTY;
  return (
    <EditorSheet
      visible
      title={existing ? uiText('Editar proveedor') : uiText('Nuevo proveedor')}
      subtitle={uiText('Los datos comerciales son editables')}
      saveFill={WORK_BUTTON_FILL}
      onClose={endEdit}
      value={{ name, contactName, phone, email, address, note }}
      onSave={(draft) => saveSupplier({ ...draft, ...(existing && { id: existing.id }) })}
    >
      {(draft, setDraft) => {
        // Note overrides `returnKeyType` after spreading these props; placed before the spread,
        // its 'default' would lose to 'done'.
        const field = (key: Field) => ({
          returnKeyType: 'done' as const,
          value: draft[key],
          onChangeText: (typed: string) => setDraft((current) => ({ ...current, [key]: typed })),
        });
        return (
          <>
            <TextField label={uiText('Nombre *')} {...field('name')} />
            <TextField label={uiText('Contacto')} {...field('contactName')} />
            <View className="flex-row gap-3">
              <TextField label={uiText('Teléfono')} className="flex-1" keyboardType="phone-pad" {...field('phone')} />
              <TextField
                label={uiText('Correo')}
                className="flex-1"
                keyboardType="email-address"
                autoCapitalize="none"
                {...field('email')}
              />
            </View>
            <TextField label={uiText('Dirección')} {...field('address')} />
            <TextField label={uiText('Notas')} multiline {...field('note')} returnKeyType="default" />
          </>
        );
      }}
    </EditorSheet>
  );
}
