/*
 * Plays one timed trading round on a canvas and yields the profit in percent. Each tick of an
 * interval appends a price to a shared list of points, lowers the remaining time and repaints; a
 * click on the button appends a trade point and switches between holding and not holding. Both
 * paths end in the same repaint. When the time runs out, the promise resolves with the profit,
 * counting a position that is still open.
 */
import { element } from '../../pages/element';
import { drawLineChart } from '../../pages/line-chart';
import { t } from './texts';

const ROUND_SECONDS = 30;
const STEP_MS = 100;
/**
 * At one point per 100 ms tick, 120 points span about 12 seconds; trades add points of their own
 * and shorten that a little.
 */
const VISIBLE_POINTS = 120;

const RISING = '#66D193';
const FALLING = '#FD5749';

type Point = { price: number; trade?: 'buy' | 'sell' };

const draw = (canvas: HTMLCanvasElement, points: readonly Point[], bought?: number) => {
  const pen = canvas.getContext('2d');
  if (!pen) return;
  const density = window.devicePixelRatio;
  const { clientWidth: width, clientHeight: height } = canvas;
  // Setting the size also resets the context, so the scale below starts afresh on each repaint
  // instead of multiplying.
  canvas.width = width * density;
  canvas.height = height * density;
  pen.scale(density, density);
  pen.fillStyle = '#0B0E18';
  pen.fillRect(0, 0, width, height);

  const shown = points.slice(-VISIBLE_POINTS);
  const prices = shown.map(({ price }) => price);
  // The margin of 1 on both sides keeps the range at 2 or more, so y never divides by zero: a lone
  // price of 100 gives 99 to 101 and lands at half the height.
  const [lowest, highest] = [Math.min(...prices) - 1, Math.max(...prices) + 1];
  const x = (index: number) => (index / (VISIBLE_POINTS - 1)) * (width - 24);
  const y = (price: number) =>
    height - 24 - ((price - lowest) / (highest - lowest)) * (height - 48);

  pen.strokeStyle = '#1D2436';
  for (let line = 1; line < 5; line++) {
    pen.beginPath();
    pen.moveTo(0, (height / 5) * line);
    pen.lineTo(width, (height / 5) * line);
    pen.stroke();
  }
  const last = prices.at(-1) ?? 0;
  // While the player holds, the last price is compared with the purchase price, otherwise with the
  // oldest visible one.
  const colour = last >= (bought ?? prices[0] ?? 0) ? RISING : FALLING;
  const line = prices.map((price, index) => ({ x: x(index), y: y(price) }));
  drawLineChart(pen, { points: line, colour, height, opacity: '66', lineWidth: 2 });
  shown.forEach(({ price, trade }, index) => {
    if (!trade) return;
    pen.beginPath();
    pen.arc(x(index), y(price), 5, 0, Math.PI * 2);
    pen.fillStyle = trade === 'buy' ? '#C4A4FF' : '#FFFFFF';
    pen.fill();
  });
  pen.beginPath();
  pen.arc(x(prices.length - 1), y(last), 4, 0, Math.PI * 2);
  pen.fillStyle = colour;
  pen.fill();
};

/** Runs a round with a random price. The player buys and sells until the time is up. */
export const playRound = (screen: HTMLElement, extraSeconds: number) =>
  new Promise<number>(resolve => {
    const points: Point[] = [{ price: 100 }];
    let trend = 0;
    let profit = 0;
    let bought: number | undefined;
    let left = (ROUND_SECONDS + extraSeconds) * 1000;

    const canvas = element('canvas', { className: 'chart' });
    const clock = element('strong', {});
    const result = element('strong', {});
    const button = element('button', { className: 'main' });
    const head = element(
      'header',
      {},
      element('span', {}, clock, ` ${t('seconds')}`),
      element('span', {}, `${t('profit')} `, result),
    );
    screen.replaceChildren(element('section', { className: 'round' }, head, canvas, button));

    const price = () => points.at(-1)?.price ?? 0;
    // Unrealised gain in percent: bought at 100 with the price now at 103 gives 3.
    const open = () => (bought === undefined ? 0 : (price() / bought - 1) * 100);
    const show = () => {
      const sum = profit + open();
      clock.textContent = String(Math.ceil(left / 1000));
      result.textContent = `${sum >= 0 ? '+' : ''}${sum.toFixed(1)}%`;
      result.style.color = sum >= 0 ? RISING : FALLING;
      button.textContent = bought === undefined ? t('buy') : t('sell');
      button.classList.toggle('sell', bought !== undefined);
      draw(canvas, points, bought);
    };
    const trade = () => {
      const trades = bought === undefined ? 'buy' : 'sell';
      points.push({ price: price(), trade: trades });
      // Must run before bought changes: on buying open() is still 0, on selling it is the gain to
      // keep. Percentages are added, not compounded.
      profit += open();
      bought = bought === undefined ? price() : undefined;
      show();
    };
    button.addEventListener('click', trade);

    const timer = setInterval(() => {
      // The old trend fades by 6% while a random push of at most 0.25 either way joins it, so the
      // price drifts instead of jittering.
      trend = trend * 0.94 + (Math.random() - 0.5) * 0.5;
      // The floor of 20 also keeps the divisor in open() above zero.
      points.push({ price: Math.max(20, price() + trend) });
      left -= STEP_MS;
      show();
      if (left > 0) return;
      clearInterval(timer);
      resolve(Number((profit + open()).toFixed(2)));
    }, STEP_MS);
    show();
  });
