import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { MeasuredText } from '@/device/MeasuredText';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { Arrow } from '@/ui/decorations/Arrow';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { useSize } from '@/ui/use-size';

type Props = {
  text: string;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  arrowColor?: string;
};

const STYLE = { fontSize: 12, lineHeight: 18 } as const;

/** Space for the arrow on the right. */
const ARROW_SPACE = 28;

const EXPAND_MS = 240;

const ROTATING = {
  transform: [{ rotate: '0deg' }],
  transitionProperty: 'transform',
  transitionDuration: EXPAND_MS,
} as const;
const ROTATED = { transform: [{ rotate: '180deg' }] } as const;

/** Text that is cut after some lines, with an arrow to expand it. */
export function ExpandableText(props: Props) {
  // a new text starts collapsed
  return <Text key={`${props.numberOfLines}/${props.text}`} {...props} />;
}

function Text(props: Props) {
  const { text, numberOfLines = 2, textStyle, containerStyle, arrowColor } = props;
  const { t } = useTranslation();
  const [expanded, setExpanded] = useState(false);
  const [lines, setLines] = useState(0);
  const [{ width }, measure] = useSize();
  const isLong = lines > numberOfLines;
  const style = StyleSheet.flatten([STYLE, textStyle]);
  return (
    <Animated.View
      layout={LinearTransition.duration(EXPAND_MS)}
      onLayout={measure}
      style={[isLong && styles.long, containerStyle]}
    >
      {width > 0 && text !== '' && (
        <MeasuredText
          text={text}
          width={width - ARROW_SPACE}
          style={style}
          onMeasured={({ lineCount }) => setLines(lineCount)}
        />
      )}
      <ThemeAppText
        tone="secondary"
        numberOfLines={expanded ? undefined : numberOfLines}
        style={style}
      >
        {text}
      </ThemeAppText>
      {isLong && (
        <Touchable
          accessibilityLabel={t(expanded ? 'common:actions.collapse' : 'common:actions.expand')}
          aria-expanded={expanded}
          touchMargin={10}
          onPress={() => setExpanded(!expanded)}
          style={styles.arrow}
        >
          <Animated.View style={[ROTATING, expanded && ROTATED]}>
            <Arrow direction="down" size={20} color={arrowColor ?? COLORS.textSecondary} />
          </Animated.View>
        </Touchable>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  long: { paddingRight: ARROW_SPACE },
  arrow: {
    position: 'absolute',
    right: 8,
    bottom: -2,
    width: 24,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
