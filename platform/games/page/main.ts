import { element } from '../../pages/element';
import { ask, read, startEngine } from './bridge';
import { playRound } from './round';
import { createServices } from './services';
import { showShop } from './shop';
import { setLanguage, t } from './texts';

const EXTRA_TIME = '501';
const EXTRA_SECONDS = 15;

type Player = { nickname?: string; remainingProofOfWork?: number };

const screen = element('main', {});
const showServices = createServices();
let player: Player = {};
let extraSeconds = 0;

const button = (name: string, onclick: () => unknown, className = '') =>
  element('button', { className, onclick }, name);

const BARS = [18, 34, 26, 52, 72];

const bar = (height: number) => {
  const drawn = element('i', {});
  drawn.style.height = `${height}px`;
  return drawn;
};

const withBack = () => screen.append(button(t('back'), showMenu, 'back'));

const openShop = async () => {
  await showShop(screen, itemId => {
    if (itemId === EXTRA_TIME) extraSeconds += EXTRA_SECONDS;
  });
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

const play = async () => {
  const sessionId = `S${Date.now()}`;
  await ask(125, sessionId);
  const time = extraSeconds;
  extraSeconds = 0;
  const profit = await playRound(screen, time);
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

function showMenu() {
  const amount = Math.floor(player.remainingProofOfWork ?? 0).toLocaleString('en-US');
  screen.replaceChildren(
    element(
      'section',
      { className: 'menu' },
      element('div', { className: 'mark' }, ...BARS.map(height => bar(height))),
      element('h1', {}, document.title),
      element('p', {}, t('slogan')),
      element(
        'p',
        { className: 'player' },
        `${t('greeting')}${player.nickname ?? ''} · ${amount} QEL`,
      ),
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
  const progress = element('progress', { max: 100, value: 12 });
  const words = element('p', {});
  screen.append(element('section', { className: 'menu' }, words, progress));
  document.body.append(screen);
  startEngine();
  setLanguage(read<{ language: string }>(await ask(171)).language);
  words.textContent = t('loading');
  progress.value = 60;
  player = read<Player>(await ask(102));
  if (document.documentElement.lang === 'en') document.title = 'TradeVurl';
  showMenu();
};

void start();
