import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Empty } from '@/ui/widgets/Empty';
import type { WithdrawalAccount } from '../api';
import { ArrowLink } from './ArrowLink';
import { MethodPicture } from './MethodPicture';
import { methodName } from './order-rows';

type Props = {
  /** Undefined until they have loaded. */
  accounts?: readonly WithdrawalAccount[];
  modeId?: string;
  setMode: (id: string) => void;
};

/** Selection of the account that a withdrawal is paid to. */
export function WithdrawMode({ accounts, modeId, setMode }: Props) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { bg, primary } = useTheme();
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <ThemeAppText bold>{t('withdraw.withdrawMode')}</ThemeAppText>
        <ArrowLink onPress={() => push('WithdrawMethod')}>
          {t('withdraw.manageWithdrawMode')}
        </ArrowLink>
      </View>
      <View role="radiogroup" style={styles.column}>
        {accounts?.map(({ id, accountType, account }) => (
          <Touchable
            key={id}
            role="radio"
            aria-checked={id === modeId}
            touchMargin={4}
            onPress={() => setMode(id)}
            style={[
              styles.account,
              { backgroundColor: bg.bgColorSecondary },
              id === modeId && { borderColor: primary },
            ]}
          >
            <MethodPicture type={accountType} />
            <ThemeAppText fontSize={13}>{methodName(t, accountType)}</ThemeAppText>
            <ThemeAppText fontSize={13} tone="secondary" numberOfLines={1} style={styles.name}>
              {maskAccount(account)}
            </ThemeAppText>
          </Touchable>
        ))}
      </View>
      {accounts?.length === 0 && (
        <Empty desc={t('withdraw.noWithdrawMode')} imageStyle={{ width: 76, height: 76 }} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  account: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 8,
  },
  name: { flex: 1, marginLeft: 12, textAlign: 'right' },
});
