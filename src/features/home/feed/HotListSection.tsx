import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RequestState } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Touchable } from '@/ui/buttons/Touchable';
import { RequestEmpty } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Carousel } from '@/ui/widgets/Carousel';
import { Empty } from '@/ui/widgets/Empty';
import { Outline } from './Outline';
import type { ProductListEntry } from './product-list';
import { stackLook } from './stack-look';

const CARD_WIDTH = 238;
const HEIGHT = 350;

type Props = {
  list: readonly ProductListEntry[];
  /** Request that loads the list. */
  request: RequestState<unknown>;
};

/** Popular products as a stack of cards to swipe through. */
export function HotListSection({ list, request }: Props) {
  const { t } = useTranslation('tabbar');
  const [index, setIndex] = useState(0);
  const [first, ...others] = list;
  if (request.loading && !request.data) {
    return (
      <View style={styles.stack}>
        <Outline style={{ width: CARD_WIDTH, height: HEIGHT - 8 }} />
      </View>
    );
  }
  if (request.error && !first) return <RequestEmpty request={request} style={styles.empty} />;
  if (!first) {
    return (
      <Empty
        type="prod"
        desc={t('home.projectSection.noData')}
        style={styles.empty}
        imageStyle={styles.picture}
      />
    );
  }
  if (!others.length) {
    return (
      <View style={styles.stack}>
        <HotListItem item={first} />
      </View>
    );
  }
  return (
    <Carousel
      key={list.length}
      items={list}
      keyOf={({ id }) => String(id)}
      step={CARD_WIDTH}
      loop
      before={1}
      slop={20}
      index={index}
      onChange={setIndex}
      look={stackLook}
      style={styles.stack}
      renderItem={item => <HotListItem item={item} />}
    />
  );
}

function HotListItem({ item }: { item: ProductListEntry }) {
  const { push } = useStack();
  const { bg } = useTheme();
  return (
    <Touchable
      activeOpacity={0.9}
      accessibilityLabel={item.name}
      onPress={() => push('ProjectDetail', { id: item.id })}
      style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}
    >
      <MinioFile uri={item.icon} width="100%" height={CARD_WIDTH} showShadow />
      <View style={styles.words}>
        <ThemeAppText fontSize={16} bold lineHeight={24} numberOfLines={1}>
          {item.name}
        </ThemeAppText>
        <ThemeAppText fontSize={12} tone="secondary" numberOfLines={2}>
          {item.projectIntro}
        </ThemeAppText>
        <ThemeAppText fontSize={12} bold numberOfLines={1}>
          项目代码：{item.assetCode}
        </ThemeAppText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  empty: { height: 328 },
  picture: { width: 120, height: 120, marginBottom: 32 },
  /** As wide as the page, so that swipes can start next to the front card. */
  stack: { alignItems: 'center', height: HEIGHT },
  /** Lower than the stack, which would cut off the corners of the tilted cards. */
  card: { width: CARD_WIDTH, height: HEIGHT - 8, borderRadius: 16, overflow: 'hidden' },
  words: {
    flex: 1,
    justifyContent: 'space-between',
    gap: 2,
    paddingHorizontal: 12,
    paddingVertical: 10,
  },
});
