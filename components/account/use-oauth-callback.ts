/*
 * Passes the parameters of the callback address to `handleOAuthCallback` and returns the outcome
 * as a phase for the screen to draw. A success stays for its own `afterMs` before the route
 * changes; an error stays.
 */
import { useLocalSearchParams, useRouter, type Href } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { routeParam } from '@/components/ui/route-param';
import { handleOAuthCallback, NOT_COMPLETED, type CallbackResult } from '@/lib/account/oauth-callback';

type Phase = { name: 'processing' } | ({ name: 'success' } & CallbackResult) | { name: 'error'; message: string };

/** Handles what the sign-in's page sent back, and then moves on. */
export function useOAuthCallback(): Phase {
  const router = useRouter();
  const parameters = useLocalSearchParams();
  // Text compares by value, so the effect below runs again only when a parameter changes, not
  // whenever a render builds a new object.
  const answer = JSON.stringify(
    Object.fromEntries(
      ['code', 'state', 'error', 'sessionToken', 'user'].map((name) => [name, routeParam(parameters[name])]),
    ),
  );
  const [phase, setPhase] = useState<Phase>({ name: 'processing' });

  // An answer counts once: handled a second time, a good sign-in would fail.
  const handled = useRef('');
  useEffect(() => {
    if (handled.current === answer) return;
    handled.current = answer;
    handleOAuthCallback(JSON.parse(answer)).then(
      (result) => setPhase({ name: 'success', ...result }),
      (error: Error) => setPhase({ name: 'error', message: error.message || NOT_COMPLETED }),
    );
  }, [answer]);

  useEffect(() => {
    if (phase.name !== 'success') return undefined;
    // Replacing the route keeps the back button from returning to the callback. The cleanup stops
    // the timer if the screen goes first.
    const timer = setTimeout(() => router.replace(phase.next as Href), phase.afterMs);
    return () => clearTimeout(timer);
  }, [phase, router]);

  return phase;
}
