/*
 * Draws a custom line as a card that folds: its heading tells whether the costs are complete, its
 * body holds the fields for profiles and hardware and the save button. Edits go up through onEdit
 * and return as a new line, from which heading and body work out the readiness again. Saving is a
 * separate step, so a cost can be complete here and still be unsaved.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { Notice } from '@/components/ui/notice';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { validateCustomCommercialReadiness } from '@/lib/custom-lines/builder/checks';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import type { AluminumFinish } from '@/lib/settings/types';
import { HardwareCost } from './hardware-cost';
import { ProfileCosts } from './profile-costs';
import type { UpdateLine } from './use-line-costs';

interface LineCostsCardProps {
  line: CustomLineDefinitionV2;
  finishes: readonly AluminumFinish[];
  currency: string;
  /**
   * Decided by the parent, which keeps a single open id: opening one card closes the other.
   */
  open: boolean;
  /**
   * Enables the save button; without changes there is nothing to store.
   */
  unsaved: boolean;
  onToggle: () => void;
  /**
   * Takes the id of a line and a function from line to line. It goes on to remembered components,
   * so it should keep its identity.
   */
  onEdit: UpdateLine;
  onSave: () => unknown;
}

/**
 * What the heading doesn't use is gathered in content and handed to the body as it is. A new prop
 * for the body needs no change here.
 */
export function LineCostsCard({ line, open, onToggle, ...content }: LineCostsCardProps) {
  const { success, warning, muted } = useColors();
  // Worked out for closed cards too, so that the icon shows which lines still want a cost without
  // opening them.
  const { valid } = validateCustomCommercialReadiness(line);
  // The body is mounted only while the card is open. Closing it also drops what its components
  // remember, such as the price of a finish that was unticked.
  return (
    <View className="rounded-2xl border border-border bg-background">
      <PressArea
        aria-expanded={open}
        onPress={onToggle}
        className="min-h-14 flex-row items-center gap-2 py-2 pl-3 pr-2"
      >
        <View className="flex-1">
          <AppText look="label" className="font-bold">
            {line.name || uiText('Línea sin nombre')}
          </AppText>
          <AppText look="caption" tone="muted">
            {`${line.series || uiText('Sin serie')} · ${line.profiles.length} perfiles · ${line.hardware.length} herrajes`}
          </AppText>
        </View>
        <Icon name={valid ? 'check-circle' : 'error-outline'} size={22} color={valid ? success : warning} />
        <Icon name={open ? 'expand-less' : 'expand-more'} size={24} color={muted} />
      </PressArea>
      {open ? <LineCosts line={line} {...content} /> : null}
    </View>
  );
}

type LineCostsProps = Omit<LineCostsCardProps, 'open' | 'onToggle'>;

function LineCosts({ line, finishes, currency, unsaved, onEdit, onSave }: LineCostsProps) {
  // Checked again for the message, which the heading has no room for. A null message becomes
  // undefined for the notice.
  const { valid, message } = validateCustomCommercialReadiness(line);
  // The bar length of a profile comes from the profile, else from the builder of the line, else
  // from the standard. A profile without its own length in a line built with 580 shows 580. Only
  // null and undefined are passed over: a length of 0 would be shown as 0.
  return (
    <View className="gap-4 border-t border-border p-3">
      <Notice
        tone={valid ? 'success' : 'warning'}
        text={valid ? uiText('Costos completos para cotizar') : (message ?? undefined)}
      />
      <Heading
        title="Perfiles y acabados"
        help={uiText('Activa los acabados que maneja cada perfil y escribe su costo por barra.')}
      />
      {line.profiles.length === 0 ? (
        <AppText tone="muted">{uiText('Esta línea todavía no tiene perfiles.')}</AppText>
      ) : null}
      {line.profiles.map((profile) => (
        <ProfileCosts
          key={profile.id}
          lineId={line.id}
          profile={profile}
          barLengthCm={profile.barParameters?.barLengthCm ?? line.builder?.barLengthCm ?? STANDARD_BAR}
          finishes={finishes}
          currency={currency}
          onEdit={onEdit}
        />
      ))}
      <Heading
        title={uiText('Herrajes')}
        help={uiText('El costo se aplica a la cantidad definida en cada modulación.')}
      />
      {line.hardware.length === 0 ? <AppText tone="muted">{uiText('Esta línea no utiliza herrajes.')}</AppText> : null}
      {line.hardware.map((item) => (
        <HardwareCost key={item.id} lineId={line.id} item={item} currency={currency} onEdit={onEdit} />
      ))}
      <Button icon="save" label={uiText('Guardar costos')} disabled={!unsaved} onPress={onSave} />
    </View>
  );
}

/**
 * Title and help text over each of the two groups of costs.
 */
const Heading = ({ title, help }: { title: string; help: string }) => (
  <View className="gap-0.5">
    <AppText look="heading" role="heading">
      {title}
    </AppText>
    <AppText look="caption" tone="muted">
      {help}
    </AppText>
  </View>
);
