import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useOpenCount } from '@/core/hooks/use-open-count';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapRecord, RoadmapRecruitmentFailDetail, VoteQuestion } from '../shared/records';
import { ActionButton } from '../parts/ActionBar';
import { SolidBasePopup } from '../parts/SolidBasePopup';
import { statusLook } from '../shared/model';
import { isComplete, shortfallVote, unansweredOf, type Answers } from './ballot';
import type { CastVote } from './use-voting';

type ContentProps = {
  detail: RoadmapRecord;
  voteData: RoadmapRecruitmentFailDetail;
  onVote: CastVote;
};

type Props = ContentProps & { visible: boolean; onClose: () => void };

/** Sheet for the vote after a shortfall, in which every question has to be answered. */
export function VotingActionPopup({ visible, onClose, ...content }: Props) {
  const openCount = useOpenCount(visible);
  return (
    <SolidBasePopup
      visible={visible}
      onClose={onClose}
      title={content.voteData.voteTitle}
      containerStyle={styles.sheet}
    >
      <Content key={openCount} {...content} />
    </SolidBasePopup>
  );
}

const UNANSWERED = '#6E768A';

function Content({ detail, voteData, onVote }: ContentProps) {
  const { text } = useTheme();
  const { ToastFail } = useToast();
  const [answers, setAnswers] = useState<Answers>({});
  const { color } = statusLook(detail.status);
  const questions = voteData.voteQuestions ?? [];
  const complete = isComplete(questions, answers);

  const submit = () => {
    if (!complete) return ToastFail('请回答所有投票内容');
    const userId = useUserInfo.getState().user?.id;
    if (!userId) return undefined;
    return onVote({ vote: shortfallVote(detail, userId, answers), waiting: '提交投票...' });
  };

  return (
    <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <View style={styles.heading}>
        <ThemeAppText bold fontSize={20} lineHeight={28}>
          {voteData.voteContent}
        </ThemeAppText>
        <ThemeAppText lineHeight={20} tone="secondary">
          您的投票将影响项目后续执行路径
        </ThemeAppText>
      </View>
      <RadialGradientCanvas
        colors={[`${color}20`, `${color}00`]}
        positions={[0, 0.44]}
        containerStyle={styles.facts}
      >
        <Fact icon="time">{`投票截止：${detail.voteEndTime ?? '-'}`}</Fact>
        <Fact icon="detail">{voteData.voteRuleDesc}</Fact>
      </RadialGradientCanvas>
      <ThemeAppText bold fontSize={16}>
        请选择您的投票
      </ThemeAppText>
      {questions.map((question, place) => (
        <Question
          key={place}
          question={question}
          number={place + 1}
          selectedValue={answers[place]}
          onSelect={value => setAnswers(old => ({ ...old, [place]: value }))}
        />
      ))}
      <View style={styles.progress}>
        {questions.map((_, place) => (
          <View
            key={place}
            style={[
              styles.dot,
              { backgroundColor: answers[place] === undefined ? UNANSWERED : '#42B271' },
            ]}
          />
        ))}
        <ThemeAppText fontSize={12} tone="secondary">
          {complete ? '已完成所有议题' : `还有${unansweredOf(questions, answers)}题未回答`}
        </ThemeAppText>
      </View>
      <View style={styles.row}>
        <ActionButton
          color={complete ? color : 'rgba(255, 255, 255, 0.05)'}
          textColor={complete ? text.textColorQuaternary : UNANSWERED}
          onPress={submit}
        >
          提交投票
        </ActionButton>
      </View>
      <ThemeAppText fontSize={12} tone="secondary" style={styles.centred}>
        提交后不可修改
      </ThemeAppText>
    </ScrollView>
  );
}

function Fact({ icon, children }: { icon: IconName; children?: string | null }) {
  const { text } = useTheme();
  return (
    <View style={styles.fact}>
      <SvgIcon name={icon} size={16} color={text.textColorSecondary} />
      <ThemeAppText lineHeight={18} fontSize={12} tone="secondary" style={styles.grows}>
        {children}
      </ThemeAppText>
    </View>
  );
}

type Value = Answers[number];

type QuestionProps = {
  question: VoteQuestion;
  number: number;
  selectedValue: Value | undefined;
  onSelect: (value: Value) => void;
};

function Question({ question, number, selectedValue, onSelect }: QuestionProps) {
  return (
    <View role="radiogroup" style={styles.question}>
      <ThemeAppText
        lineHeight={20}
      >{`议题${number}：${question.questionContent ?? ''}`}</ThemeAppText>
      <View style={styles.options}>
        {question.selectOptions?.map(({ label, value }) => (
          <VoteOptionItem key={value} {...{ label, value, selectedValue, onSelect }} />
        ))}
      </View>
    </View>
  );
}

type OptionProps = Omit<QuestionProps, 'question' | 'number'> & { label: string; value: Value };

function VoteOptionItem({ label, value, selectedValue, onSelect }: OptionProps) {
  const { bg, text } = useTheme();
  const selected = value === selectedValue;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={() => onSelect(value)}
      style={[styles.option, { backgroundColor: selected ? '#3E2426' : bg.bgColorSecondary }]}
    >
      <View style={[styles.radio, selected && styles.selected]}>
        {selected && <SvgIcon name="selected" width={9} height={7} color="#FFFFFF" />}
      </View>
      <ThemeAppText
        bold
        lineHeight={18}
        color={selected ? text.textColorQuaternary : undefined}
        style={styles.label}
      >
        {label}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  content: { gap: 16, paddingHorizontal: 16, paddingBottom: 8 },
  heading: { gap: 6 },
  facts: { gap: 10 },
  fact: { flexDirection: 'row', gap: 8 },
  grows: { flex: 1 },
  question: { gap: 10 },
  options: { flexDirection: 'row', gap: 8 },
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    padding: 12,
    borderRadius: 12,
  },
  radio: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: UNANSWERED,
  },
  selected: { borderColor: '#FD5749', backgroundColor: '#FD5749' },
  label: { flexShrink: 1 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  row: { flexDirection: 'row' },
  centred: { textAlign: 'center' },
});
