import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { SvgAst } from 'react-native-svg';
import { Touchable } from '@/ui/buttons/Touchable';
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
    <Touchable
      accessibilityLabel={label}
      touchMargin={10}
      onPress={onPress}
      style={[containerStyle, styles.centred]}
    >
      {icon}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
