/*
 * Lists items for sale and carries out a purchase inside the game page. The items are fetched
 * first, then each row gets a button that starts a purchase with the password typed so far. A
 * purchase may be answered with a serial number, in which case its outcome is polled before
 * success or failure is shown.
 */
import { element } from '../../pages/element';
import { request, read, send } from './bridge';
import { t } from './texts';

type Item = { itemId: string; name: string; description: string; price: number; currency: string };

const POLL_MS = 800;

/** Polls the result of a purchase, as the app does not reply while it is pending. */
const outcomeOf = async (sn: string) => {
  // Repeats the question while the request below waits for its answer; without it a pending
  // purchase would be asked about just once.
  const timer = setInterval(() => send(113, { sn }), POLL_MS);
  const outcome = await request(113, { sn });
  clearInterval(timer);
  return outcome;
};

/**
 * An answer such as "sn:42" means that the outcome must be asked for with "42". Other answers go
 * straight to read, whose type argument says that no value is expected from them.
 */
const buy = async (item: Item, password: string) => {
  const answer = await request(113, { propId: item.itemId, projectId: '1', password });
  if (!answer.startsWith('sn:')) return read<never>(answer);
  read(await outcomeOf(answer.slice('sn:'.length)));
};

/** Shows the items for sale. The player enters the transfer password inside the game. */
export const showShop = async (screen: HTMLElement, onBought: (itemId: string) => void) => {
  const { records } = read<{ records: Item[] }>(await request(111, { index: 1, num: 10 }));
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
      // one purchase at a time, as replies carry no purchase id
      list.inert = true;
      state.textContent = t('paying');
      // The password is read at the click, so one field serves all rows. The list is released
      // after success and failure alike.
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
  // Runs only once the items have arrived, so the previous screen stays up while they load.
  screen.replaceChildren(
    element('section', { className: 'list' }, element('h2', {}, t('shop')), password, list, state),
  );
};
