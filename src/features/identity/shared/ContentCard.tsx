import { useEffect, type ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import type { UserRecord } from '@/core/api/user';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { AuthInvitation } from './AuthInvitation';
import { CardBackground, CornerPicture } from './card-pictures';

const KINDS = {
  dataAssets: { title: 'home.card.dataAssets', background: 'violet', height: 210 },
  topic: { title: 'home.card.topic', background: 'blue', height: 182 },
  auth: { title: 'home.card.auth', background: 'violet', height: 210 },
} as const;

/** Below this window width, the corner picture shrinks to make room for the title. */
const NARROW_WIDTH = 360;

const BOB = { duration: 1000, easing: Easing.inOut(Easing.ease) };

type Props = {
  /** "auth" shows the invitation to verify the identity. */
  iconType?: keyof typeof KINDS;
  children?: ReactNode;
  /** Turns the title into a button with an eye icon. */
  onPress?: () => void;
  isShowAmount?: boolean;
  isCertified?: UserRecord['isCertified'];
  containerStyle?: StyleProp<ViewStyle>;
};

/** Large card at the top of a tab, with a floating picture in its corner. */
export function ContentCard({ iconType = 'dataAssets', children, onPress, ...props }: Props) {
  const { t } = useTranslation('tabbar');
  const { text } = useTheme();
  const { title, background, height } = KINDS[iconType];
  const { width } = useWindowDimensions();
  const lift = useSharedValue(0);
  useEffect(() => {
    lift.set(withRepeat(withTiming(-8, BOB), -1, true));
  }, [lift]);
  const bobbing = useAnimatedStyle(() => ({ transform: [{ translateY: lift.get() }] }));

  const heading = (
    <ThemeAppText fontSize={20} bold>
      {t(title)}
    </ThemeAppText>
  );
  return (
    // the English invitation needs more lines on small phones
    <View
      style={[
        styles.box,
        iconType === 'auth' ? { minHeight: height } : { height },
        props.containerStyle,
      ]}
    >
      <View style={styles.card}>
        <CardBackground name={background} />
        {onPress ? (
          <Touchable onPress={onPress} style={styles.title} aria-expanded={props.isShowAmount}>
            {heading}
            <SvgIcon
              name={props.isShowAmount ? 'view' : 'hide'}
              width={16}
              color={text.textColorPrimary}
            />
          </Touchable>
        ) : (
          <View style={styles.title}>{heading}</View>
        )}
        {children}
        {iconType === 'auth' && <AuthInvitation isPending={props.isCertified === 2} />}
      </View>
      <Animated.View style={[styles.corner, bobbing]}>
        <View style={width < NARROW_WIDTH && styles.small}>
          <CornerPicture name={iconType} />
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', marginBottom: 16 },
  card: { flexGrow: 1, padding: 16, borderRadius: 16, overflow: 'hidden' },
  title: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 16,
  },
  corner: { position: 'absolute', top: -10, right: 16, pointerEvents: 'none' },
  small: { transform: [{ scale: 0.6 }], transformOrigin: 'top right' },
});
