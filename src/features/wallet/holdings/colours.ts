import { hexToHsl, hslToHex } from '@/core/formats/colours';

type Holding = { id: string; availableAmount?: number };

const clampPercent = (value: number) => Math.min(100, Math.max(0, value));

/**
 * Chart colours by holding id. The largest holding has the theme colour; for smaller ones, the hue alternates
 * around it and the colour gets lighter.
 */
export const colourHoldings = (holdings: readonly Holding[], primary: string) => {
  const { h, s, l } = hexToHsl(primary);
  const sorted = [...holdings].sort(
    (one, other) => (other.availableAmount ?? 0) - (one.availableAmount ?? 0),
  );
  const last = sorted.length - 1;
  return new Map(
    sorted.map(({ id }, place) => {
      const share = last > 0 ? place / last : 0;
      const step = Math.ceil(place / 2) * (place % 2 ? 1 : -1);
      return [
        id,
        hslToHex(h + step * 10, clampPercent(s - share * 10), clampPercent(l + share * 28)),
      ];
    }),
  );
};
