import { ScrollView, View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { uiText } from '@/lib/localization/ui-text';
import { FilePicture } from './file-picture';
import { Icon } from './icon';
import { keyboardScrolling } from './keyboard-scrolling';
import { PressArea } from './press-area';
import { useColors } from './use-colors';

interface PictureRowProps {
  uris: readonly string[];
  /** What they show; spoken with the number of each. */
  label: string;
  width?: number;
  height?: number;
  /** Gives each picture a button that removes it; hears its place in `uris`. */
  onRemove?: (position: number) => unknown;
}

/** Photos side by side, in a line that scrolls sideways. */
export function PictureRow({ uris, label, width = 92, height = 72, onRemove }: PictureRowProps) {
  useTextsFollowLanguage();
  const { error, surface } = useColors();
  return (
    <ScrollView
      horizontal
      role="group"
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      contentContainerClassName="gap-2"
      {...keyboardScrolling}
    >
      {uris.map((uri, position) => (
        <View key={keyOf(uris, position)}>
          <FilePicture uri={uri} alt={`${label} ${position + 1}`} style={{ width, height, borderRadius: 10 }} />
          {onRemove ? (
            <PressArea
              aria-label={`${uiText('Quitar foto')} ${position + 1}`}
              onPress={() => onRemove(position)}
              className="absolute right-0 top-0 h-12 w-12 items-end p-1"
            >
              <View className="rounded-full border" style={{ backgroundColor: error, borderColor: surface }}>
                <Icon name="close" size={20} color={surface} />
              </View>
            </PressArea>
          ) : null}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * One photo may stand there twice. The place alone is no key: the next photo would take over the pressed button, and the
 * second tap of a double tap would remove it too.
 */
function keyOf(uris: readonly string[], position: number): string {
  const uri = uris[position];
  return `${uris.slice(0, position).filter((earlier) => earlier === uri).length} ${uri}`;
}
