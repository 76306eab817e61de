import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { ThemeAppText } from '@/ui/theme/components';
import type { TransferRecipient } from './recipient';

/** Card with the recipient of a transfer. */
export function TransferUser({ recipient }: { recipient: TransferRecipient }) {
  const { t } = useTranslation('payment');
  const { realName, phone } = recipient;
  const lines = [
    (realName || phone) && `${realName} ${phone}`,
    `${t('transferConfirm.accountLabel')}${recipient.username}`,
    `${t('transferConfirm.uidLabel')}${recipient.id}`,
    recipient.organizationName,
  ];
  return (
    <RadialGradientCard containerStyle={styles.card}>
      <ThemeAppText bold>{t('transferConfirm.transferToTa')}</ThemeAppText>
      <View style={styles.user}>
        <BorderedUserAvatar avatar={recipient.avatar} size={56} />
        <View style={styles.words}>
          <ThemeAppText fontSize={18} bold numberOfLines={1}>
            {recipient.nickname || t('transferConfirm.noNickname')}
          </ThemeAppText>
          {lines.filter(Boolean).map(line => (
            <ThemeAppText key={line} fontSize={12} tone="secondary">
              {line}
            </ThemeAppText>
          ))}
        </View>
      </View>
    </RadialGradientCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  user: { flexDirection: 'row', gap: 16 },
  words: { flex: 1, gap: 4 },
});
