export interface DecimalDraft {
  kind: 'empty' | 'invalid' | 'intermediate' | 'number';
  /** The draft as the field shows it; for "invalid" the text unchanged. */
  text: string;
  value: number | null;
}

export interface DecimalOptions {
  allowNegative?: boolean;
  /** Most digits after the point; absent means no limit. */
  maxDecimals?: number;
}

const SIGNED_DECIMAL = /^-?(\d+([.,]\d*)?|[.,]\d*)$|^-$/;
const BEGINNINGS = ['.', '-.', '-'];

/** Reads what stands in a number field while it is being typed. */
export function parseDecimalDraft(typed: string, options: DecimalOptions = {}): DecimalDraft {
  const invalid: DecimalDraft = { kind: 'invalid', text: typed, value: null };
  const compact = typed.replace(/\s/g, '');
  if (compact === '') return { kind: 'empty', text: '', value: null };
  if (!SIGNED_DECIMAL.test(compact) || (compact.startsWith('-') && !options.allowNegative)) return invalid;

  const text = compact.replace(',', '.');
  if (BEGINNINGS.includes(text)) return { kind: 'intermediate', text, value: null };

  const decimals = text.split('.')[1]?.length ?? 0;
  if (options.maxDecimals !== undefined && decimals > options.maxDecimals) return invalid;

  const value = Number(text);
  return Number.isFinite(value) ? { kind: 'number', text, value } : invalid;
}

/** The number as a field without the focus shows it: the shortest text that reads back as the same number. */
export function formatDecimalValue(value: number | null | undefined): string {
  return typeof value === 'number' && Number.isFinite(value) ? String(value) : '';
}

/** What a draft becomes once the field is left: "12." reads 12, a lone "-" is gone. */
export function committedDecimalText(typed: string, options?: DecimalOptions): string {
  return formatDecimalValue(parseDecimalDraft(typed, options).value);
}
