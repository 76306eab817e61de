/** The phones' web view offers itself to its page under this name. */
declare global {
  var ReactNativeWebView: { postMessage: (text: string) => void } | undefined;
}

type Message = Record<string, unknown> & { type: string };

/** Tells the app that shows this page. */
export const tellApp = (message: Message) => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (window.parent !== window) window.parent.postMessage(text, '*');
};

/** Calls back with every message of the app. */
export const hearApp = (take: (message: Message) => void) => {
  const read = (text: unknown) => {
    try {
      const message: unknown = typeof text === 'string' ? JSON.parse(text) : undefined;
      if (message && typeof message === 'object' && 'type' in message) take(message as Message);
    } catch {
      // other things talk to windows too
    }
  };
  window.addEventListener('message', event => {
    // phones hand messages in without a source
    if (!event.source || event.source === window.parent) read(event.data);
  });
  return read;
};
