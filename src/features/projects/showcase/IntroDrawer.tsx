import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useBackButton } from '@/core/navigation/back-button';
import { HtmlText } from '@/media/texts/HtmlText';
import { Button } from '@/ui/buttons/Button';
import { PageSlider } from '@/ui/page/PageSlider';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { useTheme } from '@/ui/theme/theme';

/** Minimum distance of a swipe. */
const SWIPE_DISTANCE = 60;

type Props = {
  open: boolean;
  onChange: (open: boolean) => void;
  /** HTML. */
  intro: string | undefined;
  /** Page that slides aside when the drawer opens. */
  children: ReactNode;
};

/** Drawer with the full introduction of a project, at the right of the page. Swipes open and close it. */
export function IntroDrawer({ open, onChange, intro, children }: Props) {
  const { bg } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const close = () => onChange(false);

  useBackButton(open, close);

  const swipe = Gesture.Pan()
    .activeOffsetX([-25, 25])
    .failOffsetY([-15, 15])
    .onEnd(({ translationX }) => {
      if (Math.abs(translationX) > SWIPE_DISTANCE) scheduleOnRN(onChange, translationX < 0);
    });

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View style={styles.fill}>
        <PageSlider currentIndex={open ? 1 : 0}>
          {children}
          <View style={[styles.fill, { backgroundColor: bg.bgColorPrimary }]}>
            <TopNavBar
              showTopNavBar
              title="项目详情介绍"
              backgroundColor="transparent"
              onGoBack={close}
            />
            <ScrollView style={styles.fill} contentContainerStyle={styles.text}>
              {intro ? <HtmlText html={intro} /> : null}
            </ScrollView>
            <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
              <Button fill rounded size="large" onPress={close}>
                继续探索
              </Button>
            </View>
          </View>
        </PageSlider>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  text: { padding: 16 },
  footer: { paddingTop: 12, paddingHorizontal: 24 },
});
