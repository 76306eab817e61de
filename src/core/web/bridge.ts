import { originOf } from '@/device/origin';
import type { WebMessage } from '@/device/types/web-view';

type Handler = (payload: unknown) => void;

type Received = { type?: string; payload?: unknown; requestId?: string; isResponse?: boolean };

const read = (text: string): Received | undefined => {
  try {
    const message: unknown = JSON.parse(text);
    return message && typeof message === 'object' && !Array.isArray(message) ? message : undefined;
  } catch {
    return undefined;
  }
};

const newRequestId = () => `${Date.now()}_${Math.random().toString(36).slice(2)}`;

/**
 * Exchanges JSON messages with a web page. Messages from another origin than the trusted one are ignored, as the
 * web view may have navigated elsewhere.
 */
export const createBridge = (post: (text: string) => void) => {
  const handlers = new Map<string, Set<Handler>>();
  const pending = new Map<string, Handler>();
  const removers = new Set<() => void>();
  let trusted = '';

  const send = (message: object) => post(JSON.stringify(message));

  return {
    trust: (address: string) => {
      trusted = originOf(address);
    },

    /** Adds a handler for an event of the page, and returns a function that removes it. Payloads are not validated. */
    register: <Payload = unknown>(type: string, handler: (payload: Payload) => void) => {
      const known = handlers.get(type) ?? new Set();
      handlers.set(type, known.add(handler as Handler));
      const remove = () => {
        known.delete(handler as Handler);
      };
      removers.add(remove);
      return remove;
    },

    emit: (type: string, payload?: unknown) => send({ type, payload }),

    /** Sends a request to the page and resolves to its response. There is no timeout. */
    call: <Response = unknown>(type: string, payload?: unknown) =>
      new Promise<Response>(resolve => {
        const requestId = newRequestId();
        pending.set(requestId, resolve as Handler);
        send({ type, payload, requestId });
      }),

    onMessage: ({ data, origin }: WebMessage) => {
      if (!trusted || originOf(origin) !== trusted) return;
      const { type = '', payload, requestId, isResponse } = read(data) ?? {};
      if (isResponse === true && requestId) {
        pending.get(requestId)?.(payload);
        pending.delete(requestId);
        return;
      }
      for (const handler of [...(handlers.get(type) ?? [])]) handler(payload);
    },

    /** Removes all event handlers. Pending calls still get their response. */
    clean: () => {
      removers.forEach(remove => remove());
      removers.clear();
    },
  };
};
