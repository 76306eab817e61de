import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapRecord, RoadmapVoteResultTotals } from '../shared/records';
import { SolidBasePopup } from '../parts/SolidBasePopup';
import { choicesOf, CONFIG, percentText, type Choice, type ChoiceId } from './vote-chart';
import { resultOf, VOTE_RECORDS } from './vote-records';
import { VoteChart } from './VoteChart';

type Props = {
  visible: boolean;
  detail: RoadmapRecord;
  voteResultDetail?: RoadmapVoteResultTotals | null;
  onClose: () => void;
};

const FADED = '#8E94A3';

/** After the second shortfall, the result of the vote after the first one is available too. */
const RECORDS_AFTER_SECOND = [12, 10];

/** Result of a vote by choice and group of voters. Needs a `key` that changes with the status. */
export function VotingRecordPopup({ visible, detail, voteResultDetail, onClose }: Props) {
  const { width } = useWindowDimensions();
  const [record, setRecord] = useState(detail.status);
  const [chosen, choose] = useState<ChoiceId>('approve');
  const choices = choicesOf(resultOf(voteResultDetail, record));
  return (
    <SolidBasePopup visible={visible} onClose={onClose} title={VOTE_RECORDS[record]?.title}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <RadialGradientCanvas containerStyle={styles.card}>
          <ThemeAppText bold fontSize={16}>
            投票结果
          </ThemeAppText>
          {choices.some(({ percent }) => percent > 0) ? (
            <View style={{ height: Math.min(CONFIG.size, width - 64) }}>
              <VoteChart choices={choices} />
            </View>
          ) : (
            <View style={styles.nothing}>
              <ThemeAppText tone="secondary">暂无投票数据</ThemeAppText>
            </View>
          )}
          <FilterTabs {...{ choices, chosen }} onChoose={choose} />
          <HolderList choice={choices.find(({ id }) => id === chosen)} />
        </RadialGradientCanvas>
        {detail.status === 12 && (
          <View style={styles.records}>
            {RECORDS_AFTER_SECOND.map(status => (
              <RecordTypeTabItem
                key={status}
                label={VOTE_RECORDS[status]?.title}
                selected={status === record}
                onPress={() => {
                  setRecord(status);
                  choose('approve');
                }}
              />
            ))}
          </View>
        )}
      </ScrollView>
    </SolidBasePopup>
  );
}

type FilterProps = {
  choices: readonly Choice[];
  chosen: ChoiceId;
  onChoose: (id: ChoiceId) => void;
};

function FilterTabs({ choices, chosen, onChoose }: FilterProps) {
  return (
    <View style={styles.filter} role="tablist">
      {choices.map(({ id, label, color }) => {
        const selected = id === chosen;
        return (
          <Touchable
            key={id}
            accessibilityRole="tab"
            aria-selected={selected}
            touchMargin={6}
            onPress={() => onChoose(id)}
            style={[styles.pill, { backgroundColor: selected ? color : `${color}20` }]}
          >
            <ThemeAppText fontSize={12} color={selected ? '#FFFFFF' : FADED}>
              {label}
            </ThemeAppText>
          </Touchable>
        );
      })}
    </View>
  );
}

function HolderList({ choice }: { choice: Choice | undefined }) {
  return (
    <View style={styles.holders}>
      {choice?.holders.map(({ type, label, color, percent }) => (
        <View key={type} style={styles.holder}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <ThemeAppText lineHeight={20} style={styles.grows}>
            {label}
          </ThemeAppText>
          <ThemeAppText bold lineHeight={20}>
            {percentText(percent)}
          </ThemeAppText>
        </View>
      ))}
    </View>
  );
}

type TabProps = { label?: string; selected: boolean; onPress: () => void };

function RecordTypeTabItem({ label, selected, onPress }: TabProps) {
  const { text } = useTheme();
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={selected}
      onPress={onPress}
      style={[styles.record, selected && styles.selectedRecord]}
    >
      <ThemeAppText
        fontSize={12}
        lineHeight={16}
        bold={selected}
        color={selected ? text.textColorQuaternary : FADED}
        style={styles.centred}
      >
        {label}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  card: { gap: 12 },
  nothing: { height: 180, alignItems: 'center', justifyContent: 'center' },
  filter: { flexDirection: 'row', gap: 8 },
  pill: { flex: 1, alignItems: 'center', paddingVertical: 8, borderRadius: 16 },
  holders: { gap: 12, paddingTop: 4 },
  holder: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  grows: { flex: 1 },
  records: { flexDirection: 'row', gap: 8 },
  record: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 12,
  },
  selectedRecord: { backgroundColor: '#2A3145' },
  centred: { textAlign: 'center' },
});
