import type { CustomInventoryGroup, CustomProfile } from '../types';
import { profileInventoryGroup } from './profiles';

export type ProfilesByGroup = Record<CustomInventoryGroup, readonly CustomProfile[]>;

/** What the sections of the configuration offer. A profile without a group is offered nowhere. */
export function profilesByGroup(profiles: readonly CustomProfile[]): ProfilesByGroup {
  const of = (group: CustomInventoryGroup) => profiles.filter((profile) => profileInventoryGroup(profile) === group);
  return { frame: of('frame'), leaf: of('leaf'), grid: of('grid'), additional: of('additional') };
}
