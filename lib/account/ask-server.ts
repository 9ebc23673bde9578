import { getApiBaseUrl } from './server-address';

export interface ServerRequest extends Omit<RequestInit, 'credentials' | 'signal'> {
  /** Leaves out the cookies, by which the server knows the account. */
  anonymous?: boolean;
  /** After this time the server counts as silent. */
  limitMs?: number;
}

export interface ServerAnswer {
  /** Whether the status says success. */
  ok: boolean;
  status: number;
  statusText: string;
  contentType: string;
  text: string;
}

const USUAL_LIMIT_MS = 15_000;

const NO_SERVER = 'Esta versión de la app no tiene un servidor configurado.';
export const NO_ANSWER = 'No hay respuesta del servidor. Revisa tu conexión e inténtalo de nuevo.';

/** Every request to the server goes this way. Fails only when no whole answer comes; a refusal is an answer. */
export async function askServer(path: string, request: ServerRequest = {}): Promise<ServerAnswer> {
  const { anonymous = false, limitMs = USUAL_LIMIT_MS, ...rest } = request;
  const address = serverAddress(path);
  const silence = new AbortController();
  const timer = setTimeout(() => silence.abort(), limitMs);
  try {
    const credentials = anonymous ? 'omit' : 'include';
    const response = await fetch(address, { ...rest, credentials, signal: silence.signal });
    const { ok, status, statusText, headers } = response;
    return { ok, status, statusText, contentType: headers.get('Content-Type') ?? '', text: await response.text() };
  } catch (error) {
    throw new Error(NO_ANSWER, { cause: error });
  } finally {
    clearTimeout(timer);
  }
}

/** What stands in an answer. A network that answers for the server, as a hotel's, sends a page. */
export function parseAnswer(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new Error(NO_ANSWER, { cause: error });
  }
}

function serverAddress(path: string): string {
  const server = getApiBaseUrl();
  // A relative address would reach whoever serves the page.
  if (server === null) throw new Error(NO_SERVER);
  if (server === '') return path;
  return `${server.replace(/\/$/, '')}/${path.replace(/^\//, '')}`;
}
