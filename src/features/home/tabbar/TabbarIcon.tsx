import type { StyleProp, ViewStyle } from 'react-native';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { TAB_ICONS } from '@/ui/icons/tabs';

const icons = new Map<string, string>(Object.entries(TAB_ICONS));

/** Adds an icon, or takes another drawing for a known one. */
export const registerIcon = (name: string, xml: string) => {
  icons.set(name, xml);
};

type Props = {
  name?: string;
  /** Markup to draw in place of a named icon. */
  xml?: string;
  size?: number;
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** A glyph in one colour. */
export function TabbarIcon({ name = '', xml, color = 'transparent', ...look }: Props) {
  return <SvgIcon xml={xml ?? icons.get(name)} color={color} {...look} />;
}
