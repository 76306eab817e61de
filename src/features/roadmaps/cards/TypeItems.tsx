import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hexToRgba } from '@/core/formats/colours';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ChipBar } from '@/ui/tabs/ChipBar';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { ROAD_MAP_STATUS_TEXT_MAP, type RoadmapStatus } from '../shared/model';
import { VIEWS } from './views';

/** 0 stands for all statuses. */
const ROAD_MAP_STATUS_FILTERS = [0, 3, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17].map(key => ({
  value: key,
  label: ROAD_MAP_STATUS_TEXT_MAP[key] ?? '全部',
}));

type Props = {
  /** Selected status. If omitted, the component keeps the selection itself. */
  activeKey?: RoadmapStatus;
  /** Also called for taps on the selected chip. */
  onChange: (key: RoadmapStatus) => void;
  /** View that the button at the end opens. */
  viewMode: keyof typeof VIEWS;
  onChangeViewMode: () => void;
};

/** Status filter above the roadmaps, with a button that opens the other view. */
export function TypeItems({ activeKey, onChange, viewMode, onChangeViewMode }: Props) {
  const { bg } = useTheme();
  const [own, setOwn] = useState<RoadmapStatus>(0);
  const { label, xml } = VIEWS[viewMode];
  return (
    <View style={styles.row}>
      <View style={styles.chips}>
        <ChipBar
          quiet
          repeats
          items={ROAD_MAP_STATUS_FILTERS}
          value={activeKey ?? own}
          onChange={key => {
            setOwn(key);
            onChange(key);
          }}
          contentStyle={styles.content}
        />
        <LinearGradient
          pointerEvents="none"
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          colors={[hexToRgba(bg.bgColorPrimary, 0), bg.bgColorPrimary]}
          style={styles.fade}
        />
      </View>
      <Touchable accessibilityLabel={label} touchMargin={8} onPress={onChangeViewMode}>
        <LinearGradient
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          colors={[COLORS.box, hexToRgba(COLORS.box, 0)]}
          style={styles.switch}
        >
          <SvgIcon xml={xml} width={16} height={14} />
        </LinearGradient>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  chips: { flex: 1 },
  content: { paddingRight: 30 },
  fade: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 40 },
  switch: {
    height: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
