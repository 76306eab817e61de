import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { RechargeTypeEnum } from '@/features/wallet/shared/recharge-codes';
import { AppText } from '@/ui/AppText';
import { SvgIcon } from '@/ui/icons/SvgIcon';

/** A letter on the colour that people know the service by. */
const LETTERS: Readonly<Record<number, { letter: string; color: string } | undefined>> = {
  [RechargeTypeEnum.ALIPAY]: { letter: '支', color: '#1677FF' },
  [RechargeTypeEnum.PAYPAL]: { letter: 'P', color: '#0070E0' },
};

/** Stands for where money goes to; an empty place for a type without a picture. */
export function MethodPicture({ type }: { type: number }) {
  const sign = LETTERS[type];
  return (
    <View style={styles.slot} aria-hidden>
      {type === RechargeTypeEnum.WECHAT && <SvgIcon name="wechat" size={22} />}
      {type === RechargeTypeEnum.UNIONPAY && <BankCard />}
      {sign && (
        <View style={[styles.sign, { backgroundColor: sign.color }]}>
          <AppText style={styles.letter}>{sign.letter}</AppText>
        </View>
      )}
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
  sign: { width: 22, height: 22, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 13, lineHeight: 18, fontWeight: 'bold', color: '#FFFFFF' },
});
