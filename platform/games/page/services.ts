/*
 * Builds a page that sends one fixed message per button and logs what comes back. A table holds
 * the label, action and optional message of each button; a click passes the last two to the
 * bridge, and lines that the bridge delivers appear at the top of the log. Creating the page and
 * showing it are separate steps: the first makes the nodes and the listener, the second only
 * places them.
 */
import { element } from '../../pages/element';
import { send, onMessage } from './bridge';
import { t } from './texts';

/**
 * Shared by the entries that name a session, so that joining, purchase and password all refer to
 * the same one.
 */
const SESSION = 'S1';

/** Test buttons for the actions that the app offers to games, with the messages that they send. */
const SERVICES: readonly (readonly [name: string, action: number | string, message?: unknown])[] = [
  ['102 player', 102],
  ['104 task', 104, { id: '1', taskEvent: { taskEvent: 'runs' } }],
  ['106 stocks', 106, { index: 1, num: 3 }],
  ['109 save', 109, { level: 3, projectName: '沃岚一号' }],
  ['110 load', 110, {}],
  ['114 wiki', 114, { index: 1, num: 5 }],
  ['125 join', 125, SESSION],
  ['129 environment', 129],
  ['132 purchase', 132, { itemId: '503', projectId: '1', quantity: 1, sessionId: SESSION }],
  ['133 password', 133, { sessionId: SESSION, payPassword: '123456' }],
  ['137 offer', 137, { projectId: '101', transferId: '', amount: 1, payAmount: 10 }],
  ['138 products offered', 138, { current: 1, size: 5, projectId: '101' }],
  ['139 messages', 139, { current: 1, size: 5 }],
  ['141 unread messages', 141],
  ['145 QEL for products', 145, { current: 1, size: 5, projectId: '101' }],
  ['149 game server', 149, {}],
  ['169 time', 169],
  ['171 language', 171],
  ['172 film', 172, '101'],
  ['174 payment', 174, { transactionNo: 'T1', varnelOrderNo: 'V1' }],
  ['175 pass-through', 175, { url: '/projects', method: 'GET', requestId: 'r1', headers: {} }],
  ['179 microphone', 179, { type: 'mic' }],
  ['179 vibration', 179, 'vibrate'],
  ['180 pool', 180, { projectId: '101' }],
  ['181 screenshot', 181, { requestId: 'r2' }],
  ['182 browser', 182, { url: 'https://www.varnel.example/help' }],
  ['hello', 'hello', 'Hello'],
  ['108 exit', 108],
];

/** Maximum length of a log line. */
const MAX_LINE_LENGTH = 300;

/** Page for trying out all actions, with a log of the messages. */
export const createServices = () => {
  const log = element('ol', { className: 'log', ariaLabel: 'log' });
  // Registered here and not in the returned function, so showing the page again adds no second
  // listener and no doubled lines.
  onMessage(line => {
    log.prepend(element('li', {}, line.slice(0, MAX_LINE_LENGTH)));
  });
  // Entries without a message send undefined. The label tells apart entries that share an action,
  // such as the two with 179.
  const buttons = SERVICES.map(([name, action, message]) => {
    const button = element('button', {}, name);
    button.addEventListener('click', () => send(action, message));
    return button;
  });
  // Each call wraps the same buttons and log in a new section, so earlier lines are kept, and the
  // heading follows the language set by then.
  return () =>
    element(
      'section',
      { className: 'list' },
      element('h2', {}, t('services')),
      element('div', { className: 'services' }, ...buttons),
      log,
    );
};
