import { createContext, useContext, useEffect, type PropsWithChildren } from 'react';
import { useThemeStore } from './store';
import type { ThemeTokens, ThemeType } from './tokens';

type Theme = {
  theme: ThemeTokens;
  primary: string;
  secondary: string;
  text: ThemeTokens['colors']['text'];
  bg: ThemeTokens['colors']['bg'];
  themeType: ThemeType;
  setThemeType: (themeType: ThemeType) => void;
};

const ThemeContext = createContext<Theme | undefined>(undefined);

export function ThemeProvider({ children }: PropsWithChildren) {
  const { themeType, setThemeType, getCurrentTheme } = useThemeStore();
  const { theme } = getCurrentTheme();

  useEffect(() => setThemeType(themeType), [themeType, setThemeType]);

  const value = {
    theme,
    primary: theme.primary,
    secondary: theme.secondary,
    text: theme.colors.text,
    bg: theme.colors.bg,
    themeType,
    setThemeType,
  };
  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>;
}

export const useTheme = () => {
  const theme = useContext(ThemeContext);
  if (!theme) throw new Error('useTheme must be used within a ThemeProvider');
  return theme;
};

/** Argument of functions that create styles. */
type StyleTokens = {
  theme: ThemeTokens;
  primaryColor: string;
  secondaryColor: string;
  colors: ThemeTokens['colors'];
  bg: ThemeTokens['colors']['bg'];
  text: ThemeTokens['colors']['text'];
  font: ThemeTokens['font'];
  fontSize: ThemeTokens['font']['fontSize'];
  fontWeight: ThemeTokens['font']['fontWeight'];
};

/** Styles created from the current theme, updated when the theme changes. */
export const useThemeStyleSheet = <Styles,>(create: (tokens: StyleTokens) => Styles): Styles => {
  const { theme, primary, secondary, text, bg } = useTheme();
  const { colors, font } = theme;
  return create({
    theme,
    primaryColor: primary,
    secondaryColor: secondary,
    colors,
    bg,
    text,
    font,
    fontSize: font.fontSize,
    fontWeight: font.fontWeight,
  });
};

type ShortStyleTokens = Omit<StyleTokens, 'primaryColor' | 'secondaryColor' | 'colors' | 'font'> & {
  primary: string;
  secondary: string;
};

export const useCreateStyleSheet = <Styles,>(create: (tokens: ShortStyleTokens) => Styles) =>
  useThemeStyleSheet(({ primaryColor, secondaryColor, theme, bg, text, fontSize, fontWeight }) =>
    create({
      theme,
      primary: primaryColor,
      secondary: secondaryColor,
      bg,
      text,
      fontSize,
      fontWeight,
    }),
  );

export const useStyleSheet = <Styles,>(create: (theme: ThemeTokens) => Styles) =>
  create(useTheme().theme);
