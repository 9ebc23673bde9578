/*
 * Draws the form for the client's data without keeping any of it. The texts shown come from the
 * client passed in, and typing reports the one field that changed; the owner has to merge it and
 * pass the result back, or the input has no lasting effect.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { TextField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import type { Client } from '@/lib/quote/client';

interface ClientFieldsProps {
  client: Client;
  /**
   * Receives only the changed field, so it must be merged into the client and not put in its
   * place.
   */
  onChange: (changes: Partial<Client>) => void;
  /**
   * Tells the owner that the notes, the last field of the form, have got the focus.
   */
  onNotesFocus: () => void;
}

/** The next key only labels the key: the fields after the name may stay empty. */
export function ClientFields({ client, onChange, onNotesFocus }: ClientFieldsProps) {
  // The asterisk after the name only marks it as required; whether it is filled in is checked
  // outside the form.
  const { t } = useLocalization();
  return (
    <SectionCard>
      <TextField
        label={`${t('common.name')} *`}
        placeholder={t('client.fullName')}
        value={client.nombre}
        onChangeText={(nombre) => onChange({ nombre })}
        returnKeyType="next"
      />
      <TextField
        label={t('client.phone')}
        placeholder={t('client.phone')}
        value={client.telefono}
        onChangeText={(telefono) => onChange({ telefono })}
        keyboardType="phone-pad"
        returnKeyType="next"
      />
      <TextField
        label={t('client.address')}
        placeholder={t('client.address')}
        value={client.direccion}
        onChangeText={(direccion) => onChange({ direccion })}
        returnKeyType="next"
      />
      <TextField
        label={t('client.project')}
        placeholder={t('client.project')}
        value={client.proyecto}
        onChangeText={(proyecto) => onChange({ proyecto })}
        returnKeyType="next"
      />
      <TextField
        label={t('common.notes')}
        placeholder={`${t('common.notes')}...`}
        value={client.notas}
        onChangeText={(notas) => onChange({ notas })}
        onFocus={onNotesFocus}
        multiline
      />
    </SectionCard>
  );
}
