export type PadKey = '0' | '1' | '2' | '3' | '4' | '5' | '6' | '7' | '8' | '9' | '.' | 'delete';

/** Key or empty cell. */
type Cell = PadKey | 'blank';

export type Pad = {
  /** Row below the digits 1 to 9. */
  lastRow: readonly Cell[];
  /** Adds a column on the right with the delete key and a tall confirm key. */
  confirms: boolean;
  /** Keeps analytics from capturing typed digits and touch positions, and blocks screenshots. */
  secret: boolean;
  keyHeight: number;
  gap: number;
  /** Horizontal padding of the pad. */
  inset: number;
  radius: number;
  fontSize: number;
  fontWeight: 'normal' | '500';
  /** Size of the icon on the delete key. */
  deleteIcon: readonly [width: number, height: number];
  /** Default: the background colour of boxes. */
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

/** All keypad layouts. In a last row with only two cells, the first is twice as wide. */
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
  /** Secret numbers, such as the answer to a captcha. */
  number: { ...NUMBER, lastRow: ['blank', '0', 'delete'] },
  decimal: { ...NUMBER, lastRow: ['.', '0', 'delete'] },
  amount: AMOUNT,
  /** Smaller keys, for sheets with other content. */
  amountInSheet: { ...AMOUNT, keyHeight: 44, gap: 6, radius: 12 },
} as const satisfies Record<string, Pad>;

export type PadName = keyof typeof PADS;

const DIGITS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
] as const satisfies Cell[][];

export const rowsOf = ({ lastRow }: Pad): readonly (readonly Cell[])[] => [...DIGITS, lastRow];

/** Whether the pad has the key pressed on a hardware keyboard. */
export const hasKey = (pad: Pad, key: string): key is PadKey =>
  key === 'delete' || rowsOf(pad).some(row => row.some(cell => cell === key));
