export type PadKey = '0' | '1' | '2' | '3' | '4' | '5' | '6' | '7' | '8' | '9' | '.' | 'delete';

/** A key, or an empty place. */
type Place = PadKey | 'blank';

export type Pad = {
  /** What stands beside and under the digits 1 to 9. */
  lastRow: readonly Place[];
  /** A column at the right with the delete key above a tall confirm key. */
  confirms: boolean;
  /** What is typed never reaches analytics: neither the digits nor the places touched. */
  secret: boolean;
  keyHeight: number;
  gap: number;
  /** Space at both sides of the pad. */
  inset: number;
  radius: number;
  fontSize: number;
  fontWeight: 'normal' | '500';
  /** Width and height of the icon on the delete key. */
  deleteIcon: readonly [width: number, height: number];
  /** Colour of the keys; by default that of boxes on a page. */
  keyColor?: string;
};

const TRANSLUCENT = 'rgba(255, 255, 255, 0.08)';

const NUMBER = {
  confirms: false,
  secret: true,
  keyHeight: 48,
  gap: 8,
  inset: 16,
  radius: 12,
  fontSize: 22,
  fontWeight: '500',
  deleteIcon: [22, 18],
  keyColor: TRANSLUCENT,
} as const;

const AMOUNT = {
  lastRow: ['0', '.'],
  confirms: true,
  secret: false,
  keyHeight: 48,
  gap: 8,
  inset: 16,
  radius: 16,
  fontSize: 20,
  fontWeight: '500',
  deleteIcon: [20, 18],
} as const;

/** Every keypad of the app. The first key of a last row without a third one is as wide as two. */
export const PADS = {
  /** The transfer password. */
  password: {
    lastRow: ['blank', '0', 'delete'],
    confirms: false,
    secret: true,
    keyHeight: 48,
    gap: 8,
    inset: 20,
    radius: 16,
    fontSize: 24,
    fontWeight: 'normal',
    deleteIcon: [20, 18],
    keyColor: TRANSLUCENT,
  },
  /** The TOTP code of an authenticator app. */
  oneTimeCode: {
    lastRow: ['0', 'blank'],
    confirms: true,
    secret: true,
    keyHeight: 54,
    gap: 8,
    inset: 16,
    radius: 12,
    fontSize: 24,
    fontWeight: 'normal',
    deleteIcon: [24, 24],
    keyColor: TRANSLUCENT,
  },
  /** Numbers that prove something, such as the answer to a captcha. */
  number: { ...NUMBER, lastRow: ['blank', '0', 'delete'] },
  decimal: { ...NUMBER, lastRow: ['.', '0', 'delete'] },
  amount: AMOUNT,
  /** Within a sheet that needs its height for other things. */
  amountInSheet: { ...AMOUNT, keyHeight: 44, gap: 6, radius: 12 },
} as const satisfies Record<string, Pad>;

export type PadName = keyof typeof PADS;

const DIGITS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
] as const satisfies Place[][];

export const rowsOf = ({ lastRow }: Pad): readonly (readonly Place[])[] => [...DIGITS, lastRow];

/** Whether a key that was pressed on a real keyboard stands on the pad. */
export const offers = (pad: Pad, key: string): key is PadKey =>
  key === 'delete' || rowsOf(pad).some(row => row.some(place => place === key));
