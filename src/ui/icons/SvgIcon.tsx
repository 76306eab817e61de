import type { StyleProp, ViewStyle } from 'react-native';
import { SvgAst } from 'react-native-svg';
import { TouchableDrawing, type Press } from '@/ui/decorations/TouchableDrawing';
import { ICONS } from './icons';
import { recolour } from './markup';
import { parsed } from './parsed';

export type IconName = keyof typeof ICONS;

type SvgIconProps = Press & {
  name?: IconName;
  /** SVG markup to render instead of a named icon. */
  xml?: string;
  /** Sets both width and height. */
  size?: number;
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** Style of the pressable area. */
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
          // screen readers use the text next to the icon or the label of its button
          'aria-hidden': true,
        }}
      />
    </TouchableDrawing>
  );
}
