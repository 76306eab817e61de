/*
 * Picks a page by the route in the address hash and puts its content into the body, once per load.
 * A route outside the table is tried as an agreement before the "no such page" text appears. A
 * changed hash reloads the document, so the next page starts without old handlers.
 */
import { showAgreement } from './agreement';
import { showChat } from './chat';
import { checkCompression } from './compression';
import { element } from './element';
import { showEkyc, showFaceCheck } from './face-check';
import { showPayPal } from './paypal';
import { showExperience, showWhitePaper } from './showcase';
import { serveCharts } from './trend-chart';

/** Pages by the route after "#/". Pages without content only exchange messages with the app. */
const PAGES: Readonly<Record<string, () => Node | void | Promise<void>>> = {
  auth: showFaceCheck,
  chat: showChat,
  'check-webview-compression': checkCompression,
  paypal: showPayPal,
  ekyc: showEkyc,
  experience: showExperience,
  'trend-chart': serveCharts,
  'white-paper': showWhitePaper,
};

const open = () => {
  // "#/white-paper?id=101" gives "white-paper"; an empty hash gives an empty name.
  const [name = ''] = location.hash.slice(2).split('?');
  const page = PAGES[name];
  const content = page
    ? page()
    : (showAgreement(name) ?? element('p', {}, '页面不存在 · No such page'));
  // A promise or undefined empties the body. Asynchronous pages append their content later, after
  // this line has run.
  document.body.replaceChildren(...(content instanceof Node ? [content] : []));
};

window.addEventListener('hashchange', () => location.reload());
open();
