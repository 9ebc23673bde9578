import { buildInfo } from '@/lib/platform/build-info';

/** What the server compares with the oldest version that it accepts; 0 where the build names none. */
export function installedVersionCode(): number {
  const code = buildInfo.installedVersionCode ?? buildInfo.configuredVersionCode;
  const number = typeof code === 'string' ? Number.parseInt(code, 10) : Number(code);
  return Number.isFinite(number) && number >= 0 ? number : 0;
}
