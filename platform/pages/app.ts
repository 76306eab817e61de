/** Phones' web views provide this object to their pages. */
declare global {
  var ReactNativeWebView: { postMessage: (text: string) => void } | undefined;
}

type Message = Record<string, unknown> & { type: string };

/** Sends a message to the app that shows this page. */
export const sendToApp = (message: Message) => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (window.parent !== window) window.parent.postMessage(text, '*');
};

/** Calls `listener` with every message from the app. */
export const onAppMessage = (listener: (message: Message) => void) => {
  const read = (text: unknown) => {
    try {
      const message: unknown = typeof text === 'string' ? JSON.parse(text) : undefined;
      if (message && typeof message === 'object' && 'type' in message) listener(message as Message);
    } catch {
      // ignored: other scripts send messages, too
    }
  };
  window.addEventListener('message', event => {
    // messages from a phone's web view have no source
    if (!event.source || event.source === window.parent) read(event.data);
  });
  return read;
};
