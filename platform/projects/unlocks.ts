/*
 * Reports and records which projects an account has unlocked with QEL Plus. Both endpoints resolve
 * the project first and then look at the account's entry in world.unlocks, which the POST endpoint
 * changes in place.
 */
import type { UnlockState } from '@/features/projects/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';

const NOT_CONFIGURED: RefusalRow = [12039, '项目未配置', 'The project is not set up'];
const NOT_HELD: RefusalRow = [12040, '您暂无可用的QEL Plus', 'You hold no QEL Plus'];
const USED_UP: RefusalRow = [12041, '可解锁项目数量不足', 'You can unlock no further project'];

/** Code of the QEL Plus project, and of a project that does not support QEL Plus. */
const QEL_PLUS_PROJECT = 'YUNS';
const UNSUPPORTED_PROJECT = 'MOXI';

/** Unlocked projects of an account, and their maximum number. */
export type Unlocks = { maximum: number; projectIds: Set<string> };

/**
 * Undefined for an account without QEL Plus: reading then reports a locked project, whereas
 * unlocking is refused.
 */
const unlocksOf = ({ world, account }: Call) => world.unlocks.get(account.id);

const requestedProject = (call: Call) => {
  const id = call.text('projectId');
  return call.world.projects.find(project => project.id === id) ?? refuse('notFound');
};

export const unlockRoutes = ({ get, post }: Api) => {
  get<UnlockState>('/project/detail/qel-plus-unlock', call => {
    const { id, code } = requestedProject(call);
    return {
      qelPlusProject: code === QEL_PLUS_PROJECT,
      unlocked: unlocksOf(call)?.projectIds.has(id) ?? false,
    };
  });

  post<{ unlocked: boolean }>('/project/detail/qel-plus-unlock', call => {
    const { id, code } = requestedProject(call);
    // Whether the project supports QEL Plus is checked before the account's own entry, so this
    // refusal comes first for everyone.
    if (code === UNSUPPORTED_PROJECT) refuse(NOT_CONFIGURED);
    const { maximum, projectIds } = unlocksOf(call) ?? refuse(NOT_HELD);
    // A project that is already unlocked passes even when the maximum is reached. With a maximum
    // of 2, a third project is refused, but repeating one of the first two succeeds and changes
    // nothing.
    if (!projectIds.has(id) && projectIds.size >= maximum) refuse(USED_UP);
    projectIds.add(id);
    return { unlocked: true };
  });
};
