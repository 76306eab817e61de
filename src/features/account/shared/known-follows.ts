import { createKnown } from '@/core/stores/known';

/** Whom the user follows, as far as any screen has asked. */
export const knownFollows = createKnown<boolean>();
