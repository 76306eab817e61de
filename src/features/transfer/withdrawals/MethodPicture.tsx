import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { PaymentBadge } from '@/features/wallet/shared/PaymentBadge';
import { RechargeTypeEnum } from '@/features/wallet/shared/recharge-codes';
import { SvgIcon } from '@/ui/icons/SvgIcon';

/** Icon of a withdrawal account's type, in a slot of fixed width that stays empty for unknown types. */
export function MethodPicture({ type }: { type: number }) {
  return (
    <View style={styles.slot} aria-hidden>
      {type === RechargeTypeEnum.WECHAT && <SvgIcon name="wechat" size={22} />}
      {type === RechargeTypeEnum.UNIONPAY && <BankCard />}
      <PaymentBadge type={type} size={22} />
    </View>
  );
}

function BankCard() {
  return (
    <Svg width={22} height={15} viewBox="0 0 22 15" aria-hidden>
      <Rect width={22} height={15} rx={2.5} fill="#0F7C86" />
      <Path d="M2.5 0H10L7 15H2.5A2.5 2.5 0 0 1 0 12.5V2.5A2.5 2.5 0 0 1 2.5 0Z" fill="#D9303E" />
      <Path d="M9 0H16L13 15H6Z" fill="#1F5FAE" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  slot: { width: 30, alignItems: 'flex-start', justifyContent: 'center' },
});
