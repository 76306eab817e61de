import { Pressable, StyleSheet, type GestureResponderEvent } from 'react-native';
import { EachTouch } from '@/device/EachTouch';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';
import { textColorOn } from '@/ui/theme/tokens';
import type { Pad, PadKey } from './pads';

/** Whether a press comes from a touch, and not from a mouse, a keyboard or a screen reader. */
const isTouch = ({ nativeEvent }: GestureResponderEvent) => {
  const event: { changedTouches?: unknown; pointerType?: string } = nativeEvent;
  return event.changedTouches !== undefined || event.pointerType === 'touch';
};

type KeyProps = { pad: Pad; name: PadKey; onKey: (key: PadKey) => void };

export function Key({ pad, name, onKey }: KeyProps) {
  const { t } = useTranslation();
  const { bg, text } = useTheme();
  const { fontSize, fontWeight, keyHeight: height, radius: borderRadius } = pad;
  const [width, iconHeight] = pad.deleteIcon;
  const type = () => onKey(name);
  return (
    // types when touched, because the system reports only the first of two overlapping touches as a press
    <EachTouch onTouch={type}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name === 'delete' ? t('actions.delete') : name}
        onPress={event => {
          if (!isTouch(event)) type();
        }}
        style={({ pressed }) => [
          styles.key,
          { height, borderRadius, backgroundColor: pad.keyColor ?? bg.bgColorSecondary },
          pressed && styles.pressed,
        ]}
      >
        {name === 'delete' ? (
          <SvgIcon name="backspace" width={width} height={iconHeight} color="#FFFFFF" />
        ) : (
          <AppText
            style={{
              fontSize,
              fontWeight,
              color: pad.keyColor ? '#FFFFFF' : text.textColorPrimary,
            }}
          >
            {name}
          </AppText>
        )}
      </Pressable>
    </EachTouch>
  );
}

export type Confirm = {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** Default: the theme's primary colour. */
  color?: string;
};

export function ConfirmKey({ pad, label, onPress, disabled, color }: Confirm & { pad: Pad }) {
  const { primary, bg } = useTheme();
  const backgroundColor = disabled ? (pad.keyColor ?? bg.bgColorSecondary) : (color ?? primary);
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.key,
        styles.tall,
        { borderRadius: pad.radius, backgroundColor },
        disabled && styles.disabled,
      ]}
    >
      <AppText
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[
          styles.label,
          { color: textColorOn(backgroundColor) },
          label.length > 6 && styles.long,
        ]}
      >
        {label}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  key: { alignItems: 'center', justifyContent: 'center', userSelect: 'none' },
  tall: { flexGrow: 1, paddingHorizontal: 4 },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.5 },
  label: { fontSize: 18, fontWeight: '600' },
  long: { fontSize: 14 },
});
