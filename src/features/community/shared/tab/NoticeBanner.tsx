import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { OfficialNotice } from '../../api';
import { IconDisc } from '../IconDisc';

const ROW_HEIGHT = 24;
const INTERVAL_MS = 6000;

/** Shows official notices one at a time, and moves on to the next one by itself. */
export function NoticeBanner({ notices }: { notices: readonly OfficialNotice[] }) {
  const { bg } = useTheme();
  const autoScroll = useAutoScroll(notices.length);
  if (!notices.length) return null;
  return (
    <View style={[styles.bar, { backgroundColor: bg.bgColorSecondary }]}>
      <IconDisc name="notice" />
      <ScrollView
        {...autoScroll}
        style={styles.window}
        scrollEnabled={notices.length > 1}
        nestedScrollEnabled
        pagingEnabled
        snapToInterval={ROW_HEIGHT}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
      >
        {notices.map((notice, place) => (
          <NoticeRow key={notice.id ?? place} notice={notice} />
        ))}
      </ScrollView>
    </View>
  );
}

/** Scrolls on at an interval, while the screen is focused and the user isn't touching the notices. */
const useAutoScroll = (count: number) => {
  const scroller = useRef<ScrollView>(null);
  const place = useRef(0);
  const [touched, setTouched] = useState(false);
  const [dragged, setDragged] = useState(false);
  const held = touched || dragged;
  const focused = useScreenFocus();
  useEffect(() => {
    if (count < 2 || held || !focused) return undefined;
    const timer = setInterval(() => {
      const next = (place.current + 1) % count;
      scroller.current?.scrollTo({ y: next * ROW_HEIGHT, animated: true });
    }, INTERVAL_MS);
    return () => clearInterval(timer);
  }, [count, held, focused]);

  return {
    ref: scroller,
    onScroll: ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) => {
      place.current = Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT);
    },
    // phones cancel the touch when scrolling begins, browsers don't report drags
    onTouchStart: () => setTouched(true),
    onTouchEnd: () => setTouched(false),
    onTouchCancel: () => setTouched(false),
    onScrollBeginDrag: () => setDragged(true),
    onScrollEndDrag: () => setDragged(false),
  };
};

function NoticeRow({ notice: { id, title } }: { notice: OfficialNotice }) {
  const { bg } = useTheme();
  const { push } = useStack();
  return (
    <View style={styles.row}>
      <ThemeAppText numberOfLines={1} fontSize={12} lineHeight={18} style={styles.title}>
        {title || '社区公告社区公告社区公告社区公告社区公告社区公告'}
      </ThemeAppText>
      <Touchable
        touchMargin={4}
        onPress={() => {
          if (id) push('CommunityDetail', { articleId: id });
        }}
        style={[styles.details, { backgroundColor: bg.bgColorTertiary }]}
      >
        <ThemeAppText fontSize={11} lineHeight={16}>
          详情
        </ThemeAppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 20,
    padding: 8,
    borderRadius: 20,
  },
  window: { flex: 1, height: ROW_HEIGHT },
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  details: { height: 20, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 10 },
});
