import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { SvgAst } from 'react-native-svg';
import { TouchMargin } from '@/device/TouchMargin';
import { ICONS } from './icons';
import { recolour } from './markup';
import { parsed } from './parsed';

export type IconName = keyof typeof ICONS;

export type SvgIconProps = {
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
  onPress?: () => void;
  /** What a press does, for those who hear the screen. */
  label?: string;
};

const TOUCH_MARGIN = 10;

export function SvgIcon(props: SvgIconProps) {
  const { name, xml, size, width, height, color, style, containerStyle, onPress, label } = props;
  const markup = xml || (name && ICONS[name]);
  const drawing = markup ? parsed(recolour(markup, color)) : null;
  if (!drawing) return null;

  const icon = (
    <SvgAst
      ast={drawing}
      override={{ width: size ?? width ?? 20, height: size ?? height ?? 20, style }}
    />
  );
  if (!onPress) return icon;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={TOUCH_MARGIN}
      onPress={onPress}
      style={({ pressed }) => [
        { margin: 0, padding: 0, opacity: pressed ? 0.6 : 1 },
        containerStyle,
        { alignItems: 'center', justifyContent: 'center' },
      ]}
    >
      <TouchMargin by={TOUCH_MARGIN} />
      {icon}
    </Pressable>
  );
}
