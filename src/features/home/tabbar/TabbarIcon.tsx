/*
 * Renders a tab icon from markup, either passed in or looked up in a module-wide map that starts
 * with `TAB_ICONS`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { TAB_ICONS } from '@/ui/icons/tabs';

const icons = new Map<string, string>(Object.entries(TAB_ICONS));

/** Adds or replaces an icon. */
export const registerIcon = (name: string, xml: string) => {
  // The map is not React state, so an icon already on screen changes only with its next render.
  icons.set(name, xml);
};

type Props = {
  name?: string;
  /** SVG markup, used instead of `name`. */
  xml?: string;
  size?: number;
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export function TabbarIcon({ name = '', xml, color = 'transparent', ...look }: Props) {
  return <SvgIcon xml={xml ?? icons.get(name)} color={color} {...look} />;
}
