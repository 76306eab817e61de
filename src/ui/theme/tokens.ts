export type ThemeType = 'dark' | 'light';

const fontSizes = { xlarge: 30, large: 16, medium: 14, small: 12, xsmall: 10 };

const shared = {
  /** Brand colour: buttons, active and selected states. */
  primary: '#885BFF',
  /** Second accent colour. */
  secondary: '#C4A4FF',
  /** Red: rising values and errors. */
  highColor: '#FD5749',
  /** Green: falling values and ticks of a selection. */
  lowColor: '#66D193',
  /** Boxes, items and inputs on a page. */
  backgroundColor2: '#242A38',
  /** Inactive steps and third-level areas. */
  backgroundColor3: '#3E4453',
  border: '#e0e0e0',
  textColor: '#E9E8EB',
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
  bgColorPrimary: '#141826',
  bgColorSecondary: '#242A38',
  bgColorTertiary: '#3E4453',
  bgColorQuaternary: '#08080A',
};

export type ThemeTokens = typeof shared & {
  /** Top bar and other page-level areas. */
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
    background: '#141826',
    textColorLight: 'rgba(233, 232, 235, 0.5)',
    colors: {
      bg,
      text: {
        textColorPrimary: '#E9E8EB',
        textColorSecondary: '#AFAFAF',
        textColorTertiary: '#6A6A6A',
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
        textColorPrimary: '#E9E8EB',
        textColorSecondary: 'rgba(233, 232, 235, 0.5)',
        textColorTertiary: '#afafaf',
        textColorQuaternary: '#6A6A6A',
      },
    },
  },
};
