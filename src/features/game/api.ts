import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

// ─── Check-in to an event

/** ID of the current check-in activity; null if there is none. */
export const getActivityId = () => result(request.get<string | null>('/app/user/activityId'));

/** Whether the user has checked in. With `isQuery` set to false, the call checks them in. */
export const userRegistration = (activityId: string, isQuery = true) =>
  result(request.get<boolean | null>('/app/user/registration', { activityId, isQuery }));

export const getRegistrationUserInfo = (activityId: string) =>
  result(request.get<{ registered: boolean }>('/app/user/registration/userInfo', { activityId }));

// ─── The games

/** One build of a game page, compressed in one format. */
export type GameResource = { compressFormat: 'brotli' | 'gzip' | 'none'; jumpUrl: string };

export type GameListItem = {
  id: string;
  gameCode: string;
  name: string;
  /** Path of the icon in the file service. */
  avatar: string;
  resources: GameResource[];
};

export const getGameList = () =>
  result(request.get<GameListItem[]>('/system/dataProcess/game/list'));

/** Training in progress. */
export type PellorunTrainingStatus = {
  /** Unix time in milliseconds. */
  startTime: number | string;
  projectName: string;
};

export const getPellorunTrainingStatus = () =>
  result(
    request.get<PellorunTrainingStatus | null>('/game/pello-run-archive/getPellorunTrainingStatus'),
  );
