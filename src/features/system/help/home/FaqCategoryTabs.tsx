import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { HelpBigTag } from '../../api';

type Props = {
  categories: readonly HelpBigTag[];
  activeCategoryId: number | undefined;
  onSelect: (id: number) => void;
};

const INSET = 16;

/** Background colour behind the tabs, for the fade at the right edge. */
const GROUND = '#2A244E';

/** Delay before scrolling to the active tab, as several changes may follow each other. */
const SCROLL_DELAY_MS = 50;

const UNFOLD = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: -8 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: 240,
} as const;

/** Category tabs in one scrollable line, or all of them when expanded. */
export function FaqCategoryTabs({ categories, activeCategoryId, onSelect }: Props) {
  const { t } = useTranslation();
  const [expanded, setExpanded] = useState(false);
  const strip = useRef<ScrollView>(null);
  const places = useRef(new Map<number, number>());

  useEffect(() => {
    if (expanded || activeCategoryId === undefined) return undefined;
    const timer = setTimeout(() => {
      const place = places.current.get(activeCategoryId);
      if (place !== undefined) strip.current?.scrollTo({ x: Math.max(0, place - INSET) });
    }, SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [activeCategoryId, expanded]);

  const tabs = categories.map(({ id, name }) => (
    <Tab
      key={id}
      name={name}
      active={id === activeCategoryId}
      wrapped={expanded}
      onPlace={x => !expanded && places.current.set(id, x)}
      onPress={() => {
        setExpanded(false);
        onSelect(id);
      }}
    />
  ));

  return (
    <Animated.View layout={LinearTransition.duration(240)} role="tablist">
      {expanded ? (
        <Animated.View style={[styles.wrapped, UNFOLD]}>{tabs}</Animated.View>
      ) : (
        <ScrollView
          ref={strip}
          horizontal
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.line}
        >
          {tabs}
        </ScrollView>
      )}
      {categories.length > 0 && (
        <View style={styles.more} pointerEvents="box-none">
          <LinearGradient
            colors={[`${GROUND}00`, GROUND]}
            locations={[0, 0.3]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={[StyleSheet.absoluteFill, expanded && styles.hidden]}
          />
          <SvgIcon
            name="right-arrow"
            width={10}
            height={18}
            color="#8C52FF"
            label={t(expanded ? 'common:actions.collapse' : 'common:actions.expand')}
            onPress={() => setExpanded(!expanded)}
            containerStyle={styles.toggle}
            style={{ transform: [{ rotate: expanded ? '-90deg' : '90deg' }] }}
          />
        </View>
      )}
    </Animated.View>
  );
}

type TabProps = {
  name: string;
  active: boolean;
  /** For the expanded view, where long names are cut at the page width. */
  wrapped: boolean;
  onPlace: (x: number) => void;
  onPress: () => void;
};

function Tab({ name, active, wrapped, onPlace, onPress }: TabProps) {
  const { primary } = useTheme();
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={active}
      onLayout={({ nativeEvent }) => onPlace(nativeEvent.layout.x)}
      onPress={onPress}
      style={[styles.tab, wrapped && styles.narrow]}
    >
      <ThemeAppText
        bold={active}
        numberOfLines={1}
        fontSize={15}
        lineHeight={22}
        tone={active ? undefined : 'secondary'}
      >
        {name}
      </ThemeAppText>
      <View style={[styles.mark, active && { backgroundColor: primary }]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginRight: 52 },
  line: { gap: 20, paddingLeft: INSET, paddingRight: 104 },
  wrapped: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 16,
    rowGap: 7,
    paddingLeft: INSET,
    paddingRight: 52,
  },
  tab: { alignItems: 'center', gap: 5, paddingBottom: 4 },
  narrow: { maxWidth: '100%' },
  mark: { width: 18, height: 3, borderRadius: 2 },
  more: {
    position: 'absolute',
    right: -1,
    bottom: 5,
    width: 77,
    height: 36,
    alignItems: 'flex-end',
    paddingRight: 1,
  },
  toggle: { width: 48, height: 36 },
  hidden: { opacity: 0 },
});
