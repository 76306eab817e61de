import { element } from '../../pages/element';
import { ask, follow, read, startEngine, tell } from './bridge';
import { playRound } from './round';
import { createServices } from './services';
import { showShop } from './shop';
import { setLanguage, t } from './texts';

const PLAYER = 102;

/** What the shop sells, by its id. */
const ITEMS = { extraTime: '501', double: '502', shield: '503' };
const EXTRA_SECONDS = 15;

type Player = { nickname?: string; remainingProofOfWork?: number };

const screen = element('main', {});
const showServices = createServices();
const greeting = element('p', { className: 'player' });
/** The ids of items that were bought and not used yet. */
const bag: string[] = [];

/** A round uses one item of each kind that helps it. */
const uses = (itemId: string) => {
  const place = bag.indexOf(itemId);
  if (place >= 0) bag.splice(place, 1);
  return place >= 0;
};

/** A second press does nothing while the first is under way. */
const button = (name: string, press: () => unknown, className = '') => {
  const made = element('button', { className }, name);
  made.addEventListener('click', async () => {
    made.disabled = true;
    await press();
    made.disabled = false;
  });
  return made;
};

const BARS = [18, 34, 26, 52, 72];

const bar = (height: number) => {
  const drawn = element('i', {});
  drawn.style.height = `${height}px`;
  return drawn;
};

const withBack = () => screen.append(button(t('back'), showMenu, 'back'));

const openShop = async () => {
  await showShop(screen, itemId => bag.push(itemId));
  withBack();
};

const openServices = () => {
  screen.replaceChildren(showServices());
  withBack();
};

/** The round is reported, closed and paid out, one after the other. */
const finish = async (sessionId: string, profit: number) => {
  const session = { projectId: '1', sessionId };
  await ask(126, { ...session, settlementResult: { profit } });
  await ask(130, session);
  await ask(120, session);
  return read<{ reward: number; currency: string }>(await ask(121, sessionId));
};

const withItems = (profit: number) => {
  if (profit > 0 && uses(ITEMS.double)) return Number((profit * 2).toFixed(2));
  return profit < 0 && uses(ITEMS.shield) ? 0 : profit;
};

const play = async () => {
  const sessionId = `S${Date.now()}`;
  await ask(125, sessionId);
  const profit = withItems(await playRound(screen, uses(ITEMS.extraTime) ? EXTRA_SECONDS : 0));
  const { reward, currency } = await finish(sessionId, profit);
  screen.replaceChildren(
    element(
      'section',
      { className: 'result' },
      element('p', {}, t('profit')),
      element('h1', { className: profit < 0 ? 'loss' : '' }, `${profit >= 0 ? '+' : ''}${profit}%`),
      element('p', {}, `${t('reward')} ${reward} ${currency}`),
      button(t('again'), play, 'main'),
    ),
  );
  withBack();
};

const greet = (answer: string) => {
  const { nickname = '', remainingProofOfWork: amount = 0 } = read<Player>(answer);
  greeting.textContent = `${t('greeting')}${nickname} · ${Math.floor(amount).toLocaleString('en-US')} QEL`;
};

function showMenu() {
  // what the player holds may have changed since
  tell(PLAYER);
  screen.replaceChildren(
    element(
      'section',
      { className: 'menu' },
      element('div', { className: 'mark' }, ...BARS.map(height => bar(height))),
      element('h1', {}, document.title),
      element('p', {}, t('slogan')),
      greeting,
      button(t('start'), play, 'main'),
      button(t('shop'), openShop),
      button(t('services'), openServices),
    ),
  );
}

/** A browser draws pictures of the page from a copy, which has another address. */
const fixStyleAddress = () => {
  const sheet = document.querySelector('link[rel=stylesheet]');
  if (sheet instanceof HTMLLinkElement) sheet.setAttribute('href', sheet.href);
};

const start = async () => {
  fixStyleAddress();
  screen.append(element('section', { className: 'menu' }, element('progress', {})));
  document.body.append(screen);
  startEngine();
  follow(PLAYER, greet);
  setLanguage(read<{ language: string }>(await ask(171)).language);
  if (document.documentElement.lang === 'en') document.title = 'TradeVurl';
  showMenu();
};

void start();
