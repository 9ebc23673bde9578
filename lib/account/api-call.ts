import { isRecord } from '@/lib/records/is-record';
import { parseJson } from '@/lib/storage/parse-json';
import { askServer, NO_ANSWER, parseAnswer, type ServerAnswer, type ServerRequest } from './ask-server';
import { getSessionToken } from './session-store';

/** The server refused. Its message is for the user. */
export class ApiHttpError extends Error {
  override name = 'ApiHttpError';

  constructor(
    message: string,
    readonly status: number,
  ) {
    super(message);
  }
}

interface CallOptions extends Pick<ServerRequest, 'limitMs'> {
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string;
}

/** Calls a path of the server with the session of this device and gives what its answer holds. */
export async function apiCall(endpoint: string, options: CallOptions = {}): Promise<unknown> {
  try {
    return contentOf(await askServer(endpoint, { ...options, headers: await headersOf(options) }));
  } catch (error) {
    // The message can be the whole body of an answer: it stays out of the log.
    const reason = error instanceof ApiHttpError ? `status ${error.status}` : 'no answer';
    console.error(`[API] Request failed: ${options.method ?? 'GET'} ${endpoint.replace(/\?.*$/s, '')}, ${reason}`);
    throw error;
  }
}

const headersOf = async ({ headers }: CallOptions) => ({
  'Content-Type': 'application/json',
  ...headers,
  ...bearer(await getSessionToken()),
});

function contentOf(answer: ServerAnswer): unknown {
  if (!answer.ok) throw new ApiHttpError(refusal(answer), answer.status);
  return answer.text === '' && !answer.contentType.includes('application/json') ? {} : parseAnswer(answer.text);
}

export const bearer = (token: string | null): Record<string, string> =>
  token === null ? {} : { Authorization: `Bearer ${token}` };

function refusal({ text, statusText }: ServerAnswer): string {
  const explanation = explanationIn(parseJson(text));
  if (explanation) return explanation;
  // The page of a gateway whose server is down says nothing to the user, at great length.
  return /^\s*</.test(text) ? NO_ANSWER : text || `API call failed: ${statusText}`;
}

/** What the server says of a refusal. */
export function explanationIn(body: unknown): string | undefined {
  const texts = isRecord(body) ? [body.error, body.message] : [];
  return texts.find((text): text is string => typeof text === 'string' && text !== '');
}
