import { useRef } from 'react';
import { StyleSheet, type ColorValue } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';
import type { Pad, PadKey } from './pads';

/** Longest time between a touch and the press event that the system derives from it. */
const GHOST_CLICK_MS = 400;

/**
 * Types on touch start, because the system reports only the first of two overlapping touches as a press.
 * Press events are for the mouse, the keyboard and screen readers.
 */
const useTyping = (type: () => void) => {
  const touched = useRef(false);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  return {
    onTouchStart: () => {
      // cancels the timer of the previous touch
      clearTimeout(end.current);
      touched.current = true;
      type();
    },
    onTouchEnd: () => {
      end.current = setTimeout(() => {
        touched.current = false;
      }, GHOST_CLICK_MS);
    },
    onPress: () => {
      if (!touched.current) type();
    },
  };
};

type KeyProps = { pad: Pad; name: PadKey; onKey: (key: PadKey) => void };

export function Key({ pad, name, onKey }: KeyProps) {
  const { t } = useTranslation();
  const { bg, text } = useTheme();
  const { fontSize, fontWeight, keyHeight: height, radius: borderRadius } = pad;
  const [width, iconHeight] = pad.deleteIcon;
  return (
    <Touchable
      accessibilityLabel={name === 'delete' ? t('actions.delete') : name}
      {...useTyping(() => onKey(name))}
      style={[
        styles.key,
        { height, borderRadius, backgroundColor: pad.keyColor ?? bg.bgColorSecondary },
      ]}
    >
      {name === 'delete' ? (
        <SvgIcon name="backspace" width={width} height={iconHeight} color="#FFFFFF" />
      ) : (
        <AppText
          style={{ fontSize, fontWeight, color: pad.keyColor ? '#FFFFFF' : text.textColorPrimary }}
        >
          {name}
        </AppText>
      )}
    </Touchable>
  );
}

export type Confirm = {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** Default: the theme's primary colour. */
  color?: ColorValue;
};

export function ConfirmKey({ pad, label, onPress, disabled, color }: Confirm & { pad: Pad }) {
  const { primary, bg } = useTheme();
  const resting = pad.keyColor ?? bg.bgColorSecondary;
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.key,
        styles.tall,
        { borderRadius: pad.radius, backgroundColor: disabled ? resting : (color ?? primary) },
        disabled && styles.disabled,
      ]}
    >
      <AppText
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.label, label.length > 6 && styles.long]}
      >
        {label}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  key: { alignItems: 'center', justifyContent: 'center', userSelect: 'none' },
  tall: { flexGrow: 1, paddingHorizontal: 4 },
  disabled: { opacity: 0.5 },
  label: { fontSize: 18, fontWeight: '600', color: '#FFFFFF' },
  long: { fontSize: 14 },
});
