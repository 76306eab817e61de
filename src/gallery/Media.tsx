/*
 * Shows files, images, thumbnails, charts and the full-screen preview with pictures that are
 * generated here. While the module loads, each picture is drawn as SVG and put into the image
 * cache under a file address. The components then receive those addresses like any others. One
 * address is left out of the cache and one is empty, to show the fallbacks.
 */
import { StyleSheet, View } from 'react-native';
import { GlobalChartRenderer } from '@/media/charts/GlobalChartRenderer';
import { OptimizedChart } from '@/media/charts/OptimizedChart';
import { MinioFile } from '@/media/files/MinioFile';
import { AutoHeightImage } from '@/media/images/AutoHeightImage';
import { imageCache } from '@/media/images/image-cache';
import { MinioImage } from '@/media/images/MinioImage';
import { MinioThumbnail } from '@/media/images/MinioThumbnail';
import { showImagePreview } from '@/media/preview/store';
import { ThemeAppText } from '@/ui/theme/components';
import { Choice } from './Choice';

/** Draws a landscape of the given size, to check cropping and proportions. */
const drawn = (width: number, height: number, hue: number) => {
  // The circle, the frame and its line scale with the shorter side, so they keep their proportions
  // in very wide or tall pictures. For 1600 by 400 the unit is 400: the frame is inset by 10 and
  // measures 1580 by 380.
  const unit = Math.min(width, height);
  // The second hue may reach 360 or more, as 320 + 40 does; hues are angles, so 360 is the same as
  // 0.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="hsl(${hue} 60% 30%)"/>
      <stop offset="1" stop-color="hsl(${hue + 40} 80% 75%)"/></linearGradient></defs>
    <rect width="100%" height="100%" fill="url(#sky)"/>
    <circle cx="70%" cy="35%" r="${unit / 9}" fill="#FFF3D6"/>
    <path d="M0 ${height}L${width * 0.3} ${height * 0.5}L${width * 0.55} ${height * 0.8}L${width * 0.75} ${height * 0.6}L${width} ${height}Z" fill="hsl(${hue} 45% 22%)"/>
    <rect x="${unit / 40}" y="${unit / 40}" width="${width - unit / 20}" height="${height - unit / 20}" fill="none" stroke="#FFFFFF99" stroke-width="${unit / 60}"/>
  </svg>`;
  // Without the encoding the "#" in the colours and in `url(#sky)` would end the data part of the
  // address.
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
};

const FOLDER = 'https://files.varnel.example/web-images/2026';

/** Sample pictures, added to the image cache as if they had been downloaded. */
const PICTURES = {
  wide: drawn(1600, 400, 250),
  tall: drawn(500, 1600, 190),
  square: drawn(900, 900, 320),
  tiny: drawn(24, 24, 20),
  'a-very-long-file-name-that-somebody-gave-to-the-contract-of-the-third-quarter-signed-and-scanned':
    drawn(1200, 900, 140),
};

/**
 * Runs once on import, so the cache is filled before `Media` first renders. The addresses keep the
 * order of the keys in `PICTURES`, on which the code below relies.
 */
const stored = Object.entries(PICTURES).map(([name, address]) => {
  const url = `${FOLDER}/${name}.png`;
  // The key must be exactly the address that the components receive, or the lookup would miss.
  imageCache.set(url, address);
  return url;
});

/**
 * The joined numbers are the React key of each chart. The empty series has the empty string as its
 * key, so there can be only one of it.
 */
const CHARTS = [[3, 5, 4, 6, 8, 7, 9, 12], [12, 9, 10, 7, 8, 5, 3, 4], []];

/**
 * Not added to the cache here, unlike the others in this folder.
 */
const MISSING = `${FOLDER}/missing.png`;
/**
 * Taken by position: "wide" and "tall" must remain the first two keys of `PICTURES`.
 */
const [wide, tall] = stored;

export function Media() {
  // The file tiles use their address as the key, so no address may occur twice in that row.
  // `PICTURES.tall` is the data address itself and is passed without `isMinio`, while the file
  // addresses have it. The preview counts from 0, so position 2 opens the third picture, the
  // square one.
  return (
    <>
      <ThemeAppText>File tiles: stored, missing, without a path</ThemeAppText>
      <View style={styles.row}>
        {[...stored, MISSING, ''].map(uri => (
          <MinioFile key={uri} uri={uri} width={74} height={74} previewer onDelete={() => {}} />
        ))}
      </View>
      <View style={styles.row}>
        <MinioFile uri={`${FOLDER}/contract.PDF?v=1`} width={74} height={74} previewer />
        <MinioFile uri={`${FOLDER}/contract.pdf`} width={40} height={40} onDelete={() => {}} />
        <MinioFile uri={`${FOLDER}/opening.mp4`} width={74} height={74} previewer />
        <MinioFile uri={`${FOLDER}/opening.mp4`} width={150} height={74} />
      </View>
      <MinioFile uri={wide} width="100%" height={160} showShadow />

      <ThemeAppText>Pictures in a box</ThemeAppText>
      <View style={styles.row}>
        <MinioImage uri={wide} />
        <MinioImage uri={wide} resizeMode="contain" showShadow />
        <MinioImage uri={tall} width={40} height={40} imageStyle={{ borderRadius: 20 }} />
        <MinioImage uri={MISSING} />
        <MinioImage uri={MISSING} loadingType="picture" />
        <MinioImage uri="" imageSize={16} width={40} height={40} />
        <MinioImage
          uri="data:image/png;base64,AAAA"
          errorFallback={<ThemeAppText>QEL</ThemeAppText>}
        />
      </View>
      <View style={styles.row}>
        {[...stored, MISSING].map(path => (
          <MinioThumbnail key={path} path={path} />
        ))}
      </View>

      <ThemeAppText>Height from the picture</ThemeAppText>
      <AutoHeightImage uri={wide} isMinio style={{ borderRadius: 8 }} />
      <AutoHeightImage uri={PICTURES.tall} maxHeight={200} />
      <AutoHeightImage uri={MISSING} isMinio />

      <ThemeAppText>Charts drawn by a web page</ThemeAppText>
      <GlobalChartRenderer />
      <View style={styles.row}>
        {CHARTS.map(data => (
          <OptimizedChart key={data.join()} data={data} width={104} height={48} />
        ))}
      </View>

      <Choice
        name="Preview, from the third picture"
        onPress={() => showImagePreview({ images: [...stored, MISSING], startPosition: 2 })}
      />
      <Choice name="Preview of one" onPress={() => showImagePreview({ images: [PICTURES.wide] })} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 14 },
});
