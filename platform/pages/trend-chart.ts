/*
 * Turns number series sent by the app into PNG data URLs and sends them back under the id of the
 * request. Requests arrive as messages or through a global function, and both ways end in the same
 * handler. A failed drawing is reported as "chartError" with the same id.
 */
import { onAppMessage, sendToApp } from './app';
import { drawLineChart } from './line-chart';

type Config = { data: number[]; width: number; height: number; backgroundColor: string };

declare global {
  var handleRNMessage: ((text: string) => void) | undefined;
}

const RISING = '#66D193';
const FALLING = '#FD5749';
const DENSITY = 3;

const draw = ({ data, width, height, backgroundColor }: Config) => {
  const canvas = document.createElement('canvas');
  canvas.width = width * DENSITY;
  canvas.height = height * DENSITY;
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This web view cannot draw.');
  // The canvas has three pixels per unit, so a width of 100 gives 300 pixels, while the drawing
  // below keeps using plain units.
  pen.scale(DENSITY, DENSITY);
  pen.fillStyle = backgroundColor;
  pen.fillRect(0, 0, width, height);
  // A single value would divide zero by zero below, so just the background is returned.
  if (data.length < 2) return canvas.toDataURL('image/png');

  const [lowest, highest] = [Math.min(...data), Math.max(...data)];
  const margin = Math.min(6, height / 6);
  // For the values 10, 20, 15 at 200 × 60 the margin is 6 and the points are (0, 54), (100, 6) and
  // (200, 30). Equal values divide by 1 and lie on the lower margin.
  const points = data.map((value, index) => ({
    x: (index / (data.length - 1)) * width,
    y: height - margin - ((value - lowest) / (highest - lowest || 1)) * (height - 2 * margin),
  }));
  // An unchanged value counts as rising.
  const colour = (data.at(-1) ?? 0) >= (data[0] ?? 0) ? RISING : FALLING;

  drawLineChart(pen, { points, colour, height, opacity: '55', lineWidth: 1.5 });
  return canvas.toDataURL('image/png');
};

/** Renders charts for the app, which displays them as images. */
export const serveCharts = () => {
  const read = onAppMessage(({ type, id, config }) => {
    if (type !== 'renderChart') return;
    try {
      sendToApp({ type: 'chartRendered', id, imageUri: draw(config as Config) });
    } catch (failure) {
      sendToApp({ type: 'chartError', id, error: String(failure) });
    }
  });
  // the app calls this function on Android instead of sending a message
  window.handleRNMessage = read;
  // Sent last, when both ways of receiving requests are in place.
  sendToApp({ type: 'ready' });
};
