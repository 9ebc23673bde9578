import { StoreNotice } from './store-notice';

/** Stands on the paths that are about several devices. */
export const LocalEditionNotice = () => (
  <StoreNotice
    icon="phone-android"
    title="Función no disponible en esta edición"
    text="La versión instalada desde Google Play trabaja con los datos locales de este dispositivo."
  />
);
