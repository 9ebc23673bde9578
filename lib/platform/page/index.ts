import type { Page } from './types';

export const page = { address: (): URL | null => null, goTo() {}, replaceAddress() {} } satisfies Page;
