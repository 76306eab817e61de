import type { ApiResponse } from '@/core/request/result';
import { isPath, type Plan, type ReceivedRequest, type Traffic } from '../http/traffic';
import type { World } from '../base/world';
import { findAccount } from '../accounts/find-account';

/** Where the app's analytics wrapper posts its list of events in development. */
export const ANALYTICS_PATH = '/analytics/batch';

type AnalyticsEvent = {
  event: string;
  properties?: Record<string, unknown>;
  distinctId?: string;
};

/** Hands a request to the platform without a network between. */
export type Send = (path: string, request: RequestInit) => Response | Promise<Response>;

/** Paths are written as the app writes them; "/mobile/*" stands for every path that begins so. */
export const trafficControls = (world: World, traffic: Traffic, send: Send) => ({
  /** Plans what happens to the next request to a path. Several plans for a path come true in turn. */
  answerNext: (path: string, plan: Plan) => traffic.plan(path, plan),

  /** Lets answers that are held back leave, also those still to come. */
  release: (path: string) => traffic.release(path),

  /** What was received, oldest first: all of it, or one path. */
  requests: (path?: string): ReceivedRequest[] =>
    traffic.received.filter(request => !path || isPath(path, request.path)),

  /** The analytics events received. */
  events: (): AnalyticsEvent[] =>
    traffic.received
      .filter(({ path }) => path === ANALYTICS_PATH)
      .flatMap(({ body }) => body as AnalyticsEvent[]),

  /** Sends a request as another person would. */
  actAs: async (
    name: string,
    method: 'GET' | 'POST' | 'PUT',
    path: string,
    body?: object,
  ): Promise<ApiResponse> => {
    const { token } = world.sessions.start(findAccount(world, name).id);
    const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' };
    const sent = { method, headers, body: body && JSON.stringify(body) };
    return (await send(`/admin${path}`, sent)).json() as Promise<ApiResponse>;
  },
});
