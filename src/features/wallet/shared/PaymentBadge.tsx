import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { RechargeTypeEnum } from './recharge-codes';

const BADGES: Readonly<Record<number, { letter: string; color: string } | undefined>> = {
  [RechargeTypeEnum.ALIPAY]: { letter: '支', color: '#1677FF' },
  [RechargeTypeEnum.PAYPAL]: { letter: 'P', color: '#0070E0' },
};

type Props = { type: RechargeTypeEnum; size: number };

/** Initial of Alipay or PayPal on the service's colour. Renders nothing for other payment channels. */
export function PaymentBadge({ type, size }: Props) {
  const badge = BADGES[type];
  if (!badge) return null;
  return (
    <View aria-hidden style={[styles.badge, { width: size, backgroundColor: badge.color }]}>
      <AppText style={[styles.letter, { fontSize: Math.round(size * 0.6) }]}>
        {badge.letter}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { aspectRatio: 1, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  letter: { lineHeight: 18, fontWeight: 'bold', color: '#FFFFFF' },
});
