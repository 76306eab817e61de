import { LinearGradient } from 'expo-linear-gradient';
import { useLayoutEffect, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { hexToRgba } from '@/core/formats/colours';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useOpenCount } from '@/core/hooks/use-open-count';
import { useTranslation } from '@/localisation/i18n';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { ThemeAppText } from '@/ui/theme/components';
import { ActionButton, DISABLED_COLOR } from '../parts/ActionBar';
import { SolidBasePopup } from '../parts/SolidBasePopup';
import { PARTICIPATION_NOTICE_BLOCKS, PARTICIPATION_NOTICE_BLOCKS_EN } from './notice';

type ContentProps = { color?: string; submitting?: boolean; onConfirm: () => void };

type Props = ContentProps & { visible: boolean; onClose: () => void };

/** Notice that users must read and accept before their first investment. */
export function ParticipationNoticePopup({ visible, onClose, ...content }: Props) {
  const { t } = useTranslation('project');
  const { height } = useWindowDimensions();
  const openCount = useOpenCount(visible);
  return (
    <SolidBasePopup
      visible={visible}
      onClose={onClose}
      closeOnClickModal={false}
      title={t('projectInfo.investment.noticeTitle')}
      containerStyle={{ height: Math.round(height * 0.86) }}
    >
      <Notice key={openCount} {...content} />
    </SolidBasePopup>
  );
}

const MIN_READING_SECONDS = 10;
/** The text counts as read when it is scrolled this close to its end. */
const END_TOLERANCE = 24;
const ORANGE = '#FFA666';
const TEXT_BACKGROUND = '#1D212F';

const STYLES = {
  docTitle: { bold: true, fontSize: 18, lineHeight: 26 },
  section: { bold: true, fontSize: 14, lineHeight: 22 },
  body: { fontSize: 12, lineHeight: 20, tone: 'secondary' },
} as const;

function Notice({ color = '#885BFF', submitting = false, onConfirm }: ContentProps) {
  const { t, language } = useTranslation('project');
  const { height } = useWindowDimensions();
  const { countdown, setCountdown } = useCountdown();
  const [agreed, setAgreed] = useState(false);
  const [isRead, setRead] = useState(false);
  const heights = useRef({ visible: 0, content: 0 });

  // set before the first paint, so that the button never shows another label
  useLayoutEffect(() => setCountdown(MIN_READING_SECONDS), [setCountdown]);

  const checkEnd = (offset: number) => {
    const { visible, content } = heights.current;
    if (visible > 0 && content > 0 && visible + offset >= content - END_TOLERANCE) setRead(true);
  };
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentSize, contentOffset } = nativeEvent;
    heights.current = { visible: layoutMeasurement.height, content: contentSize.height };
    checkEnd(contentOffset.y);
  };

  const enabled = isRead && agreed && countdown === 0 && !submitting;
  const agreement = t('projectInfo.investment.noticeAgreement');
  const blocks = language === 'zh' ? PARTICIPATION_NOTICE_BLOCKS : PARTICIPATION_NOTICE_BLOCKS_EN;
  return (
    <View style={styles.content}>
      <View style={[styles.text, { minHeight: Math.round(height * 0.42) }]}>
        <ScrollView
          contentContainerStyle={styles.blocks}
          scrollEventThrottle={16}
          onScroll={handleScroll}
          onScrollEndDrag={handleScroll}
          onMomentumScrollEnd={handleScroll}
          onContentSizeChange={(_, height) => {
            heights.current.content = height;
            checkEnd(0);
          }}
          onLayout={({ nativeEvent }) => {
            heights.current.visible = nativeEvent.layout.height;
            checkEnd(0);
          }}
        >
          {blocks.map(({ type, text }, place) => (
            <ThemeAppText
              key={place}
              {...STYLES[type]}
              style={[
                type === 'section' && styles.section,
                type === 'docTitle' && place > 0 && styles.document,
              ]}
            >
              {text}
            </ThemeAppText>
          ))}
        </ScrollView>
        {!isRead && (
          <LinearGradient
            colors={[hexToRgba(TEXT_BACKGROUND, 0), TEXT_BACKGROUND]}
            style={styles.fade}
          />
        )}
      </View>
      <CheckLine
        square
        checked={agreed}
        onCheck={setAgreed}
        label={agreement}
        lineHeight={18}
        color={ORANGE}
      >
        <ThemeAppText fontSize={12} lineHeight={18} color={ORANGE} style={styles.shrinks}>
          {agreement}
        </ThemeAppText>
      </CheckLine>
      <View style={styles.row}>
        <ActionButton
          color={enabled ? color : DISABLED_COLOR}
          disabled={!enabled}
          onPress={onConfirm}
        >
          {countdown > 0
            ? t('projectInfo.investment.confirmParticipationCountdown', { seconds: countdown })
            : t('projectInfo.investment.confirmInvestment')}
        </ActionButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, gap: 12, paddingHorizontal: 16 },
  text: { flex: 1, borderRadius: 12, backgroundColor: TEXT_BACKGROUND },
  /** Shows that the text continues, as it must be read to its end. */
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 48,
    borderRadius: 12,
    pointerEvents: 'none',
  },
  blocks: { gap: 6, padding: 16 },
  section: { marginTop: 6 },
  document: { marginTop: 24 },
  shrinks: { flexShrink: 1 },
  row: { flexDirection: 'row' },
});
