import { StyleSheet, View } from 'react-native';
import loadMoreAnimation from '@/assets/animations/load-more.json';
import noDataAnimation from '@/assets/animations/no-data.json';
import { Animation } from '@/device/Animation';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { LOGIN_KINDS } from '@/ui/icons/login-kinds';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AccountPicture } from '@/ui/pictures/AccountPicture';
import { BrandLogo } from '@/ui/pictures/Brand';
import { LoginBackground } from '@/ui/pictures/LoginBackground';
import { LoginTopGradient } from '@/ui/pictures/LoginTopGradient';
import { WelcomePicture } from '@/ui/pictures/WelcomePicture';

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
        <AccountPicture />
        <Animation animation={noDataAnimation} width={120} height={98} loop={false} />
      </View>
      <View style={styles.row}>
        <Animation animation={loadMoreAnimation} width={100} height={80} />
        <WaveLoading />
        <WaveLoading size={20} color="#885BFF" />
      </View>
      <View style={styles.page}>
        <LoginTopGradient />
      </View>
      <View style={styles.page}>
        <LoginBackground />
      </View>
      {[false, true].map(overseas => (
        <View key={String(overseas)} style={styles.screen}>
          <WelcomePicture overseas={overseas} />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
  page: { height: 360, marginHorizontal: -16, overflow: 'hidden' },
  screen: { height: 844, marginHorizontal: -16, overflow: 'hidden' },
});
