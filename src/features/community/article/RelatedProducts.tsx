import { StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { MinioImage } from '@/media/images/MinioImage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { PricePercent } from '@/ui/widgets/PricePercent';
import type { Article } from '../api';

type Props = {
  project: Pick<Article, 'projectCode' | 'projectIcon' | 'currentPrice' | 'priceChangePercent'>;
};

/** Project linked to an article. */
export function RelatedProducts({ project }: Props) {
  const { bg } = useTheme();
  const { projectCode, projectIcon, currentPrice, priceChangePercent } = project;
  return (
    <>
      <View style={[styles.band, { backgroundColor: bg.bgColorQuaternary }]} />
      <View style={styles.section}>
        <ThemeAppText bold fontSize={16} lineHeight={22} role="heading">
          相关产品
        </ThemeAppText>
        <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
          {Boolean(projectIcon) && (
            <MinioImage uri={projectIcon ?? ''} width={40} height={40} imageStyle={styles.icon} />
          )}
          <View style={styles.words}>
            <ThemeAppText bold fontSize={16} lineHeight={22}>
              {projectCode}
            </ThemeAppText>
            <View style={styles.price}>
              <ThemeAppText bold fontSize={16} lineHeight={22}>
                {`${orDash(currentPrice ?? 0)} QEL`}
              </ThemeAppText>
              <PricePercent percent={priceChangePercent ?? 0} fontSize={14} />
            </View>
          </View>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  band: { height: 16 },
  section: { gap: 12, padding: 16 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 16 },
  icon: { borderRadius: 8 },
  words: { flex: 1, gap: 4 },
  price: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
