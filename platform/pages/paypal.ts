import { hearApp, tellApp } from './app';
import { element } from './element';

/** The channel "PayPal" of a purchase. */
const PAYPAL = 3;

type Order = { id: string; amount: number; currency: string; moneyAmount: number };
type Answer<Data> = { code: number; msg?: string; data?: Data };

/** Asks the platform in the name of whoever is logged in to the app. */
const ask = async <Data>(path: string, body: object): Promise<Answer<Data>> => {
  const token = new URLSearchParams(location.hash.split('?')[1]).get('token') ?? '';
  const answer = await fetch(`../admin/user/recharge/order/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });
  return (await answer.json()) as Answer<Data>;
};

/**
 * Stands for the payment at PayPal. The order is a real one of the platform; whoever sees the page chooses how
 * its payment ends.
 */
export const showPayPal = () => {
  document.title = 'PayPal';
  document.documentElement.classList.add('light');
  const content = element('main', { className: 'paypal' });

  const show = (order: Order) => {
    const fault = element('p', { className: 'fault', role: 'alert' });
    const choice = (text: string, act: () => Promise<unknown>, className = '') =>
      element(
        'button',
        {
          type: 'button',
          className,
          onclick: async () => {
            // one outcome at a time
            choices.disabled = true;
            await act();
            choices.disabled = false;
          },
        },
        text,
      );
    const pay = async () => {
      const { data: transactionId, msg = '' } = await ask<string>('paypal', { id: order.id });
      fault.textContent = transactionId ? '' : msg;
      tellApp(transactionId ? { type: 'success', payload: { transactionId } } : { type: 'error' });
    };
    const cancel = async () => {
      await ask('cancel', { id: order.id });
      tellApp({ type: 'cancel' });
    };
    const choices = element(
      'fieldset',
      {},
      choice('付款 · Pay', pay, 'main'),
      choice('付款失败 · Fail', async () => tellApp({ type: 'error' })),
      choice('取消 · Cancel', cancel),
    );
    content.replaceChildren(
      element('h1', {}, 'PayPal'),
      element('p', {}, `${order.amount} QEL`),
      element('strong', {}, `${order.currency} ${order.moneyAmount.toFixed(2)}`),
      fault,
      choices,
      element('small', {}, '这里代替 PayPal，请选择结果。 Choose what happens at PayPal.'),
    );
  };

  hearApp(async ({ type, payload }) => {
    if (type !== 'save') return;
    const { amount, currency = 'USD' } = payload as { amount?: number; currency?: string };
    const wanted = { amount, currency, rechargeType: PAYPAL };
    const order = amount ? (await ask<Order>('save', wanted)).data : undefined;
    if (order) show(order);
    else tellApp({ type: 'empty' });
  });
  tellApp({ type: 'webReady' });
  return content;
};
