/*
 * Draws a fixed board of brand logos, login icons and animations in wrapping rows. Nothing here
 * holds state, so the result depends only on the imported assets and the sizes given below. The
 * no-data animation is told not to loop, while the load-more one leaves looping to the default of
 * Animation. One logo and one wave also use the default size.
 */
import { StyleSheet, View } from 'react-native';
import loadMoreAnimation from '@/assets/animations/load-more.json';
import noDataAnimation from '@/assets/animations/no-data.json';
import { Animation } from '@/device/Animation';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { LOGIN_KINDS } from '@/ui/icons/login-kinds';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { BrandLogo } from '@/ui/pictures/Brand';

export function Pictures() {
  return (
    <>
      <View style={styles.row}>
        <BrandLogo />
        <BrandLogo width={143} height={56} />
      </View>
      <View style={styles.row}>
        {Object.entries(LOGIN_KINDS).map(([name, xml]) => (
          <SvgIcon key={name} xml={xml} size={40} />
        ))}
      </View>
      <View style={styles.row}>
        <Animation animation={noDataAnimation} width={120} height={98} loop={false} />
      </View>
      <View style={styles.row}>
        <Animation animation={loadMoreAnimation} width={100} height={80} />
        <WaveLoading />
        <WaveLoading size={20} color="#885BFF" />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
});
