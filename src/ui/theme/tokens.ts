import { isBright } from '@/core/formats/colours';

export type ThemeType = 'dark' | 'light';

/** Colours for static styles and tables. Components read colours from `useTheme`, texts use a `tone`. */
export const COLORS = {
  /** Brand colour: buttons, active and selected states. */
  primary: '#885BFF',
  /** Second accent colour. */
  secondary: '#C4A4FF',
  /** Rising values and errors. */
  red: '#FD5749',
  /** Border and error text of an invalid field. */
  refused: '#FF4D4F',
  /** Falling values and check marks. */
  green: '#66D193',
  page: '#141826',
  /** Boxes, items and inputs on a page. */
  box: '#242A38',
  /** Elements on a box, and inactive steps. */
  raised: '#3E4453',
  deep: '#08080A',
  text: '#E9E8EB',
  textSecondary: '#AFAFAF',
  textTertiary: '#6A6A6A',
};

/** Colour of text and icons on a background. */
export const textColorOn = (background: string) => (isBright(background) ? COLORS.page : '#FFFFFF');

const fontSizes = { xlarge: 30, large: 16, medium: 14, small: 12, xsmall: 10 };

const shared = {
  primary: COLORS.primary,
  secondary: COLORS.secondary,
  highColor: COLORS.red,
  lowColor: COLORS.green,
  backgroundColor2: COLORS.box,
  backgroundColor3: COLORS.raised,
  border: '#e0e0e0',
  textColor: COLORS.text,
  /** Corner radius of input and select boxes. */
  btnBorderRadius: 8,
  buttonRadius: 8,
  borderRadius: 16,
  fontSizes,
  font: {
    fontSize: fontSizes,
    fontWeight: { regular: '400', medium: '500', bold: '600' } as const,
  },
};

const bg = {
  bgColorPrimary: COLORS.page,
  bgColorSecondary: COLORS.box,
  bgColorTertiary: COLORS.raised,
  bgColorQuaternary: COLORS.deep,
};

export type ThemeTokens = typeof shared & {
  /** Background of the top bar and other page-level areas. */
  background: string;
  textColorLight: string;
  colors: {
    bg: typeof bg;
    text: Record<
      'textColorPrimary' | 'textColorSecondary' | 'textColorTertiary' | 'textColorQuaternary',
      string
    >;
  };
};

export const TOKENS: Readonly<Record<ThemeType, ThemeTokens>> = {
  dark: {
    ...shared,
    background: COLORS.page,
    textColorLight: 'rgba(233, 232, 235, 0.5)',
    colors: {
      bg,
      text: {
        textColorPrimary: COLORS.text,
        textColorSecondary: COLORS.textSecondary,
        textColorTertiary: COLORS.textTertiary,
        textColorQuaternary: '#FFFFFF',
      },
    },
  },
  light: {
    ...shared,
    background: '#fff',
    textColorLight: '#fff',
    colors: {
      bg,
      text: {
        textColorPrimary: COLORS.text,
        textColorSecondary: 'rgba(233, 232, 235, 0.5)',
        textColorTertiary: COLORS.textSecondary,
        textColorQuaternary: COLORS.textTertiary,
      },
    },
  },
};
