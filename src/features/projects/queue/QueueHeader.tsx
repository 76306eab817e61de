import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { Button } from '@/ui/buttons/Button';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { StatusPicture } from '@/ui/pictures/StatusPicture';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

type Props = {
  /** Number of the user's recharges in the queue. */
  count: number;
  /** Number of recharges before the user's first one. */
  earliest: number;
};

/** The user's position in the queue, or a button back to the project page, where a recharge starts. */
export function QueueHeader({ count, earliest }: Props) {
  const { t } = useTranslation('project');
  const { goBack } = useStack();
  const isQueued = count > 0;
  return (
    <RadialGradientCard containerStyle={styles.card}>
      <BorderedUserAvatar />
      <View style={styles.words}>
        <ThemeAppText bold lineHeight={20}>
          {isQueued ? t('rechargeQueue.myRechargeCount', { count }) : t('rechargeQueue.noRecharge')}
        </ThemeAppText>
        <View style={styles.line}>
          {isQueued && (
            <View style={styles.mark}>
              <StatusPicture name="wait" />
            </View>
          )}
          <ThemeAppText fontSize={12} lineHeight={17} tone="secondary" style={styles.text}>
            {isQueued
              ? t('rechargeQueue.earliestTip', { count: earliest })
              : t('rechargeQueue.autoEnterQueue')}
          </ThemeAppText>
        </View>
      </View>
      {!isQueued && (
        <Button type="primary" rounded onPress={goBack} style={styles.button}>
          {t('rechargeQueue.goRecharge')}
        </Button>
      )}
    </RadialGradientCard>
  );
}

const styles = StyleSheet.create({
  // on the smallest phones, a long button gets a line of its own
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
  },
  words: { flex: 1, minWidth: 110, gap: 4 },
  line: { flexDirection: 'row', gap: 6 },
  mark: {
    width: 14,
    height: 14,
    marginTop: 1.5,
    borderRadius: 7,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.secondary,
  },
  text: { flexShrink: 1 },
  button: { height: 30 },
});
