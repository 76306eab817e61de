import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { HtmlText } from '@/media/texts/HtmlText';
import { COLORS } from '@/ui/theme/tokens';
import type { Flash } from './use-sections';

type Section = { id: string; html: string };

type Props = {
  introductionHtml: string;
  sections: readonly Section[];
  flash: Flash;
  onAnchorLayout: (id: string, top: number) => void;
};

const TEXT = { color: COLORS.text, fontSize: 14, lineHeight: 24 };

const TAGS = {
  p: { marginTop: 8, marginBottom: 0 },
  h5: {
    marginTop: 14,
    marginBottom: 0,
    paddingLeft: 8,
    borderLeftWidth: 3,
    borderLeftColor: COLORS.secondary,
    color: COLORS.secondary,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: 'normal',
  },
} as const;

/** Article text, split into its sections. */
export function FaqRichTextContent(props: Props) {
  const { introductionHtml, sections, flash, onAnchorLayout } = props;
  return (
    <View>
      {introductionHtml.trim() !== '' && (
        <HtmlText html={introductionHtml} style={TEXT} tagsStyles={TAGS} />
      )}
      {sections.map(({ id, html }, place) => (
        <RichTextSectionBlock
          key={`${place}/${id}`}
          id={id}
          html={html}
          flashKey={flash.id === id ? flash.key : 0}
          onTop={top => onAnchorLayout(id, top)}
        />
      ))}
    </View>
  );
}

type BlockProps = Section & { flashKey: number; onTop: (top: number) => void };

/** Section of the article. Flashes when it is selected in the table of contents. */
function RichTextSectionBlock({ id, html, flashKey, onTop }: BlockProps) {
  const light = useSharedValue(0);
  useEffect(() => {
    if (flashKey === 0) return;
    light.set(withSequence(withTiming(1, { duration: 180 }), withTiming(0, { duration: 750 })));
  }, [flashKey, light]);
  const style = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      light.get(),
      [0, 1],
      ['rgba(136, 91, 255, 0)', 'rgba(136, 91, 255, 0.32)'],
    ),
  }));
  return (
    <Animated.View
      nativeID={id}
      onLayout={({ nativeEvent }) => onTop(nativeEvent.layout.y)}
      style={[styles.section, style]}
    >
      <HtmlText html={html} style={TEXT} tagsStyles={TAGS} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: -6, paddingHorizontal: 6, paddingBottom: 4, borderRadius: 8 },
});
