import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

// ─── Check-in to an event

/** The id of the present check-in activity; none while nothing goes on. */
export const getActivityId = () => result(request.get<string | null>('/app/user/activityId'));

/** Whether the user has checked in. Without `isQuery` the call checks them in. */
export const userRegistration = (activityId: string, isQuery = true) =>
  result(request.get<boolean | null>('/app/user/registration', { activityId, isQuery }));

export const getRegistrationUserInfo = (activityId: string) =>
  result(request.get<{ registered: boolean }>('/app/user/registration/userInfo', { activityId }));

// ─── The games

/** One build of a game's page. */
export type GameResource = { compressFormat: 'brotli' | 'gzip' | 'none'; jumpUrl: string };

export type GameListItem = {
  id: string;
  gameCode: string;
  name: string;
  /** Stored path of the icon. */
  avatar: string;
  resources: GameResource[];
};

export const getGameList = () =>
  result(request.get<GameListItem[]>('/system/dataProcess/game/list'));

/** The training that runs; no data while none does. */
export type PellorunTrainingStatus = {
  /** Milliseconds since 1970. */
  startTime: number | string;
  projectName: string;
};

export const getPellorunTrainingStatus = () =>
  result(
    request.get<PellorunTrainingStatus | null>('/game/pello-run-archive/getPellorunTrainingStatus'),
  );
