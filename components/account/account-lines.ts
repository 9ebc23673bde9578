import { uiText } from '@/lib/localization/ui-text';
import type { AccountUser } from '@/lib/account/types';

/** How a user is named where parts of the record are missing; an empty text counts as missing. */
export function accountLines({ name, email, loginMethod }: AccountUser) {
  const [first = 'C'] = name || email || '';
  return {
    initial: first.toLocaleUpperCase('es-MX'),
    name: name || uiText('Cuenta verificada'),
    email: email || uiText('Identidad OAuth verificada'),
    method: (loginMethod || 'oauth').toUpperCase(),
  };
}
