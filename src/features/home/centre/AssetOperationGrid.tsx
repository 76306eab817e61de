import { useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { useRequest, type RequestState } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
import { system } from '@/device/system';
import { getRechargeConfig, getWithdrawalConfig } from '@/features/wallet/api';
import { BUYING_ROUTE } from '@/features/wallet/shared/buying-route';
import { useTranslation } from '@/localisation/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { gradientStops } from '@/ui/decorations/gradient';
import type { AccountTab } from './card-outline';

const OPERATIONS = {
  recharge: { label: 'tabbar:account.menes.recharge', mark: 'M15 8V22M8 15H22' },
  transfer: { label: 'tabbar:account.menes.transfer', mark: 'M7 12H22L17 7M23 18H8L13 23' },
  apply: { label: 'tabbar:account.menes.apply', mark: 'M9 8H21M9 14H21M9 20H16' },
  detail: { label: 'tabbar:account.menes.detail', mark: 'M8 21V15M15 21V8M22 21V12' },
  airdrop: {
    label: 'tabbar:account.menes.airdrop',
    mark: 'M7 13A8 8 0 0 1 23 13ZM8 14L15 23L22 14',
  },
  reload: { label: 'common:actions.reload', mark: 'M20.5 10.5A7 7 0 1 0 22 15M21 7V11H17' },
} as const;

type Operation = keyof typeof OPERATIONS;

const OPEN = 1;

/**
 * Maximum wait for the server settings. Then the buttons appear with a gap for each that is still unknown, so that a
 * late one does not move the others under the user's finger.
 */
const MAX_WAIT_MS = 1000;

const isIos = system.os === 'ios';

const isPending = ({ data, loading }: RequestState<unknown>) => loading && !data;

/** Buttons for the operations of the selected account. The server can switch some of them off. */
export function AssetOperationGrid({ activeTab }: { activeTab: AccountTab }) {
  const { push } = useStack();
  const { ToastFail } = useToast();
  const isVerified = useUserInfo(state => state.isVerified);
  const withdrawal = useRequest(getWithdrawalConfig, [], { onFocus: true });
  const recharge = useRequest(getRechargeConfig, [], { onFocus: true, when: !isIos });

  const waitsForRecharge = !isIos && isPending(recharge);
  const waitsForWithdrawal = isPending(withdrawal);
  const failed = [recharge, withdrawal].filter(
    ({ data, error, loading }) => error && !data && !loading,
  );
  const [isShown, setIsShown] = useState(false);
  if (!waitsForRecharge && !waitsForWithdrawal && !isShown) setIsShown(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), MAX_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);

  const ifVerified = (open: () => void) => () => {
    if (isVerified) open();
    else ToastFail('请先进行用户认证');
  };

  if (activeTab === 'pow') {
    return (
      <View style={styles.row}>
        <OperationButton type="airdrop" onPress={ifVerified(() => push('AirdropList'))} />
        <OperationButton type="detail" onPress={ifVerified(() => push('PowDetails'))} />
      </View>
    );
  }
  if (!isShown) return null;
  return (
    <View style={styles.row}>
      {(isIos || recharge.data?.openStatus === OPEN) && (
        <OperationButton type="recharge" onPress={ifVerified(() => push(BUYING_ROUTE))} />
      )}
      {waitsForRecharge && <View style={styles.button} />}
      {withdrawal.data?.openStatus === OPEN && (
        <OperationButton type="transfer" onPress={ifVerified(() => push('Transfer'))} />
      )}
      {waitsForWithdrawal && <View style={styles.button} />}
      {failed.length > 0 && (
        <OperationButton
          type="reload"
          onPress={() => failed.forEach(({ reload }) => void reload())}
        />
      )}
      <OperationButton type="apply" onPress={ifVerified(() => push('ApplyRecords'))} />
      <OperationButton type="detail" onPress={() => push('ComputeRecords')} />
    </View>
  );
}

function OperationButton({ type, onPress }: { type: Operation; onPress: () => void }) {
  const { t } = useTranslation('tabbar');
  const id = useId();
  const { label, mark } = OPERATIONS[type];
  const picture = (
    <Svg width={30} height={30} viewBox="0 0 30 30" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#A98BFF', '#6848D5'])}
        </LinearGradient>
      </Defs>
      <Rect width="30" height="30" rx="10" fill={`url(#${id})`} />
      <Path
        d={mark}
        stroke="#FFFFFF"
        strokeWidth="2.4"
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
  return (
    <IconButton
      icon={picture}
      label={t(label)}
      bold
      tone="secondary"
      numberOfLines={1}
      gap={5}
      style={styles.button}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  button: { flex: 1 },
});
