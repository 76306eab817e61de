/*
 * Runs the game page as a set of screens drawn into one main element. Startup connects the bridge
 * and waits for the language before the menu appears. From there the player opens the shop or the
 * services, or plays a round whose result is adjusted by items, reported to the app and shown with
 * its reward. The bag of bought items and the greeting outlive the screens.
 */
import { element } from '../../pages/element';
import { request, subscribe, read, startEngine, send } from './bridge';
import { playRound } from './round';
import { createServices } from './services';
import { showShop } from './shop';
import { setLanguage, t } from './texts';

const PLAYER = 102;

/** Ids of the shop's items. */
const ITEMS = { extraTime: '501', double: '502', shield: '503' };
const EXTRA_SECONDS = 15;

type Player = { nickname?: string; remainingProofOfWork?: number };

const screen = element('main', {});
const showServices = createServices();
const greeting = element('p', { className: 'player' });
/** Ids of purchased items that have not been used yet. */
const bag: string[] = [];

/** Uses up one item of the given kind, if the player has one. */
const takeItem = (itemId: string) => {
  // Only one copy is removed: two shields in the bag leave one.
  const index = bag.indexOf(itemId);
  if (index >= 0) bag.splice(index, 1);
  return index >= 0;
};

/** Button that ignores further presses while its action is running. */
const button = (name: string, press: () => unknown, className = '') => {
  const created = element('button', { className }, name);
  created.addEventListener('click', async () => {
    // Disabled until the action settles, so a double click cannot start two rounds.
    created.disabled = true;
    await press();
    created.disabled = false;
  });
  return created;
};

const BARS = [18, 34, 26, 52, 72];

const bar = (height: number) => {
  const created = element('i', {});
  created.style.height = `${height}px`;
  return created;
};

/**
 * Appends to the current screen, so it has to run after the content is replaced. The label is
 * looked up at each call, by which time the language is set.
 */
const addBackButton = () => screen.append(button(t('back'), showMenu, 'back'));

const openShop = async () => {
  await showShop(screen, itemId => bag.push(itemId));
  addBackButton();
};

const openServices = () => {
  screen.replaceChildren(showServices());
  addBackButton();
};

/** Saves the result, ends the session and requests its payout. */
const finish = async (sessionId: string, profit: number) => {
  const session = { projectId: '1', sessionId };
  // Each step waits for the reply to the one before. Only the last reply goes through `read`, so
  // that is the one whose error is thrown.
  await request(126, { ...session, settlementResult: { profit } });
  await request(130, session);
  await request(120, session);
  return read<{ reward: number; currency: string }>(await request(121, sessionId));
};

const applyItems = (profit: number) => {
  // The sign is tested before `takeItem`, which removes the item: a loss leaves the Double card in
  // the bag. A profit of 12.34 becomes 24.68, with rounding to drop floating-point residue.
  if (profit > 0 && takeItem(ITEMS.double)) return Number((profit * 2).toFixed(2));
  return profit < 0 && takeItem(ITEMS.shield) ? 0 : profit;
};

const play = async () => {
  const sessionId = `S${Date.now()}`;
  await request(125, sessionId);
  // Extra time is used up before the round, as it changes its length; the other items wait for the
  // result.
  const profit = applyItems(await playRound(screen, takeItem(ITEMS.extraTime) ? EXTRA_SECONDS : 0));
  const { reward, currency } = await finish(sessionId, profit);
  // The result appears only once the payout has been answered. Zero is shown as "+0%", and a loss
  // brings its own minus sign.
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
  addBackButton();
};

const greet = (answer: string) => {
  // Absent fields count as an empty name and zero; 1234.9 is shown as "1,234 QEL".
  const { nickname = '', remainingProofOfWork: amount = 0 } = read<Player>(answer);
  greeting.textContent = `${t('greeting')}${nickname} · ${Math.floor(amount).toLocaleString('en-US')} QEL`;
};

function showMenu() {
  // refresh the player's balance
  send(PLAYER);
  // The balance arrives later through `greet`, which updates the same greeting element; until then
  // it shows its previous text.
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

/**
 * Makes the stylesheet's address absolute, as screenshots in a browser are rendered from a copy of
 * the page with another address.
 */
const fixStyleAddress = () => {
  const sheet = document.querySelector('link[rel=stylesheet]');
  // The property gives the resolved address, even where the attribute holds a relative one.
  if (sheet instanceof HTMLLinkElement) sheet.setAttribute('href', sheet.href);
};

const start = async () => {
  fixStyleAddress();
  screen.append(element('section', { className: 'menu' }, element('progress', {})));
  document.body.append(screen);
  // The engine must exist before the first request, or its reply would have no receiver. Likewise,
  // `greet` is subscribed before the menu asks for the player. The progress bar stays until the
  // language arrives.
  startEngine();
  subscribe(PLAYER, greet);
  setLanguage(read<{ language: string }>(await request(171)).language);
  if (document.documentElement.lang === 'en') document.title = 'TradeVurl';
  showMenu();
};

void start();
