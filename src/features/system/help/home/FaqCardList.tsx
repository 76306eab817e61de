import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import type { HelpBigTag } from '../../api';
import { HelpCard } from '../HelpCard';
import { visibleSection } from '../visible-section';

export type FaqCardListHandle = { scrollToCategory: (id: number) => void };

type Props = {
  ref?: Ref<FaqCardListHandle>;
  categories: readonly HelpBigTag[];
  activeCategoryId: number | undefined;
  onActiveCategoryChange: (id: number) => void;
};

/** Maximum duration of a scroll started by a tab. */
const LOCK_MS = 700;

/**
 * Keeps the selected category active while the list scrolls to its card, even if the card cannot reach the
 * top. Touching the list releases the lock.
 */
const createLock = () => {
  let held: number | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const release = () => {
    clearTimeout(timer);
    const released = held;
    held = undefined;
    return released;
  };
  return {
    isHeld: () => held !== undefined,
    hold(id: number) {
      release();
      held = id;
      timer = setTimeout(release, LOCK_MS);
    },
    release,
  };
};

/** Cards of all categories. Scrolling updates the active category. */
export function FaqCardList(props: Props) {
  const { ref, categories, activeCategoryId, onActiveCategoryChange } = props;
  const list = useRef<ScrollView>(null);
  const tops = useRef(new Map<number, number>());
  const [viewport, setViewport] = useState(0);
  const [lock] = useState(createLock);

  useEffect(() => () => void lock.release(), [lock]);
  useImperativeHandle(ref, () => ({
    scrollToCategory: id => {
      lock.hold(id);
      const top = tops.current.get(id);
      if (top !== undefined) list.current?.scrollTo({ y: Math.max(0, top - 8) });
    },
  }));

  const setActive = (id: number | undefined) => {
    if (id !== undefined && id !== activeCategoryId) onActiveCategoryChange(id);
  };

  return (
    <ScrollView
      ref={list}
      nestedScrollEnabled
      alwaysBounceVertical
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={10}
      onLayout={({ nativeEvent }) => setViewport(nativeEvent.layout.height)}
      onScroll={({ nativeEvent }) => {
        if (lock.isHeld()) return;
        const scrolled = {
          offset: nativeEvent.contentOffset.y,
          viewport: nativeEvent.layoutMeasurement.height,
          content: nativeEvent.contentSize.height,
        };
        const ids = categories.map(({ id }) => id);
        setActive(visibleSection(ids, tops.current, scrolled, { threshold: 32, end: 12 }));
      }}
      onTouchStart={() => void lock.release()}
      onMomentumScrollEnd={() => setActive(lock.release())}
      style={styles.list}
      contentContainerStyle={[styles.cards, { paddingBottom: Math.max(96, viewport - 150) }]}
    >
      {categories.map(category => (
        <CategoryCard
          key={category.id}
          category={category}
          onLayout={({ nativeEvent }) => tops.current.set(category.id, nativeEvent.layout.y)}
        />
      ))}
    </ScrollView>
  );
}

type CardProps = { category: HelpBigTag; onLayout: (event: LayoutChangeEvent) => void };

function CategoryCard({ category, onLayout }: CardProps) {
  const { push } = useStack();
  const { id, name, frontUtilList, contentList } = category;
  return (
    <View onLayout={onLayout}>
      <HelpCard style={styles.card}>
        <Touchable
          onPress={() =>
            push('FaqCategoryDetail', { bigTagId: id, title: name, tools: frontUtilList ?? [] })
          }
          style={styles.header}
        >
          <ThemeAppText bold fontSize={16} lineHeight={24} style={styles.name}>
            {name}
          </ThemeAppText>
          <SvgIcon name="right-arrow" width={6} height={12} color="#AFAFAF" />
        </Touchable>
        {contentList?.map(question => (
          <Touchable
            key={question.id}
            onPress={() => push('FaqArticleDetail', { articleId: question.id })}
            style={styles.question}
          >
            <ThemeAppText tone="secondary" numberOfLines={1} lineHeight={20}>
              {question.title}
            </ThemeAppText>
          </Touchable>
        ))}
      </HelpCard>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: 4 },
  cards: { gap: 16, paddingTop: 16, paddingHorizontal: 16 },
  card: { gap: 4 },
  header: {
    minHeight: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginBottom: 4,
  },
  name: { flexShrink: 1 },
  question: { paddingVertical: 6 },
});
