import type { ViewStyle } from 'react-native';

/**
 * Styles for two buttons of equal width in a row. If a text needs more space, they are stacked.
 *
 * ```tsx
 * const HALVES = halves({ gap: 24 });
 * <View style={HALVES.row}>
 *   <Button containerStyle={HALVES.half}>…
 * ```
 */
export const halves = ({ gap }: { gap: number }) =>
  ({
    // each half pads its button by half the gap; the margin removes the outer padding
    row: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16, marginHorizontal: -gap / 2 },
    // 50 % can be rounded up, and the second button would wrap
    half: { flexGrow: 1, minWidth: '49.99%', paddingHorizontal: gap / 2 },
  }) satisfies Record<string, ViewStyle>;
