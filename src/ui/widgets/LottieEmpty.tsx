import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import noData from '@/assets/animations/no-data.json';
import { Animation } from '@/device/Animation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  /** An empty string hides the text. */
  text?: string;
  cancelText?: string;
  actionText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the animation's box. */
  iconStyle?: StyleProp<ViewStyle>;
  /** Adds a back button. */
  onCancel?: () => void;
  /** Adds a reload button. */
  onPress?: () => void;
};

/** Placeholder for an empty or failed page or list. */
export function LottieEmpty(props: Props) {
  const { t } = useTranslation();
  const { text: colors, secondary } = useTheme();
  const { text = t('empty.noData'), onCancel, onPress } = props;
  return (
    <View style={[styles.centred, props.containerStyle]}>
      <Animation
        animation={noData}
        width={130}
        height={108}
        loop={false}
        style={[styles.picture, props.iconStyle]}
      />
      {text !== '' && (
        <ThemeAppText lineHeight={20} style={styles.text}>
          {text}
        </ThemeAppText>
      )}
      {(onCancel || onPress) && (
        <View style={styles.buttons}>
          {onCancel && (
            <Pill color={colors.textColorPrimary} onPress={onCancel}>
              {props.cancelText ?? t('actions.back')}
            </Pill>
          )}
          {onPress && (
            <Pill color={secondary} onPress={onPress}>
              {props.actionText ?? t('actions.reload')}
            </Pill>
          )}
        </View>
      )}
    </View>
  );
}

type PillProps = { color: string; onPress: () => void; children: string };

export function Pill({ color, onPress, children }: PillProps) {
  return (
    <Button
      type="default"
      rounded
      onPress={onPress}
      style={styles.pill}
      textStyle={{ fontSize: 14, color }}
    >
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  picture: { marginBottom: 12 },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 16, marginTop: 12 },
  // translucent, as it would be invisible on a card in the colour of the card
  pill: { borderRadius: 16, backgroundColor: 'rgba(255, 255, 255, 0.08)' },
});
