/*
 * Shows four optional fields about the client and sends each edit up as a complete new client. The
 * card keeps no state, so what the fields show is what the parent last passed in.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { TextField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { Client } from '@/lib/quote/client';

interface ClientCardProps {
  client: Client;
  /**
   * Gets a whole client, not only the changed field. It is spread from the client prop, so the
   * values that were not edited go along, and the parent can store it as it comes.
   */
  onChange: (client: Client) => void;
}

export function ClientCard({ client, onChange }: ClientCardProps) {
  useTextsFollowLanguage();
  return (
    <SectionCard title={uiText('Datos del Cliente (opcional)')}>
      <TextField
        label={uiText('Nombre del cliente')}
        value={client.nombre}
        onChangeText={(nombre) => onChange({ ...client, nombre })}
      />
      <TextField
        label={uiText('Teléfono')}
        keyboardType="phone-pad"
        value={client.telefono}
        onChangeText={(telefono) => onChange({ ...client, telefono })}
      />
      <TextField
        label={uiText('Dirección')}
        value={client.direccion}
        onChangeText={(direccion) => onChange({ ...client, direccion })}
      />
      <TextField
        label={uiText('Proyecto / Obra')}
        value={client.proyecto}
        onChangeText={(proyecto) => onChange({ ...client, proyecto })}
      />
    </SectionCard>
  );
}
