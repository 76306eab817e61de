import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { LoginLights } from '../page/LoginLights';

const RIDGES = [
  'M0 150C40 128 70 70 112 66C152 62 168 118 210 116C254 114 276 52 318 48C350 46 372 78 393 92',
  'M0 182C46 172 74 118 118 116C160 114 184 164 230 158C276 152 300 98 338 98C362 98 380 114 393 124',
  'M0 214C52 212 88 168 132 166C176 164 200 206 248 200C292 194 322 150 354 150C372 150 384 158 393 164',
];

/** Background at the top of the legacy login pages. */
export function LoginBackground() {
  return (
    <View style={styles.picture} pointerEvents="none" aria-hidden>
      <LoginLights />
      <Svg
        aria-hidden
        style={StyleSheet.absoluteFill}
        width="100%"
        height="100%"
        viewBox="0 0 393 320"
      >
        {RIDGES.map((ridge, index) => (
          <Path
            key={ridge}
            d={ridge}
            fill="none"
            stroke="#C4A4FF"
            strokeOpacity={0.26 - index * 0.08}
          />
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, right: 0, aspectRatio: 393 / 320 },
});
