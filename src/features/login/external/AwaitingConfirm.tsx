import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useCountdown } from '@/core/hooks/use-countdown';
import { Overlay } from '@/ui/overlays/Overlay';
import { useSheetMotion, type SheetMotion } from '@/ui/overlays/use-sheet-motion';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { AccountPicture } from './AccountPicture';
import { ThemeAppText } from '@/ui/theme/components';
import { ChoiceCard } from './ChoiceCard';
import { EXTERNAL_LOGINS, type ExternalLoginKind } from './kinds';

const CHOICES = {
  existing: { title: '我是老用户', description: '去老账号绑定' },
  new: { title: '我是新用户', description: '注册新账号' },
} as const;

export type AccountChoice = keyof typeof CHOICES;

const NAMES = Object.keys(CHOICES) as AccountChoice[];

/** Delay before the choices are enabled, to prevent a second account by mistake. */
const READING_TIME_S = 5;

const slide = { duration: 350, easing: Easing.out(Easing.exp) };

const motion: SheetMotion = {
  enter: ({ position }) => position.set(withTiming(1, slide)),
  leave: ({ position }, finished) => position.set(withTiming(0, slide, finished)),
};

type Props = {
  type: ExternalLoginKind;
  show: boolean;
  onClose: () => void;
  onConfirm: (choice: AccountChoice) => void;
};

/** Asks users of an external login without a bound account whether they already have one. */
export function AwaitingConfirm({ type, show, onClose, onConfirm }: Props) {
  const { height } = useWindowDimensions();
  const { countdown, setCountdown } = useCountdown();
  const [selected, setSelected] = useState<AccountChoice>();
  const sheet = useSheetMotion({ visible: show, motion });
  const slideStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - sheet.position.get()) * height }],
  }));

  useEffect(() => {
    if (show) setCountdown(READING_TIME_S);
  }, [show, setCountdown]);

  if (!sheet.shown) return null;
  return (
    <Overlay layer="sheet" leaving={!show} onBack={onClose}>
      <Animated.View style={[StyleSheet.absoluteFill, slideStyle]}>
        <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: '', onGoBack: onClose }}>
          <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
            <AccountPicture />
            <ThemeAppText
              accessibilityRole="header"
              bold
              fontSize={18}
              lineHeight={26}
              style={styles.title}
            >
              确认您是新用户，我们将为您创建一个新的平台账号
            </ThemeAppText>
            <ThemeAppText lineHeight={22} tone="secondary" style={styles.warning}>
              {`如您已有本平台账号，需要登录老账号再做${EXTERNAL_LOGINS[type].noun}绑定，否则可能引起财产损失`}
            </ThemeAppText>
            {NAMES.map(name => (
              <ChoiceCard
                key={name}
                {...CHOICES[name]}
                selected={selected === name}
                disabled={countdown > 0}
                onPress={() => {
                  setSelected(name);
                  onConfirm(name);
                }}
              />
            ))}
            <ThemeAppText lineHeight={20} tone="secondary">
              {countdown > 0 ? `(${countdown}S)` : ''}
            </ThemeAppText>
          </ScrollView>
        </SafeAreaViewPage>
      </Animated.View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 24, paddingHorizontal: 24, paddingBottom: 32 },
  // breaks the text into two lines of equal length
  title: { maxWidth: 240, marginTop: 32, textAlign: 'center' },
  warning: { marginTop: 12, marginBottom: 32, textAlign: 'center' },
});
