/*
 * Draws one installation as a card that folds: client, date, person in charge and status stay in
 * view, and the opened body holds the address, notes, checklist, photos, signature and status
 * buttons. Nothing is stored from here directly. Presses in the body go to `actions`, which
 * changes the record or opens a dialog, and the card shows the outcome once the changed
 * installation comes back in as a prop. Wording and colour of the status come from
 * `installationStep`, so the card itself names no status.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon, type IconName } from '@/components/ui/icon';
import { ListCard, type ListedCard } from '@/components/ui/list-card';
import { PictureRow } from '@/components/ui/picture-row';
import { PressArea } from '@/components/ui/press-area';
import { useWorkInks, workColors } from '@/components/ui/work-colors';
import { removeInstallationPhoto } from '@/lib/inventory/installations';
import type { Installation } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { Checklist } from './checklist';
import { installationStep } from './installation-steps';
import { StatusActions } from './status-actions';
import type { InstallationActions } from './use-installations';

/**
 * `expanded` and `onToggle` come in with `ListedCard`: the list decides which card is open, not
 * the card.
 */
interface InstallationCardProps extends ListedCard {
  installation: Installation;
  /**
   * Stays the same object as long as `change` in `useInstallations` does, which lets `memo` skip
   * the cards whose own props haven't changed.
   */
  actions: InstallationActions;
}

/** One installation: who, when and how far. Opened it holds everything that is done on site. */
export const InstallationCard = memo(function InstallationCard({
  installation,
  expanded,
  onToggle,
  actions,
}: InstallationCardProps) {
  // Text takes its colour from these inks and the card from `workColors`, both under the same
  // `step.color`: a scheduled installation looks up 'underWay' in each.
  const inks = useWorkInks();
  const { id, clientName, scheduledAt, responsible, status } = installation;
  // A status that isn't in the table still gives a step, with the status as its label, so nothing
  // below has to check for undefined.
  const step = installationStep(status);
  return (
    <ListCard
      id={id}
      icon="home-repair-service"
      color={workColors[step.color]}
      expanded={expanded}
      onToggle={onToggle}
      summary={
        <>
          <AppText look="heading">{clientName}</AppText>
          <AppText look="caption" tone="muted">
            {`${scheduledAt || 'Sin fecha'} · ${responsible || 'Sin responsable'}`}
          </AppText>
          <AppText look="caption" className="font-extrabold" style={{ color: inks[step.color] }}>
            {step.label}
          </AppText>
        </>
      }
    >
      <InstallationDetails installation={installation} actions={actions} />
    </ListCard>
  );
});

type Section = Pick<InstallationCardProps, 'installation' | 'actions'>;

/**
 * Hands each part just the action it needs: the checklist changes the record through `apply`, the
 * status buttons go through `setStatus` with its checks. The fallback texts use `||`, so an empty
 * address or note gets them as well as a missing one.
 */
function InstallationDetails({ installation, actions }: Section) {
  // `uiText` is read while rendering, so another language shows only after this component renders
  // again.
  useTextsFollowLanguage();
  return (
    <>
      <View className="gap-2">
        <InfoRow icon="place" text={installation.address || uiText('Sin dirección')} />
        <InfoRow icon="notes" text={installation.note || 'Sin notas'} />
      </View>
      <Button
        kind="secondary"
        icon="edit-calendar"
        label="Programación y datos"
        onPress={() => actions.openDialog('schedule', installation)}
      />
      <Checklist installation={installation} onChange={actions.apply} />
      <Photos installation={installation} actions={actions} />
      <SignatureButton installation={installation} actions={actions} />
      <StatusActions installation={installation} onStatus={actions.setStatus} />
    </>
  );
}

function InfoRow({ icon, text }: { icon: IconName; text: string }) {
  return (
    <View className="flex-row items-start gap-2">
      <Icon name={icon} size={20} color={workColors.accent} />
      <AppText tone="muted" className="flex-1">
        {text}
      </AppText>
    </View>
  );
}

/**
 * The picture row reports a position, but a photo is removed by its address: position 1 of ['a',
 * 'b'] becomes 'b' before `removeInstallationPhoto` runs. Adding passes only the id and the
 * source, since `addPhoto` chooses, stores and enters the photo by itself.
 */
function Photos({ installation: { id, photoUris }, actions }: Section) {
  return (
    <View className="gap-2">
      <View className="flex-row items-center justify-between">
        <AppText look="heading">{uiText('Fotografías')}</AppText>
        <AppText tone="muted">{photoUris.length}</AppText>
      </View>
      <PictureRow
        uris={photoUris}
        label={uiText('Fotografías')}
        onRemove={(position) => actions.apply((state) => removeInstallationPhoto(state, id, photoUris[position] ?? ''))}
      />
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="photo-camera"
          label={uiText('Cámara')}
          onPress={() => actions.addPhoto(id, 'camera')}
          className="flex-1"
        />
        <Button
          kind="secondary"
          icon="photo-library"
          label={uiText('Galería')}
          onPress={() => actions.addPhoto(id, 'library')}
          className="flex-1"
        />
      </View>
    </View>
  );
}

/** A signature that is stored can be drawn again. */
function SignatureButton({ installation, actions }: Section) {
  // `signatureUri` alone decides whether the installation counts as signed. Name and time are
  // printed only in that case, so they may be missing before.
  const { signatureUri, signedBy, signedAt } = installation;
  const color = signatureUri ? workColors.done : workColors.accent;
  return (
    <PressArea
      onPress={() => actions.openDialog('signature', installation)}
      className="min-h-[64px] flex-row items-center gap-3 rounded-xl border px-3 py-2"
      style={{ borderColor: color }}
    >
      <Icon name={signatureUri ? 'verified' : 'draw'} size={24} color={color} />
      <View className="flex-1">
        <AppText look="label">{signatureUri ? 'Firma guardada' : 'Capturar firma del cliente'}</AppText>
        <AppText look="caption" tone="muted">
          {signatureUri ? `${signedBy} · ${signedAt}` : 'Firma dibujada, nombre y fecha'}
        </AppText>
      </View>
    </PressArea>
  );
}
