/*
 * Puts the platform services on window and renders a small page for what needs a screen: a text
 * field, and a question asked from within an open modal. Opening the modal, asking and answering
 * lead in turn to a line of text on the page that tells which answer was heard.
 */
import { useState } from 'react';
import { Modal, Pressable, Text, TextInput, View } from 'react-native';
import { alerts } from '@/lib/platform/alert';
import { backButton } from '@/lib/platform/back-button';
import { background } from '@/lib/platform/background';
import { documentPicker } from '@/lib/platform/documents';
import { fileStore } from '@/lib/platform/files';
import { fileUri, isOwnFile } from '@/lib/platform/files/addresses';
import { keyValueStore } from '@/lib/platform/key-value';
import { locks } from '@/lib/platform/locks';
import { opener } from '@/lib/platform/open';
import { pictures } from '@/lib/platform/pictures';
import { printer } from '@/lib/platform/print';
import { sharing } from '@/lib/platform/share';

const stores = { keyValueStore, fileStore, fileUri, isOwnFile };
const services = { alerts, backButton, background, documentPicker, locks, opener, pictures, printer, sharing };
const platform = { ...stores, ...services };

/**
 * Typed as typeof platform, so a service added to the object is known on window without a second
 * list.
 */
declare global {
  interface Window {
    platform: typeof platform;
  }
}

// Runs when the module loads, before the component first renders.
window.platform = platform;

/** Most of the platform layer has no screen: the walk calls it through the window. */
export default function PlatformStage() {
  const [open, setOpen] = useState(false);
  const [heard, setHeard] = useState('');
  return (
    <View>
      <TextInput accessibilityLabel="Nota" />
      <Pressable role="button" onPress={() => setOpen(true)}>
        <Text>Abrir ventana</Text>
      </Pressable>
      <Text>{heard}</Text>
      <Modal visible={open} transparent onRequestClose={() => setOpen(false)}>
        <View>
          <Pressable
            role="button"
            onPress={() => alerts.show('¿Salir?', 'Se pierde lo escrito.', leaveOrStay(setHeard))}
          >
            <Text>Preguntar</Text>
          </Pressable>
        </View>
      </Modal>
    </View>
  );
}

/**
 * Both answers only report through hear, so the modal stays open after either. It may stand below
 * the component because it is first called on a press, after the module has been evaluated.
 */
const leaveOrStay = (hear: (answer: string) => void) => [
  { text: 'Quedarme', style: 'cancel' as const, onPress: () => hear('se queda') },
  { text: 'Salir', style: 'destructive' as const, onPress: () => hear('sale') },
];
