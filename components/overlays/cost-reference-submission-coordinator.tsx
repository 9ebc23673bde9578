import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { rpc } from '@/components/providers/rpc';
import { hasServer } from '@/lib/account/server-address';
import { createSubmissions } from '@/lib/cost-reference/submissions';

/** Shows nothing. Sends the saved material prices of a workshop that agreed to share them. */
export function CostReferenceSubmissionCoordinator() {
  return hasServer() ? <Submissions /> : null;
}

function Submissions() {
  const { settings, isLoading } = useApp();
  const { client } = rpc.useUtils();
  // Draws again with each change of the screen. After a failure nothing else may change for hours: whoever moves on in
  // the app starts the next attempt.
  usePathname();
  const [submissions] = useState(() =>
    createSubmissions({
      decide: (decision) => client.costReferences.nativeDecide.mutate(decision),
      submit: (submission) => client.costReferences.nativeSubmit.mutate(submission),
    }),
  );
  useEffect(() => submissions.follow(), [submissions]);
  useEffect(() => {
    if (!isLoading) submissions.offer(settings);
  });
  return null;
}
