import { element } from '../../pages/element';
import { ask, read, tell } from './bridge';
import { t } from './texts';

type Item = { itemId: string; name: string; description: string; price: number; currency: string };

const POLL_MS = 800;

/** The app says nothing while a purchase is under way, so the question is repeated until it answers. */
const outcomeOf = async (sn: string) => {
  const timer = setInterval(() => tell(113, { sn }), POLL_MS);
  const outcome = await ask(113, { sn });
  clearInterval(timer);
  return outcome;
};

const buy = async (item: Item, password: string) => {
  const answer = await ask(113, { propId: item.itemId, projectId: '1', password });
  if (!answer.startsWith('sn:')) return read<never>(answer);
  read(await outcomeOf(answer.slice('sn:'.length)));
};

/** The items for sale. The player types the transfer password in the game itself. */
export const showShop = async (screen: HTMLElement, onBought: (itemId: string) => void) => {
  const { records } = read<{ records: Item[] }>(await ask(111, { index: 1, num: 10 }));
  const state = element('p', { className: 'state', ariaLive: 'polite' });
  const password = element('input', {
    type: 'password',
    inputMode: 'numeric',
    maxLength: 6,
    placeholder: t('password'),
    ariaLabel: t('password'),
  });
  const list = element('ul', {});
  const rows = records.map(item => {
    const button = element('button', {}, `${item.price} ${item.currency}`);
    button.ariaLabel = `${t('purchase')} ${item.name}`;
    button.addEventListener('click', () => {
      // the answers to two purchases at once could not be told apart
      list.inert = true;
      state.textContent = t('paying');
      buy(item, password.value)
        .then(
          () => {
            state.textContent = `${item.name} · ${t('bought')}`;
            onBought(item.itemId);
          },
          (problem: Error) => (state.textContent = `${t('failed')}: ${problem.message}`),
        )
        .finally(() => (list.inert = false));
    });
    const words = element('div', {}, element('strong', {}, item.name), item.description);
    return element('li', {}, words, button);
  });
  list.append(...rows);
  screen.replaceChildren(
    element('section', { className: 'list' }, element('h2', {}, t('shop')), password, list, state),
  );
};
