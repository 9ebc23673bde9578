import { isRecord } from '@/lib/records/is-record';
import { parseJson } from '@/lib/storage/parse-json';
import { askServer, parseAnswer, type ServerAnswer } from './ask-server';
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

interface CallOptions {
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string;
}

/** Calls a path of the server with the session of this device and gives what its answer holds. */
export async function apiCall(endpoint: string, options: CallOptions = {}): Promise<unknown> {
  const token = await getSessionToken();
  const headers = { 'Content-Type': 'application/json', ...options.headers, ...bearer(token) };
  const call = `${options.method ?? 'GET'} ${endpoint.replace(/\?.*$/s, '')}`;
  let answer: ServerAnswer;
  try {
    answer = await askServer(endpoint, { ...options, headers });
  } catch (error) {
    console.error(`[API] Request failed: ${call}, no answer`);
    throw error;
  }
  if (!answer.ok) {
    // The message can be the whole body of an answer: it stays out of the log.
    console.error(`[API] Request failed: ${call}, status ${answer.status}`);
    throw new ApiHttpError(refusal(answer), answer.status);
  }
  return answer.text === '' && !answer.contentType.includes('application/json') ? {} : parseAnswer(answer.text);
}

export const bearer = (token: string | null): Record<string, string> =>
  token === null ? {} : { Authorization: `Bearer ${token}` };

function refusal({ text, statusText }: ServerAnswer): string {
  const body = parseJson(text);
  const explanations = isRecord(body) ? [body.error, body.message] : [];
  const explanation = explanations.find((part) => typeof part === 'string' && part !== '');
  return typeof explanation === 'string' ? explanation : text || `API call failed: ${statusText}`;
}
