import { interpolate, type ExtrapolationType } from 'react-native-reanimated';
import type { AppPreference } from '@/core/stores/settings';
import { system } from '@/device/system';

export const [CARD_WIDTH, CARD_HEIGHT] = system.os === 'ios' ? [270, 370] : [275, 375];

/** One card for each preference. */
export const CARDS = [
  {
    id: 'product',
    ground: 'blue',
    /** Position of the picture, which extends above the card. */
    frame: { top: -90, left: 0, width: 280, height: 260 },
    text: 'preference.productDesc',
    pill: { colours: ['#3BA7E4', '#409EFF'], shine: ['#9FCEFF00', '#9FCEFF'] },
  },
  {
    id: 'game',
    ground: 'violet',
    frame: { top: -80, left: 20, width: 240, height: 240 },
    text: 'preference.gameDesc',
    pill: { colours: ['#AD77FF', '#885BFF'], shine: ['#C4A4FF00', '#C4A4FFAD'] },
  },
] as const satisfies readonly { id: AppPreference; [field: string]: unknown }[];

export type PreferenceCardData = (typeof CARDS)[number];

const held = 'clamp' as ExtrapolationType;
const free = 'extend' as ExtrapolationType;

/** Style of a card by its position: 0 is in front, 1 is behind it, -1 has left to the left. */
export const deckLook = (away: number, scale: number) => {
  'worklet';
  const at = (points: number[], values: number[]) => interpolate(away, points, values, held);
  const around = [-1, 0, 1];
  return {
    zIndex: Math.round(at([-1, 0, 1, 2], [100, 100, 10, 0])),
    opacity: at([-1, -0.8, 0, 1, 2], [0, 0, 1, 0.85, 0]),
    transform: [
      { translateY: scale * at(around, [0, 0, -50]) },
      { translateX: scale * at(around, [-CARD_WIDTH, 0, 55]) },
      { rotate: `${at(around, [-20, -6, 6])}deg` },
      { scale: scale * interpolate(away, around, [1, 1, 0.88], free) },
    ],
  };
};

/** Picture and text fade in and out slightly later than the card. */
export const pictureLook = (away: number) => {
  'worklet';
  return {
    opacity: interpolate(away, [-0.8, 0, 0.8], [0, 1, 0], held),
    transform: [{ translateY: interpolate(away, [-1, 0, 1], [-60, 0, -60], held) }],
  };
};

export const wordsLook = (away: number) => {
  'worklet';
  return {
    opacity: interpolate(away, [-0.5, 0, 0.5], [0, 1, 0], held),
    transform: [
      { translateX: interpolate(away, [-1, 0, 1], [-120, 0, -120], held) },
      { rotate: '4deg' },
    ],
  };
};
