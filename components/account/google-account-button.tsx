import { usePathname } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { continueWithGoogle, type GoogleAccountRequest } from '@/lib/account/google-account';
import { canUseGoogleAccount } from '@/lib/account/google-config';
import type { GoogleMode } from '@/lib/account/google-credential';

interface GoogleAccountButtonProps extends Omit<GoogleAccountRequest, 'returnTo'> {
  /** In place of the usual text of the mode. */
  label?: string;
  /** Hears why it failed: the button itself shows nothing. */
  onError?: (message: string) => void;
}

const LABELS: Record<GoogleMode, string> = {
  'sign-in': 'Continuar con Google',
  link: 'Vincular mi Cuenta Google',
};

/**
 * The only way to sign in, and to add a Google identity to an account. In Spanish, whatever the language. The new session
 * reads the account anew, which takes the working button off its screen; what it does goes on.
 */
export function GoogleAccountButton({ label, onError, ...request }: GoogleAccountButtonProps) {
  const [usable] = useState(() => canUseGoogleAccount());
  const returnTo = usePathname();
  const press = () => continueWithGoogle({ ...request, returnTo }).catch((error: Error) => onError?.(error.message));
  if (usable) return <Button icon="account-circle" label={label ?? LABELS[request.mode]} onPress={press} />;
  return (
    <View className="gap-2">
      <Button
        disabled
        icon="account-circle"
        label="Google estará disponible al finalizar la configuración"
        onPress={press}
      />
      <AppText look="caption" tone="muted" className="text-center">
        No se solicitará ni guardará una contraseña en TOLVARINESCA.
      </AppText>
    </View>
  );
}
