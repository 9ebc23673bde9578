import { compareTexts } from '@/lib/localization/text-order';
import type { Quotation } from '@/lib/quote/quotation';
import { getQuoteTotal } from './quote-figures';

/** One client of the directory, gathered from the saved quotations and never stored. */
export interface ClientDirectoryEntry {
  /** Phone, "|" and name in small letters: quotations with the same key are one client's. */
  key: string;
  name: string;
  phone: string;
  address: string;
  project: string;
  quoteCount: number;
  quotedTotal: number;
  /** Date of the newest quotation, as it was written there. */
  lastDate: string;
}

/** The clients of all saved quotations, by name. The history comes newest first. */
export function buildClientDirectory(history: readonly Quotation[]): ClientDirectoryEntry[] {
  const clients = new Map<string, ClientDirectoryEntry>();
  for (const quotation of history) {
    const key = clientKey(quotation);
    clients.set(key, withQuotation(clients.get(key), key, quotation));
  }
  return [...clients.values()].sort((one, other) => compareTexts(one.name, other.name));
}

/** Clients whose name, phone, address or project holds the text. */
export function searchClients(clients: ClientDirectoryEntry[], searchText: string): ClientDirectoryEntry[] {
  const searched = lowerCase(searchText.trim());
  if (searched === '') return clients;
  return clients.filter(({ name, phone, address, project }) =>
    lowerCase([name, phone, address, project].join(' ')).includes(searched),
  );
}

/** Of older quotations the details stay, of the newest the date. */
function withQuotation(
  entry: ClientDirectoryEntry | undefined,
  key: string,
  quotation: Quotation,
): ClientDirectoryEntry {
  const { cliente, fecha } = quotation;
  return {
    key,
    name: nameOf(quotation),
    phone: cliente?.telefono?.trim() || entry?.phone || '',
    address: cliente?.direccion?.trim() || entry?.address || '',
    project: cliente?.proyecto?.trim() || entry?.project || '',
    quoteCount: (entry?.quoteCount ?? 0) + 1,
    quotedTotal: (entry?.quotedTotal ?? 0) + getQuoteTotal(quotation),
    lastDate: entry?.lastDate || fecha || '',
  };
}

/** Two clients of one name are told apart by their phones. */
const clientKey = (quotation: Quotation): string =>
  lowerCase(`${quotation.cliente?.telefono?.trim() ?? ''}|${nameOf(quotation)}`);

const nameOf = ({ cliente }: Quotation): string => cliente?.nombre?.trim() || 'Cliente sin nombre';

const lowerCase = (text: string): string => text.toLocaleLowerCase('es-MX');
