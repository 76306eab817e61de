import { useId } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, {
  Circle,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
} from 'react-native-svg';
import { MinioFile } from '@/media/files/MinioFile';
import { MinioImage } from '@/media/images/MinioImage';
import { gradientStops } from '@/ui/decorations/gradient';
import { isPad } from '@/ui/decorations/isPad';
import { useTheme } from '@/ui/theme/theme';

/** Size of the frame in the design, with the position of the picture in it. */
const FRAME = { width: 393, height: 398 };
const PICTURE = { width: 144, height: 142, top: 113 };
type Props = {
  imageUri: string;
  /** Component that loads the picture. */
  Picture?: typeof MinioImage | typeof MinioFile;
};

/** Picture of a project in a glowing frame, at the top of its page. */
export function ImageBox({ imageUri, Picture = MinioImage }: Props) {
  const { width } = useWindowDimensions();
  const height = (width * FRAME.height) / FRAME.width;
  const scale = isPad ? width / FRAME.width : 1;
  const [pictureWidth, pictureHeight] = [PICTURE.width * scale, PICTURE.height * scale];
  return (
    <View style={{ width, height }}>
      <Frame />
      <View style={[styles.picture, { top: (height * PICTURE.top) / FRAME.height }]}>
        <View>
          <Picture
            uri={imageUri}
            width={pictureWidth}
            height={pictureHeight}
            resizeMode="cover"
            imageStyle={{ borderRadius: 2 * scale }}
          />
          <Svg viewBox="-14 -14 172 170" style={styles.corners} aria-hidden>
            <Path d={CORNERS} fill="none" stroke="#DCC8FF" strokeWidth={2} strokeLinecap="round" />
          </Svg>
        </View>
      </View>
    </View>
  );
}

/** Corner marks at a distance of 12 from the picture. */
const CORNERS =
  'M-12 4V-6A6 6 0 0 1 -6 -12H4M140 -12H150A6 6 0 0 1 156 -6V4M156 138V148A6 6 0 0 1 150 154H140M4 154H-6A6 6 0 0 1 -12 148V138';

const RINGS = [118, 152, 190];

function Frame() {
  const id = useId();
  const { bgColorPrimary } = useTheme().bg;
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox={`0 0 ${FRAME.width} ${FRAME.height}`}
      style={StyleSheet.absoluteFill}
      aria-hidden
    >
      <Defs>
        <RadialGradient id={`${id}glow`} gradientUnits="userSpaceOnUse" cx="196.5" cy="176" r="210">
          {gradientStops(['#885BFF99', '#5B46C24D', '#14182600'], [0, 0.45, 1])}
        </RadialGradient>
        <LinearGradient id={`${id}beam`} x1="0" y1="1" x2="0" y2="0">
          {gradientStops(['#C4A4FF66', '#C4A4FF00'])}
        </LinearGradient>
        <RadialGradient id={`${id}stand`} cx="0.5" cy="0.5" r="0.5">
          {gradientStops(['#DCC8FF', '#885BFFB3', '#885BFF00'], [0, 0.4, 1])}
        </RadialGradient>
        <LinearGradient id={`${id}end`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops([`${bgColorPrimary}00`, bgColorPrimary])}
        </LinearGradient>
      </Defs>
      <Rect width="393" height="398" fill={`url(#${id}glow)`} />
      <G fill="none" stroke="#C4A4FF">
        {RINGS.map((radius, place) => (
          <Circle
            key={radius}
            cx="196.5"
            cy="184"
            r={radius}
            strokeOpacity={0.22 - place * 0.06}
            strokeDasharray={place === 1 ? '2 8' : undefined}
          />
        ))}
      </G>
      <Path d="M128 312L104 92H289L265 312Z" fill={`url(#${id}beam)`} opacity={0.5} />
      <Ellipse cx="196.5" cy="314" rx="104" ry="20" fill={`url(#${id}stand)`} opacity={0.55} />
      <Ellipse cx="196.5" cy="312" rx="70" ry="11" fill={`url(#${id}stand)`} />
      <Rect y="318" width="393" height="80" fill={`url(#${id}end)`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  corners: { position: 'absolute', top: -14, left: -14, right: -14, bottom: -14 },
  picture: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
