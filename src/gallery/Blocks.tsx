import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { WheelSheet } from '@/ui/overlays/WheelSheet';
import { HighlightedText } from '@/ui/search/HighlightedText';
import { SlidingSearchBar } from '@/ui/search/SlidingSearchBar';
import { ChipBar } from '@/ui/tabs/ChipBar';
import { ThemeAppText } from '@/ui/theme/components';
import { Carousel } from '@/ui/widgets/Carousel';

const YEARS = Array.from({ length: 8 }, (_, place) => 2019 + place);
const MONTHS = Array.from({ length: 12 }, (_, place) => place + 1);
const CHIPS = [
  '全部',
  '待确认',
  '上链中',
  '流转成功',
  '流转失败',
  '待二次确认',
  '已拒绝',
  '已驳回',
];
const COLOURS = ['#5B3FC4', '#3D6FC9', '#2F8F6B', '#B0567A'];

const lookOf = (away: number) => {
  'worklet';
  const far = Math.min(Math.abs(away), 2);
  return {
    left: 75,
    zIndex: 10 - Math.round(far * 2),
    opacity: 1 - far * 0.4,
    transform: [{ translateX: away * 90 }, { scale: 1 - far * 0.15 }],
  };
};

/** Wheels, carousel, chips and search. */
export function Blocks() {
  const [open, setOpen] = useState(false);
  const [month, setMonth] = useState([2026, 5]);
  const [chip, setChip] = useState('全部');
  const [keyword, setKeyword] = useState('沃岚');
  const [card, setCard] = useState(0);
  return (
    <View style={{ gap: 20 }}>
      <Button onPress={() => setOpen(true)}>{month.join('-')}</Button>
      <WheelSheet
        visible={open}
        title="选择月份"
        columns={[
          {
            items: YEARS.map(value => ({ value, label: `${value}年` })),
            value: month[0] ?? 0,
            label: '年',
          },
          {
            items: MONTHS.map(value => ({ value, label: `${value}月` })),
            value: month[1] ?? 0,
            label: '月',
          },
        ]}
        onClose={() => setOpen(false)}
        onConfirm={setMonth}
      />
      <Carousel
        loop
        items={COLOURS}
        keyOf={colour => colour}
        step={140}
        look={lookOf}
        index={card}
        onChange={setCard}
        style={{ height: 120 }}
        renderItem={(colour, place) => (
          <View style={{ width: 200, height: 120, borderRadius: 16, backgroundColor: colour }}>
            <ThemeAppText fontSize={20} style={{ margin: 16 }}>{`Card ${place + 1}`}</ThemeAppText>
          </View>
        )}
      />
      <ThemeAppText>{`Card ${card + 1} is on show`}</ThemeAppText>
      <ChipBar
        items={CHIPS.map(value => ({ value, label: value }))}
        value={chip}
        onChange={setChip}
        contentStyle={{ paddingHorizontal: 0 }}
      />
      <View style={{ height: 44, flexDirection: 'row', alignItems: 'center' }}>
        <SlidingSearchBar placeholder="搜索" onSearch={setKeyword} />
      </View>
      <HighlightedText keyword={keyword}>沃岚上海运营中心 · Varnel 沃岚</HighlightedText>
    </View>
  );
}
