import { button } from './find';
import { execFileSync } from 'node:child_process';
import type { Page } from '@playwright/test';

/** What the document that was just made says, read from the file that its dialog shares. */
export async function textOfSharedPaper(page: Page): Promise<string> {
  const download = page.waitForEvent('download');
  await button(page, /^Compartir\. /).click();
  const text = execFileSync('pdftotext', ['-layout', await (await download).path(), '-'], { encoding: 'utf8' });
  await button(page, 'Cerrar').click();
  return text;
}
