/** What the questions about a custom line answer. Messages are Spanish and shown to the user. */

export type CustomFormulaErrorCode =
  | 'FORMULA_MISSING'
  | 'VARIABLE_INVALID'
  | 'PARAMETER_MISSING'
  | 'OPERATION_INVALID'
  | 'DIVISION_BY_ZERO'
  | 'RESULT_NOT_FINITE'
  | 'RESULT_NOT_POSITIVE';

/** `expression` is the formula as text, also when it has no value. */
export type CustomFormulaResult =
  | { ok: true; value: number; expression: string }
  | { ok: false; code: CustomFormulaErrorCode; message: string; expression: string };

/** Whether the used profiles and hardware have their prices, and which of them have not. */
export interface CustomCommercialCheck {
  valid: boolean;
  reason: 'profiles' | 'hardware' | null;
}

/** Whether a step of the builder is complete. */
export interface CustomStepCheck {
  valid: boolean;
  message: string | null;
}

/** A profile that offers a finish. */
export interface CustomFinishReference {
  lineId: string;
  lineName: string;
  profileId: string;
  profileName: string;
}

/** How one leaf of a sliding pattern lies and moves. */
export interface CustomSlidingLeafRule {
  /** From the left, from 0. */
  index: number;
  role: 'fija' | 'corrediza';
  /** 0 is the front track; leaves behind it are drawn first. */
  track: number;
  /** Travel when open, in leaf positions to the right. */
  movementSteps: number;
  /** Null: no pull handle. */
  handleSide: 'left' | 'right' | null;
}
