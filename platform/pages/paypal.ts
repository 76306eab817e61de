/*
 * Announces itself to the app, waits for a "save" message with an amount, creates the order on the
 * server and then shows the checkout for it. The chosen button reports "success", "error" or
 * "cancel" back to the app, after a request to the server where the choice needs one. The order
 * lives in the closure of the displayed checkout, so a later "save" message replaces both.
 */
import { onAppMessage, sendToApp } from './app';
import { element } from './element';

/** Recharge type "PayPal". */
const PAYPAL = 3;

type Order = { id: string; amount: number; currency: string; moneyAmount: number };
type ApiResponse<Data> = { code: number; msg?: string; data?: Data };

/** Sends a request with the app user's token. */
const request = async <Data>(path: string, body: object): Promise<ApiResponse<Data>> => {
  // The route and its query follow the "#", so location.search would not contain the token.
  const token = new URLSearchParams(location.hash.split('?')[1]).get('token') ?? '';
  // Relative to the page's own address: under "/ex-h5/" the path "save" leads to
  // "/admin/user/recharge/order/save".
  const response = await fetch(`../admin/user/recharge/order/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });
  return (await response.json()) as ApiResponse<Data>;
};

/** Simulated PayPal checkout for a real order on the platform. Buttons choose the result. */
export const showPayPal = () => {
  document.title = 'PayPal';
  document.documentElement.classList.add('light');
  const content = element('main', { className: 'paypal' });

  // Replaces the content with the checkout for this order. The buttons keep using its id.
  const show = (order: Order) => {
    const error = element('p', { className: 'fault', role: 'alert' });
    const choice = (text: string, act: () => Promise<unknown>, className = '') =>
      element(
        'button',
        {
          type: 'button',
          className,
          // The handler refers to the fieldset declared further down, which works because a click
          // can only come after that declaration has run.
          onclick: async () => {
            // prevent a second choice while the first is being processed
            choices.disabled = true;
            await act();
            // Enabled again so that another choice can follow a refused payment.
            choices.disabled = false;
          },
        },
        text,
      );
    // The presence of a transaction id decides the result. Without one, the server's message is
    // shown and the app receives "error"; a later success clears the message.
    const pay = async () => {
      const { data: transactionId, msg = '' } = await request<string>('paypal', { id: order.id });
      error.textContent = transactionId ? '' : msg;
      sendToApp(
        transactionId ? { type: 'success', payload: { transactionId } } : { type: 'error' },
      );
    };
    // The app hears of the cancellation after the request has completed.
    const cancel = async () => {
      await request('cancel', { id: order.id });
      sendToApp({ type: 'cancel' });
    };
    // Disabling a fieldset disables the buttons inside it together.
    const choices = element(
      'fieldset',
      {},
      choice('付款 · Pay', pay, 'main'),
      choice('付款失败 · Fail', async () => sendToApp({ type: 'error' })),
      choice('取消 · Cancel', cancel),
    );
    content.replaceChildren(
      element('h1', {}, 'PayPal'),
      element('p', {}, `${order.amount} QEL`),
      element('strong', {}, `${order.currency} ${order.moneyAmount.toFixed(2)}`),
      error,
      choices,
      element('small', {}, '这里代替 PayPal，请选择结果。 Choose what happens at PayPal.'),
    );
  };

  onAppMessage(async ({ type, payload }) => {
    if (type !== 'save') return;
    const { amount, currency = 'USD' } = payload as { amount?: number; currency?: string };
    const fields = { amount, currency, rechargeType: PAYPAL };
    // A missing or zero amount creates no order and sends no request; the app then receives
    // "empty", as it does when the server returns no order.
    const order = amount ? (await request<Order>('save', fields)).data : undefined;
    if (order) show(order);
    else sendToApp({ type: 'empty' });
  });
  // Sent after the handler is registered, so that a "save" message sent in answer finds it. Until
  // then the returned element stays empty.
  sendToApp({ type: 'webReady' });
  return content;
};
