import type { StyleProp, ViewStyle } from 'react-native';
import { SvgAst } from 'react-native-svg';
import { TouchableDrawing, type Press } from '@/ui/decorations/TouchableDrawing';
import { ICONS } from './icons';
import { recolour } from './markup';
import { parsed } from './parsed';

export type IconName = keyof typeof ICONS;

type SvgIconProps = Press & {
  name?: IconName;
  /** Markup to draw in place of a named icon. */
  xml?: string;
  /** Width and height at once. */
  size?: number;
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** Style of the area that can be pressed. */
  containerStyle?: StyleProp<ViewStyle>;
};

export function SvgIcon(props: SvgIconProps) {
  const { name, xml, size, width, height, color, style, containerStyle, ...press } = props;
  const markup = xml || (name && ICONS[name]);
  const drawing = markup ? parsed(recolour(markup, color)) : null;
  if (!drawing) return null;
  return (
    <TouchableDrawing style={containerStyle} {...press}>
      <SvgAst
        ast={drawing}
        override={{
          width: size ?? width ?? 20,
          height: size ?? height ?? 20,
          style,
          // what it means stands beside it, or is the label of what is pressed
          'aria-hidden': true,
        }}
      />
    </TouchableDrawing>
  );
}
