/*
 * Answers the app's requests from memory, without a network. Each call of `createTestServer` makes
 * its own state, so whatever a test writes there shows in the next answer. `answer` first looks
 * for a special answer; failing that, `route` hands tRPC addresses to the procedures and finds the
 * rest by method and path, with 404 for unknown ones. `signIn` stores a session under a new token,
 * and `userOf` finds it again by the Authorization header.
 */
import { fetchRequestHandler } from '@trpc/server/adapters/fetch';
import { proceduresFor } from './procedures';
import { newServerState, type ServerState } from './state';

/** Gives an answer, or throws for a connection that breaks. */
type Respond = (request: Request) => Response | Promise<Response>;

/**
 * The account server as tests know it: a function from request to answer. Unit tests put it in the place of `fetch`
 * (unit-tests.ts), walks behind the page (walks.ts).
 */
export function createTestServer() {
  const state = newServerState();
  const requests: Request[] = [];
  const special = new Map<string, Respond>();
  return {
    state,
    /** Every request that came, the oldest first. */
    requests,
    /** Requests whose address holds the text get this answer, until `usual` is called with the same text. */
    respond: (address: string, respond: Respond) => void special.set(address, respond),
    usual: (address: string) => void special.delete(address),
    async answer(request: Request): Promise<Response> {
      // A body can be read only once, so a copy is kept: the test can still read it after the
      // answer has used up the original.
      requests.push(request.clone());
      // A map keeps the order of insertion: when two texts fit the address, the one registered
      // first wins.
      const respond = [...special].find(([address]) => request.url.includes(address))?.[1];
      return respond ? respond(request) : route(request, state);
    },
  };
}

export type TestServer = ReturnType<typeof createTestServer>;

const TRPC = '/api/trpc';

function route(request: Request, state: ServerState): Promise<Response> | Response {
  const { pathname } = new URL(request.url);
  if (pathname.startsWith(TRPC)) {
    return fetchRequestHandler({ endpoint: TRPC, req: request, router: proceduresFor(userOf(request, state), state) });
  }
  const respond = ACCOUNT_PATHS[`${request.method} ${pathname}`];
  return respond ? respond(request, state) : refuse(404, 'No such path.');
}

const ACCOUNT_PATHS: Record<string, (request: Request, state: ServerState) => Promise<Response> | Response> = {
  'GET /api/auth/me': (request, state) => {
    const user = userOf(request, state);
    return user ? Response.json({ user }) : refuse(401, 'La sesión terminó.');
  },
  'POST /api/auth/logout': (request, state) => {
    delete state.sessions[tokenOf(request)];
    return Response.json({});
  },
  'POST /api/auth/session': (request, state) => (userOf(request, state) ? Response.json({}) : refuse(401, '')),
  'POST /api/account/google/session': async (request, state) => {
    const user = state.googleAccounts[await googleTokenIn(request)];
    state.deletion.requiresRecentGoogleReauthentication = false;
    return user ? signIn(user, state) : refuse(401, 'Google no reconoce esta identidad.');
  },
  'POST /api/account/google/link': async (request, state) => {
    const user = userOf(request, state);
    if (!user) return refuse(401, 'La sesión terminó.');
    // This changes the shared user object, not a copy: sessions that hold the same object see the
    // link too.
    user.googleSubject = `subject of ${await googleTokenIn(request)}`;
    return signIn(user, state);
  },
};

function signIn(user: ServerState['sessions'][string], state: ServerState): Response {
  // The first session of ANA gets `session-1-of-open-ana`.
  const token = `session-${Object.keys(state.sessions).length + 1}-of-${user.openId}`;
  state.sessions[token] = user;
  return Response.json({ app_session_id: token, user });
}

/**
 * Without the header the token is empty, which `signIn` never hands out.
 */
const tokenOf = (request: Request) => request.headers.get('Authorization')?.replace('Bearer ', '') ?? '';

const userOf = (request: Request, state: ServerState) => state.sessions[tokenOf(request)] ?? null;

const googleTokenIn = async (request: Request) => ((await request.json()) as { idToken: string }).idToken;

const refuse = (status: number, error: string) => Response.json({ error }, { status });
