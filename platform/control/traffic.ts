import type { ApiResponse } from '@/core/request/result';
import { isPath, type Plan, type ReceivedRequest, type Traffic } from '../http/traffic';
import type { World } from '../base/world';
import { findAccount } from '../accounts/find-account';

/** Path to which the browser app posts its analytics events. */
export const ANALYTICS_PATH = '/analytics/batch';

type AnalyticsEvent = {
  event: string;
  properties?: Record<string, unknown>;
  distinctId?: string;
};

/** Sends a request to the platform without a network connection. */
export type Send = (path: string, request: RequestInit) => Response | Promise<Response>;

/** Paths are given as in the app's code. "/mobile/*" matches every path with that prefix. */
export const trafficControls = (world: World, traffic: Traffic, send: Send) => ({
  /**
   * Changes the response to the next request of a path. Several plans for one path apply one after
   * the other.
   */
  answerNext: (path: string, plan: Plan) => traffic.plan(path, plan),

  /** Sends the responses that `hold` keeps back, and does not hold later ones. */
  release: (path: string) => traffic.release(path),

  /** Received requests, oldest first; optionally of one path. */
  requests: (path?: string): ReceivedRequest[] =>
    traffic.received.filter(request => !path || isPath(path, request.path)),

  /** Received analytics events. */
  events: (): AnalyticsEvent[] =>
    traffic.received
      .filter(({ path }) => path === ANALYTICS_PATH)
      .flatMap(({ body }) => body as AnalyticsEvent[]),

  /** Sends a request as another user. */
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
