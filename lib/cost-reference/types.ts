export type CostReferenceMaterialType =
  'profile' | 'glass' | 'glass_process' | 'panel' | 'hardware' | 'consumable' | 'mosquitero' | 'accessory';

export type CostReferenceUnit = 'bar_610_cm' | 'm2' | 'sheet' | 'piece' | 'meter' | 'kilogram' | 'package';

export interface CostReferenceMaterialDefinition {
  /** Segments joined by "|", from the type to the unit and the tax treatment: "glass|claro|6mm|m2|iva_included". */
  materialKey: string;
  materialType: CostReferenceMaterialType;
  unit: CostReferenceUnit;
  currency: 'MXN';
  taxTreatment: 'iva_included';
}

/** What a workshop pays for one standard material. */
export interface CostReferenceContribution extends CostReferenceMaterialDefinition {
  /** In hundredths of a peso, tax included. */
  amountMinor: number;
}

/** The user's last answer, as the device keeps it. */
export interface CostReferenceParticipation {
  participation: 'accepted' | 'declined' | 'withdrawn';
  /** The state where the materials are bought, as "MX-JAL". */
  stateCode: string | null;
  /** The notice that was answered: a newer one asks again. */
  noticeVersion: string;
  acceptedAt: string | null;
  withdrawnAt: string | null;
}

/** A decision on its way to the server, which is never told of a refusal. */
export interface CostReferenceDecision {
  participantId: string;
  decision: {
    participation: 'accepted' | 'withdrawn';
    stateCode: string | null;
    noticeVersion: string;
  };
}

export interface CostReferenceDecisionAnswer {
  /** "unanswered" when the server has recorded nothing. */
  participation: CostReferenceParticipation['participation'] | 'unanswered';
  stateCode: string | null;
  noticeVersion?: string;
  acceptedAt: Date | string | null;
  withdrawnAt: Date | string | null;
}

export interface CostReferenceSubmission {
  participantId: string;
  contributions: CostReferenceContribution[];
}
