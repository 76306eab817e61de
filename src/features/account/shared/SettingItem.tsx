import { StyleSheet, View } from 'react-native';
import { browserStyle } from '@/device/browser-style';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  title: string;
  /** Value at the right end. */
  content?: string;
  /** Shows value and arrow in the primary colour. */
  active?: boolean;
  disabled?: boolean;
  /** Line below the row. Set by `SettingsWrapper`. */
  divider?: boolean;
  iconName?: IconName;
  iconWidth?: number;
  iconHeight?: number;
  /** Without it, the row has no arrow. */
  onPress?: () => void;
};

/** Row of a settings card. */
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
  // breaks long e-mail addresses, which phones do by default
  content: { flexShrink: 1, textAlign: 'right', ...browserStyle({ wordBreak: 'break-word' }) },
  arrow: { flexShrink: 0 },
});
