import { utf8ToBase64 } from './base64';

/*
 * What the app runs in the page of a game. Web views of older phones run it too, so it is plain JavaScript.
 */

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
 * Hands a text to a method of the game. The engine may still be loading, so it is tried for 21 seconds. The text
 * travels in Base64, since a game may hold any character.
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

/** Tells the app once the engine is there. */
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
