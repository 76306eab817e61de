import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import type { RoundComplaint } from '../api';
import { appealState, type AppealTone } from './appeal-state';

const TINTS: Readonly<Record<AppealTone, string>> = {
  invalid: 'rgba(253, 87, 73, 0.2)',
  pending: 'rgba(253, 236, 124, 0.2)',
  refunded: 'rgba(102, 209, 147, 0.2)',
  failed: 'rgba(253, 87, 73, 0.2)',
};

/** The reds are opaque, as the picture would show through. */
const TINTS_ON_PICTURE = {
  ...TINTS,
  invalid: '#633B43',
  pending: 'rgba(253, 236, 124, 0.25)',
  failed: '#633B43',
};

type Props = { complaint?: RoundComplaint | null; onPicture?: boolean };

/** Appeal or refund status of an invalid round. */
export function AppealBadge({ complaint, onPicture }: Props) {
  const { text } = useTranslation();
  const state = appealState(complaint ?? {});
  if (!state) return null;
  const backgroundColor = (onPicture ? TINTS_ON_PICTURE : TINTS)[state.tone];
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <ThemeAppText fontSize={10} lineHeight={14} numberOfLines={1}>
        {text(state.text)}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { flexShrink: 0, paddingHorizontal: 6, paddingVertical: 2, borderRadius: 9 },
});
