/*
 * Holds the texts and the one rule by which profile cards differ between frame, leaf and extra
 * lists. Many texts are getters, so uiText runs when a card reads them and not once when the
 * module loads.
 */
import { uiText } from '@/lib/localization/ui-text';

/** How the card of a profile differs by where the profile stands. */
export interface ProfileUse {
  readonly namePlaceholder: string;
  readonly variables: { readonly A: string; readonly B: string };
  /**
   * Both leaf uses leave it out, so a reader has to cope with undefined.
   */
  readonly valuePlaceholder?: string;
  readonly addOperation: string;
  readonly quantityLabel: string;
  /** Whether its list may become empty. */
  readonly canLeaveNone: boolean;
}

/**
 * Shared by three uses. Spreading this object would run the getters once and freeze their texts in
 * the copy.
 */
const MEASURES: ProfileUse['variables'] = {
  get A() {
    return uiText('A (Altura)');
  },
  get B() {
    return uiText('B (Base)');
  },
};

export const FRAME_PROFILE: ProfileUse = {
  namePlaceholder: 'Nombre del perfil',
  variables: MEASURES,
  valuePlaceholder: '0',
  get addOperation() {
    return uiText('Agregar operación');
  },
  get quantityLabel() {
    return uiText('Cantidad por unidad:');
  },
  canLeaveNone: false,
};

export const LEAF_VERTICAL: ProfileUse = {
  namePlaceholder: 'Nombre del perfil',
  variables: MEASURES,
  get addOperation() {
    return uiText('Agregar operación');
  },
  get quantityLabel() {
    return uiText('Cantidad por hoja:');
  },
  canLeaveNone: false,
};

export const LEAF_HORIZONTAL: ProfileUse = {
  get namePlaceholder() {
    return uiText('Nombre del perfil horizontal');
  },
  variables: MEASURES,
  get addOperation() {
    return uiText('Agregar operación');
  },
  get quantityLabel() {
    return uiText('Cantidad por hoja:');
  },
  canLeaveNone: false,
};

/**
 * Differs from the others in showing the bare letters as variables and in letting the last profile
 * be removed.
 */
export const EXTRA_PROFILE: ProfileUse = {
  namePlaceholder: 'Nombre del perfil',
  variables: { A: 'A', B: 'B' },
  valuePlaceholder: '0',
  get addOperation() {
    return uiText('+ Operación');
  },
  get quantityLabel() {
    return uiText('Cantidad:');
  },
  canLeaveNone: true,
};
