import { createKnown } from '@/core/stores/known';

/** Follow status by user id, shared by all screens. */
export const knownFollows = createKnown<boolean>();
