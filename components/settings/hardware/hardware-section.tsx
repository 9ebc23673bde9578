import type { ComponentType } from 'react';
import type { DraftHardware } from '@/lib/settings/settings-draft';

interface HardwareSectionProps {
  catalog: DraftHardware;
}

/** Will edit the hardware of one line. */
export const HardwareSection: ComponentType<HardwareSectionProps> = () => null;
