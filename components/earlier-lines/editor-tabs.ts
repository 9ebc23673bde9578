/*
 * Lists the editor's tabs in the order they are shown, each with its key, label, icon and the
 * component that draws it. The editor uses the one list both as options for its chips and to look
 * up the content of the active tab, so a new tab needs a key in EditorTabKey and an entry here.
 */
import type { ComponentType } from 'react';
import type { IconName } from '@/components/ui/icon';
import { uiText } from '@/lib/localization/ui-text';
import type { EditorTabProps } from './editor-tab';
import { ExtrasTab } from './extras-tab';
import { FrameTab } from './frame-tab';
import { GlassTab } from './glass-tab';
import { GridTab } from './grid-tab';
import { HardwareTab } from './hardware-tab';
import { InfoTab } from './info-tab';
import { LeafTab } from './leaf-tab';

export type EditorTabKey = 'info' | 'marco' | 'hojas' | 'adicionales' | 'herrajes' | 'cuadricula' | 'vidrio';

interface EditorTab {
  value: EditorTabKey;
  label: string;
  icon: IconName;
  content: ComponentType<EditorTabProps>;
}

export const EDITOR_TABS: readonly EditorTab[] = [
  { value: 'info', label: 'Info', icon: 'info', content: InfoTab },
  { value: 'marco', label: 'Marco', icon: 'crop-square', content: FrameTab },
  {
    value: 'hojas',
    // A getter, because the list is built once when the module loads: a plain value would keep the
    // language of that moment, while this asks uiText on each read.
    get label() {
      return uiText('Hojas');
    },
    icon: 'layers',
    content: LeafTab,
  },
  { value: 'adicionales', label: 'Extras', icon: 'add-circle', content: ExtrasTab },
  {
    value: 'herrajes',
    get label() {
      return uiText('Herrajes');
    },
    icon: 'build',
    content: HardwareTab,
  },
  {
    value: 'cuadricula',
    get label() {
      return uiText('Cuadrícula');
    },
    icon: 'grid-view',
    content: GridTab,
  },
  {
    value: 'vidrio',
    get label() {
      return uiText('Vidrio');
    },
    icon: 'grid-on',
    content: GlassTab,
  },
];
