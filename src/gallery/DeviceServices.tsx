import { useRef, useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { BASE_URL } from '@/core/environments';
import { alipay } from '@/device/alipay';
import { biometrics } from '@/device/biometrics';
import { savePicture } from '@/device/camera-roll';
import { captureView } from '@/device/capture';
import { locate } from '@/device/position';
import { randomHex } from '@/device/random-hex';
import { Scanner } from '@/device/Scanner';
import { share } from '@/device/share';
import { store } from '@/device/store';
import { vibrate } from '@/device/vibration';
import { Video } from '@/device/Video';
import { useImagePicker } from '@/media/upload/use-image-picker';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';

type Page = RefObject<View | null>;

const SERVICES: Readonly<Record<string, (page: Page) => unknown>> = {
  'Random bytes': () => randomHex(8),
  Position: () => locate({ timeout: 10_000, maximumAge: 0, highAccuracy: false }),
  'Biometric sensor': () => biometrics.kind(),
  'Biometric check': () => biometrics.verify('Confirm that it is you', 'Cancel'),
  Vibration: () => vibrate(),
  'Share a text': () => share.text('A text from the gallery'),
  Alipay: () => alipay.pay('app_id=sample'),
  'App Store': () => store.products(['com.brellonix.app.qel_6']),
  'Screenshot of this page': async page => savePicture(await captureView(page)),
};

/** Buttons that call one device service each. The result is shown below them. */
export function DeviceServices() {
  const picture = useRef<View>(null);
  const [outcome, setOutcome] = useState('');
  const [scans, setScans] = useState(false);
  const [plays, setPlays] = useState(false);
  const photos = useImagePicker({ maxImages: 3 });

  const run = async (service: (page: Page) => unknown) => {
    try {
      setOutcome(JSON.stringify((await service(picture)) ?? 'done'));
    } catch (problem) {
      setOutcome(String(problem));
    }
  };
  return (
    <View ref={picture} collapsable={false} style={styles.services}>
      {Object.entries(SERVICES).map(([name, service]) => (
        <Button key={name} type="default" onPress={() => run(service)}>
          {name}
        </Button>
      ))}
      <Button type="default" onPress={() => setScans(!scans)}>
        Scanner
      </Button>
      <Button type="default" onPress={() => setPlays(!plays)}>
        Video
      </Button>
      <Button type="default" loading={photos.isLoading} onPress={photos.selectFromLibrary}>
        {`Photos (${photos.error ?? photos.selectedImages.length})`}
      </Button>
      <ThemeAppText style={styles.outcome}>{outcome || 'No result yet.'}</ThemeAppText>
      {plays && (
        <Video
          address={`${BASE_URL}/web-images/opening.mp4`}
          onError={problem => setOutcome(`The video does not play: ${problem}`)}
          style={styles.video}
        />
      )}
      {scans && (
        <Scanner
          active
          onCode={code => {
            setScans(false);
            setOutcome(code);
          }}
          style={styles.scanner}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  services: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  outcome: { width: '100%' },
  video: { width: '100%', aspectRatio: 16 / 9 },
  scanner: { width: '100%', height: 240 },
});
