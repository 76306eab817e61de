import { StyleSheet, View } from 'react-native';
import { browserStyle } from '@/device/browser-style';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  title: string;
  /** The value at the right end. */
  content?: string;
  /** Draws the value and the arrow in the brand's colour. */
  active?: boolean;
  disabled?: boolean;
  /** The line below; the card around the rows decides on it. */
  divider?: boolean;
  iconName?: IconName;
  iconWidth?: number;
  iconHeight?: number;
  /** Without it the row shows no arrow. */
  onPress?: () => void;
};

/** One row of a settings card. */
export function SettingItem(props: Props) {
  const { primary, text, bg } = useTheme();
  const { title, content, active, disabled, divider = true, onPress } = props;
  const { iconName, iconWidth = 16, iconHeight = 16 } = props;
  const color = active ? primary : text.textColorSecondary;
  const row = (
    <View
      style={[
        styles.row,
        divider && { borderBottomWidth: 1, borderBottomColor: bg.bgColorTertiary },
        disabled && styles.disabled,
      ]}
    >
      {iconName && (
        <View style={styles.icon}>
          <SvgIcon name={iconName} width={iconWidth} height={iconHeight} />
        </View>
      )}
      <ThemeAppText fontSize={16} style={styles.title}>
        {title}
      </ThemeAppText>
      {content ? (
        <ThemeAppText lineHeight={20} color={color} style={styles.content}>
          {content}
        </ThemeAppText>
      ) : null}
      {onPress && <SvgIcon name="right-arrow" size={12} color={color} style={styles.arrow} />}
    </View>
  );
  if (!onPress) return row;
  return (
    <Touchable disabled={disabled} onPress={onPress}>
      {row}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
  disabled: { opacity: 0.4 },
  icon: { width: 20, marginRight: 4, alignItems: 'center' },
  title: { flexGrow: 1, flexShrink: 0 },
  // phones break a long address by themselves
  content: { flexShrink: 1, textAlign: 'right', ...browserStyle({ wordBreak: 'break-word' }) },
  arrow: { flexShrink: 0 },
});
