/*
 * Turns the result of an exchange into a title and a message for the user, where the first case
 * that fits wins: lost access, then an error, then the counts.
 */
import type { SyncRunResult } from './run';

/** What the user is told after an exchange. */
export function noticeOfRun(result: SyncRunResult): { title: string; message: string } {
  if (result.accessSuspended) {
    return {
      title: 'Sincronización pausada',
      message:
        'La empresa o la sucursal de esta computadora ya no está disponible. Tus datos locales se conservaron y puedes seguir trabajando sin conexión.',
    };
  }
  // An empty text counts as no error, just like null.
  if (result.error) {
    return {
      title: 'Sincronización pendiente',
      message: `No se completó la conexión. Los cambios permanecen en esta computadora.\n\n${result.error}`,
    };
  }
  return {
    title: 'Sincronización terminada',
    message: `${result.pushed} cambios enviados · ${result.pulled} recibidos · ${result.pending} pendientes`,
  };
}
