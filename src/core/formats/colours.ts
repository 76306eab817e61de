/** Converts to hue in degrees, and saturation and lightness in percent. */
export const hexToHsl = (colour: string) => {
  const value = parseInt(colour.replace(/^#/, ''), 16);
  const red = (Math.floor(value / 65536) % 256) / 255;
  const green = (Math.floor(value / 256) % 256) / 255;
  const blue = (value % 256) / 255;

  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const range = max - min;
  const l = (max + min) / 2;
  if (range === 0) return { h: 0, s: 0, l: l * 100 };

  const sector =
    max === red
      ? (green - blue) / range + (green < blue ? 6 : 0)
      : max === green
        ? (blue - red) / range + 2
        : (red - green) / range + 4;
  return { h: sector * 60, s: (range / (l > 0.5 ? 2 - max - min : max + min)) * 100, l: l * 100 };
};

const clamped = (percent: number) => Math.min(Math.max(percent, 0), 100) / 100;

export const hslToHex = (h: number, s: number, l: number) => {
  const hue = ((h % 360) + 360) % 360;
  const saturation = clamped(s);
  const lightness = clamped(l);
  const strong = (1 - Math.abs(2 * lightness - 1)) * saturation;
  const weak = strong * (1 - Math.abs(((hue / 60) % 2) - 1));
  const sectors = [
    [strong, weak, 0],
    [weak, strong, 0],
    [0, strong, weak],
    [0, weak, strong],
    [weak, 0, strong],
    [strong, 0, weak],
  ];
  const channels = sectors[Math.floor(hue / 60)] ?? [0, 0, 0];
  const pairs = channels.map(channel =>
    Math.round((channel + lightness - strong / 2) * 255)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${pairs.join('')}`;
};

/** Adds an opacity to a "#RGB" or "#RRGGBB" colour. Colours in other formats are returned unchanged. */
export const hexToRgba = (colour: string, alpha: number) => {
  if (!/^#([\da-f]{3}|[\da-f]{6})$/i.test(colour)) return colour;
  const pairs = colour.length === 4 ? colour.replace(/[\da-f]/gi, '$&$&') : colour;
  const channels = [1, 3, 5].map(start => parseInt(pairs.slice(start, start + 2), 16));
  return `rgba(${channels.join(',')},${alpha})`;
};

/** Whether text on this background should be dark. */
export const isBright = (hex: string) => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(
    start => (parseInt(hex.slice(start, start + 2), 16) / 255) ** 2.2,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue > 0.3;
};
