import { useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { toExactDecimal } from '@/core/formats/numbers';
import { fittingSize } from '@/ui/fitting-size';
import { TradeAmountSlider } from '@/ui/inputs/TradeAmountSlider';
import { useTranslation } from '@/localisation/i18n';
import { MinioImage } from '@/media/images/MinioImage';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

/** Height of the area that the keypad covers. */
const COVERED_HEIGHT = 220;

type Props = {
  name: string;
  icon: string;
  price: number | undefined;
  balance: string;
  amount: string;
  /** Percentage of the balance selected with the slider. */
  percent: number;
  isTyping: boolean;
  onType: () => void;
  onSlide: (percent: number) => void;
};

/** Project and amount of a recharge. The slider and the balance are hidden while the keypad is open. */
export function RechargeFields(props: Props) {
  const { name, icon, price, balance, amount, percent, isTyping, onType, onSlide } = props;
  const { t } = useTranslation('project');
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const shownAmount = amount || '0';
  return (
    <ScrollView
      ref={scroller}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.fields, isTyping && styles.aboveKeypad]}
      // on small screens, scroll the amount above the keypad
      onContentSizeChange={() => isTyping && scroller.current?.scrollToEnd()}
    >
      <View style={styles.project}>
        <MinioImage
          uri={icon}
          width={52}
          height={52}
          waveLoadingSize={15}
          imageStyle={styles.icon}
        />
        <View style={styles.names}>
          <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
            {name}
          </ThemeAppText>
          <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
            {`${price === undefined ? '-' : toExactDecimal(price)} ${ASSET_CODE_QEL}`}
          </ThemeAppText>
        </View>
      </View>
      <View>
        <ThemeAppText fontSize={12} lineHeight={17} tone="secondary">
          {t('projectInfo.rechargePopup.total')}
        </ThemeAppText>
        <ThemeAppText
          bold
          lineHeight={34}
          fontSize={fittingSize(`${shownAmount} QEL`, width - 48, 28)}
        >
          {`${shownAmount} ${ASSET_CODE_QEL}`}
        </ThemeAppText>
      </View>
      <Touchable
        accessibilityLabel={t('projectInfo.rechargePopup.inputPlaceholder')}
        activeOpacity={1}
        onPress={onType}
        style={[styles.field, isTyping && styles.active]}
      >
        <ThemeAppText tone="secondary">{t('projectInfo.rechargePopup.total')}</ThemeAppText>
        <ThemeAppText
          bold={amount !== ''}
          fontSize={amount ? fittingSize(amount, width - 170, 18) : 14}
          tone={amount ? 'primary' : 'tertiary'}
          numberOfLines={1}
          style={styles.typed}
        >
          {amount || t('projectInfo.rechargePopup.inputPlaceholder')}
        </ThemeAppText>
        <ThemeAppText bold>{ASSET_CODE_QEL}</ThemeAppText>
      </Touchable>
      {!isTyping && (
        <>
          <ThemeAppText fontSize={12} lineHeight={17} tone="secondary">
            {t('projectInfo.rechargePopup.minRechargeTip')}
          </ThemeAppText>
          <TradeAmountSlider
            type={0}
            value={percent}
            onChange={onSlide}
            label={t('projectInfo.rechargePopup.total')}
          />
          <View style={styles.balance}>
            <ThemeAppText tone="secondary" style={styles.names}>
              {t('projectInfo.rechargePopup.availableBalance')}
            </ThemeAppText>
            <ThemeAppText bold style={styles.whole}>{`${balance} ${ASSET_CODE_QEL}`}</ThemeAppText>
          </View>
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 16 },
  aboveKeypad: { paddingBottom: COVERED_HEIGHT },
  project: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { borderRadius: 8 },
  names: { flexShrink: 1 },
  field: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: 'rgba(62, 68, 83, 0.45)',
  },
  active: { borderColor: COLORS.primary },
  typed: { flex: 1, textAlign: 'right' },
  balance: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  whole: { flexShrink: 0 },
});
