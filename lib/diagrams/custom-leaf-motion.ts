/*
 * Chooses the motion of a leaf by its role, using the slots of the finished layout; a leaf without
 * a known role stays fixed.
 */
import type { CustomHardwareSlot, CustomRenderLayoutV2 } from './custom-layout-types';
import { fixedMotion, hingedMotion, projectingMotion, slidingMotion } from './leaf-motion';
import type { LeafMotion } from './types';

/** How a leaf of a custom line opens: sliding ones travel the steps of their pattern. */
export function customLeafMotion(
  { role, index, width, movementSteps }: CustomHardwareSlot,
  { hardwareSlots }: Pick<CustomRenderLayoutV2, 'hardwareSlots'>,
): LeafMotion {
  switch (role) {
    case 'corrediza': {
      const [first, second] = hardwareSlots;
      const step = first && second ? second.x - first.x : 0;
      // Travel is a share of the leaf's own width, negative to the left. Two steps of 98 with a
      // leaf 104 wide give 196 / 104, about 1.88.
      return slidingMotion(movementSteps < 0 ? 'left' : 'right', (movementSteps * step) / width);
    }
    case 'abatible':
    case 'plegadiza':
    case 'oscilobatiente':
      return hingedMotion(index, hardwareSlots.length);
    case 'proyectable':
      return projectingMotion();
    default:
      return fixedMotion();
  }
}
