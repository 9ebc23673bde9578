import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';

/** Over fields that show what an earlier visit left unsaved: whoever corrects another price would save it unseen. */
export const LastVisitNotice = () => (
  <Notice
    tone="warning"
    title={uiText('Cambios sin guardar')}
    text={uiText('Son de tu última visita. Guárdalos, o sal sin guardar para descartarlos.')}
  />
);
