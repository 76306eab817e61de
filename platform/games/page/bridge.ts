/*
 * The game's side of its talk with the app. Games speak through the engine that they are made with: this page
 * stands in for it under the name that the app looks for.
 */

type Reply = { action: number; requestId?: string; message: string };

declare global {
  var unityInstance:
    { SendMessage: (service: string, method: string, text: string) => void } | undefined;
  var ReactNativeWebView: { postMessage: (text: string) => void } | undefined;
}

type Listener = (reply: Reply) => boolean;

const listeners = new Set<Listener>();
const followers = new Map<number, (message: string) => void>();
const witnesses = new Set<(line: string) => void>();

/** Learns of everything that is said. */
export const witness = (tell: (line: string) => void) => witnesses.add(tell);

const PASSWORD = /("(?:password|payPassword)":")[^"]*/g;

const note = (line: string) =>
  witnesses.forEach(tell => tell(line.replace(PASSWORD, (_, name: string) => `${name}***`)));

/** Says something to the app, without waiting for an answer. */
export const tell = (action: number | string, message?: unknown) => {
  const text =
    message === undefined || typeof message === 'string' ? message : JSON.stringify(message);
  const whole = JSON.stringify({ action, message: text });
  note(`→ ${action} ${text ?? ''}`);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(whole);
  else window.parent.postMessage(whole, '*');
};

/** Asks the app; an answer that never comes leaves the question open. */
export const ask = (action: number, message?: unknown) =>
  new Promise<string>(resolve => {
    const listener: Listener = reply => {
      if (reply.action !== action) return false;
      resolve(reply.message);
      return true;
    };
    listeners.add(listener);
    tell(action, message);
  });

/** Takes each answer to an action, whenever one comes. */
export const follow = (action: number, take: (message: string) => void) =>
  followers.set(action, take);

/** The record in an answer; what is none throws its reason. */
export const read = <Data>(answer: string): Data => {
  if (answer.startsWith('error:')) throw new Error(answer.slice('error:'.length));
  return JSON.parse(answer) as Data;
};

/** From now on the app reaches the game. */
export const startEngine = () => {
  globalThis.unityInstance = {
    SendMessage: (service, method, text) => {
      if (service !== 'BridgeService' || method !== 'ReceiveMessage') return;
      const reply = JSON.parse(text) as Reply;
      note(`← ${reply.action} ${reply.message}`);
      followers.get(reply.action)?.(reply.message);
      const listener = [...listeners].find(take => take(reply));
      if (listener) listeners.delete(listener);
    },
  };
};
