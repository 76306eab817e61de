import { useId, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { withDelay, withSpring } from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, RadialGradient, Rect } from 'react-native-svg';
import { useTranslation } from '@/localisation/i18n';
import { gradientStops } from '@/ui/decorations/gradient';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { DialogFrame, type DialogMotion } from '@/ui/overlays/DialogFrame';
import { DonePicture } from '@/ui/pictures/DonePicture';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

const SIZE = { width: 335, height: 398 } as const;

const MOTION: DialogMotion = {
  from: 0.5,
  grow: () => withDelay(100, withSpring(1, { damping: 12, stiffness: 100, mass: 0.8 })),
  appear: { duration: 300 },
  to: 0.5,
  shrink: { duration: 200 },
  fade: { duration: 200 },
};

const BACKGROUNDS = {
  dark: { base: COLORS.box, fade: COLORS.primary, left: COLORS.primary, right: '#A47BFF' },
  light: { base: '#FFFFFF', fade: '#FDEC7C', left: COLORS.red, right: COLORS.red },
} as const;

type Props = {
  visible: boolean;
  onClose: () => void;
  background: keyof typeof BACKGROUNDS;
  title: string;
  color: string;
  /** Texts and the button. */
  children: ReactNode;
};

/** Layout of the dialogs at the end of a deletion. */
export function OutcomeModal({ visible, onClose, background, title, color, children }: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  return (
    <DialogFrame
      visible={visible}
      motion={MOTION}
      layer="sheet"
      dimming="rgba(0, 0, 0, 0.6)"
      onBack={onClose}
      role="dialog"
      label={title}
      style={[styles.card, { width: Math.min(SIZE.width, width - 32) }]}
    >
      <Background name={background} />
      <SvgIcon
        name="close"
        size={12}
        color={COLORS.textSecondary}
        label={t('actions.close')}
        containerStyle={styles.close}
        onPress={onClose}
      />
      <ThemeAppText bold fontSize={20} lineHeight={28} color={color} style={styles.title}>
        {title}
      </ThemeAppText>
      <View>
        <DonePicture />
      </View>
      <View style={styles.content}>{children}</View>
    </DialogFrame>
  );
}

function Background({ name }: { name: keyof typeof BACKGROUNDS }) {
  const id = useId();
  const { base, fade, left, right } = BACKGROUNDS[name];
  const corner = (colour: string) => gradientStops([`${colour}80`, `${colour}26`, `${colour}00`]);
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
      <Defs>
        <LinearGradient id={`${id}fade`} x1="0" y1="0" x2="0.25" y2="0.6">
          {gradientStops([`${fade}59`, `${fade}00`])}
        </LinearGradient>
        <RadialGradient id={`${id}left`} cx="0%" cy="0%" r="55%">
          {corner(left)}
        </RadialGradient>
        <RadialGradient id={`${id}right`} cx="100%" cy="0%" r="70%">
          {corner(right)}
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={base} />
      <Rect width="100%" height="100%" fill={`url(#${id}fade)`} />
      {name === 'light' && <Rect width="100%" height="100%" fill={`url(#${id}left)`} />}
      <Rect width="100%" height="100%" fill={`url(#${id}right)`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: SIZE.height,
    alignItems: 'center',
    gap: 12,
    paddingTop: 36,
    paddingBottom: 24,
    paddingHorizontal: 24,
    borderRadius: 24,
    overflow: 'hidden',
  },
  close: { position: 'absolute', top: 18, right: 18 },
  title: { textAlign: 'center', paddingHorizontal: 8 },
  content: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between', gap: 16 },
});
