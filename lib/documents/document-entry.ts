import { messageOf } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { generatePdfFile } from './pdf/pdf-file';

interface DocumentJob {
  /** Of the alert, in Spanish. */
  failureTitle: string;
  /** In place of what the error says. */
  failureText?: string;
  /** Before the error on the console. */
  logPrefix: string;
  fileName: string;
  build: () => string;
}

/**
 * Makes one document. It never fails: the alert tells the user what went wrong, and whoever hears of saved documents
 * goes on with a good one.
 */
export async function produceDocument(job: DocumentJob): Promise<void> {
  const { failureTitle, failureText, logPrefix, fileName, build } = job;
  try {
    await busyStateDrawn();
    await generatePdfFile(build(), fileName);
  } catch (error) {
    console.error(logPrefix, error);
    alerts.show(failureTitle, failureText ?? messageOf(error, uiText('Intenta de nuevo.')));
  }
}

/** Building a long document stops the screen for a moment: its button should show that by then. */
const busyStateDrawn = () => new Promise((resolve) => setTimeout(resolve, 50));
