/*
 * Messages between the game page and the app. Real games use a game engine for this, which this
 * page replaces under the global name that the app expects.
 */

type Reply = { action: number; requestId?: string; message: string };

declare global {
  var unityInstance:
    { SendMessage: (service: string, method: string, text: string) => void } | undefined;
  var ReactNativeWebView: { postMessage: (text: string) => void } | undefined;
}

type Listener = (reply: Reply) => boolean;

const listeners = new Set<Listener>();
const subscribers = new Map<number, (message: string) => void>();
const loggers = new Set<(line: string) => void>();

/** Calls `log` for every message in both directions. */
export const onMessage = (log: (line: string) => void) => loggers.add(log);

const PASSWORD = /("(?:password|payPassword)":")[^"]*/g;

const logMessage = (line: string) =>
  loggers.forEach(log => log(line.replace(PASSWORD, (_, name: string) => `${name}***`)));

/** Sends a message to the app without waiting for a reply. */
export const send = (action: number | string, message?: unknown) => {
  const text =
    message === undefined || typeof message === 'string' ? message : JSON.stringify(message);
  const json = JSON.stringify({ action, message: text });
  logMessage(`→ ${action} ${text ?? ''}`);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(json);
  else window.parent.postMessage(json, '*');
};

/** Sends a request to the app. The promise stays pending if no reply arrives. */
export const request = (action: number, message?: unknown) =>
  new Promise<string>(resolve => {
    const listener: Listener = reply => {
      if (reply.action !== action) return false;
      resolve(reply.message);
      return true;
    };
    listeners.add(listener);
    send(action, message);
  });

/** Subscribes to all replies to an action. */
export const subscribe = (action: number, listener: (message: string) => void) =>
  subscribers.set(action, listener);

/** Parses a reply, and throws if it is an error. */
export const read = <Data>(reply: string): Data => {
  if (reply.startsWith('error:')) throw new Error(reply.slice('error:'.length));
  return JSON.parse(reply) as Data;
};

/** Starts receiving messages from the app. */
export const startEngine = () => {
  globalThis.unityInstance = {
    SendMessage: (service, method, text) => {
      if (service !== 'BridgeService' || method !== 'ReceiveMessage') return;
      const reply = JSON.parse(text) as Reply;
      logMessage(`← ${reply.action} ${reply.message}`);
      subscribers.get(reply.action)?.(reply.message);
      const listener = [...listeners].find(accepts => accepts(reply));
      if (listener) listeners.delete(listener);
    },
  };
};
