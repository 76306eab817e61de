import { utf8ToBase64 } from './base64';

/* Scripts injected into game pages. Written in plain JavaScript for the web views of older phones. */

const TOOLS = `
  function debug(message) {
    window.ReactNativeWebView.postMessage(JSON.stringify({ action: 'debug', message: message }));
  }
  function engines() {
    var module = typeof Module === 'undefined' ? undefined : Module;
    return [
      typeof unityInstance === 'undefined' ? undefined : unityInstance,
      typeof gameInstance === 'undefined' ? undefined : gameInstance,
      module && module.unityInstance,
    ];
  }`;

/**
 * Calls a method of the game with a text. Retries for 21 seconds, as the engine may still be loading. The
 * text is Base64-encoded, since it may contain any character.
 */
export const sendScript = (service: string, method: string, text: string) => `(function () {${TOOLS}
  var service = ${JSON.stringify(service)};
  var method = ${JSON.stringify(method)};
  var encoded = ${JSON.stringify(utf8ToBase64(text))};
  function decode() {
    var binary = atob(encoded);
    var bytes = new Uint8Array(binary.length);
    for (var i = 0; i < binary.length; i++) bytes[i] = binary.charCodeAt(i);
    return new TextDecoder('utf-8').decode(bytes);
  }
  function isSent() {
    var engine = engines().find(function (one) {
      return one && typeof one.SendMessage === 'function';
    });
    if (!engine) return false;
    try {
      engine.SendMessage(service, method, decode());
      debug('Unity SendMessage调用成功: ' + service + '.' + method);
      return true;
    } catch (error) {
      debug('Unity SendMessage调用失败: ' + (error && error.message));
      return false;
    }
  }
  var failed = 0;
  function retry() {
    if (isSent()) return;
    failed += 1;
    if (failed < 20) setTimeout(retry, 1000);
    else debug('Unity实例加载超时，无法调用SendMessage。请确保Unity WebGL已完全加载。');
  }
  setTimeout(function () {
    if (!isSent()) setTimeout(retry, 2000);
  }, 100);
})();`;

/** Notifies the app when the engine has loaded. */
export const LOAD_MONITOR = `(function () {${TOOLS}
  var checks = 0;
  function check() {
    checks += 1;
    if (engines().some(Boolean)) {
      window.ReactNativeWebView.postMessage(
        JSON.stringify({ action: 'unityLoaded', message: 'Unity WebGL实例已成功加载' })
      );
    } else if (checks < 10) setTimeout(check, 1000);
    else debug('Unity加载超时，请检查网络连接或Unity文件是否正确');
  }
  function start() {
    setTimeout(check, 2000);
  }
  if (document.readyState === 'complete') start();
  else window.addEventListener('load', start);
})();`;
