import { hearApp, tellApp } from './app';
import { element } from './element';

/** Stands for the payment at PayPal: whoever sees it chooses the outcome. */
export const showPayPal = () => {
  document.title = 'PayPal';
  const order = element('p', {}, '…');
  const outcome = (label: string, message: Parameters<typeof tellApp>[0]) =>
    element('button', { type: 'button', onclick: () => tellApp(message) }, label);
  hearApp(({ type, payload }) => {
    if (type !== 'save') return;
    const { amount = 0, currency = 'USD' } = payload as { amount?: number; currency?: string };
    order.textContent = `${amount} QEL · ${currency}`;
  });
  tellApp({ type: 'webReady' });
  return element(
    'main',
    { className: 'talk' },
    element('h1', {}, 'PayPal'),
    order,
    outcome('Pay', { type: 'success', payload: { transactionId: 'PP-2026-0001' } }),
    outcome('Cancel', { type: 'cancel' }),
    outcome('Fail', { type: 'error' }),
    outcome('No such order', { type: 'empty' }),
  );
};
