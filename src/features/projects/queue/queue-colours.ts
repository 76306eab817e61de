/** Colours of the recharges by their position in the queue. */
export const QUEUE_COLORS: readonly string[] = [
  ...['#A0D97E', '#7EB1D9', '#D9A07E', '#D9D07E', '#D9D9D9'],
  ...['#F2C7C7', '#E68A8A', '#D94D4D', '#A07ED9', '#7E7ED9'],
  ...['#7ED9D9', '#7ED9A0', '#A0D9A0', '#D9D9A0', '#D9A0A0'],
  ...['#A0A0D9', '#D9A0D9', '#A0D9D9', '#D97E7E', '#7ED97E'],
  ...['#D97ED9', '#7E7E7E', '#A0A0A0', '#C7C7C7', '#E6E6E6'],
  ...['#4D4D4D', '#8A8A8A', '#C7C7F2', '#C7F2C7', '#F2C7F2'],
  ...['#F2F2C7', '#C7F2F2', '#F2C7D9', '#C7D9F2', '#D9F2C7'],
  ...['#F2D9C7', '#D9C7F2', '#C7F2D9', '#D9A04D', '#A0D94D'],
  ...['#D94DA0', '#A04DD9', '#4DD9A0', '#4DA0D9', '#D9D94D'],
  ...['#D94D4D', '#4DD94D', '#4D4DD9', '#D94DD9', '#4DD9D9'],
];

export const colourAt = (place: number) => QUEUE_COLORS[place % QUEUE_COLORS.length] ?? '#A0A0A0';
