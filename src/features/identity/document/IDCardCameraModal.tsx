import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { log } from '@/core/log';
import { useToast } from '@/core/overlays/use-toast';
import { checkAndRequestPermission, PermissionType } from '@/core/permissions/permissions';
import { CameraView } from '@/device/CameraView';
import { files } from '@/device/files';
import { editPhoto } from '@/device/photo-editing';
import type { CameraHandle } from '@/device/types/camera';
import type { LocalFile, PickedPhoto } from '@/device/types/files';
import { useTranslation } from '@/localisation/i18n';
import { Picture } from '@/media/images/Picture';
import { cropPhoto } from '@/media/upload/crop/store';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Overlay } from '@/ui/overlays/Overlay';
import { BackButton } from '@/ui/page/BackButton';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { useTheme } from '@/ui/theme/theme';
import { useSize } from '@/ui/use-size';
import { CARD_SIZE } from '../record/card-photo';
import { CameraFrame } from './CameraFrame';
import { frameIn, regionInFrame } from './camera-region';
import { SIDE_TITLES } from './UploadAttachment';
import type { Side } from './use-id-photos';

type Props = {
  side: Side;
  onClose: () => void;
  /** Receives the photo that the user has confirmed in the preview. */
  onSuccess: (photo: LocalFile) => void;
};

/** Full-screen camera for one side of an identity document. Opens on mount. */
export function IDCardCameraModal(props: Props) {
  const [photo, setPhoto] = useState<string>();
  const isOpen = useStillThere();
  /** File to delete when the camera closes. Unset once the parent has received the photo. */
  const own = useRef<string>(undefined);
  const keep = (uri?: string) => {
    if (own.current) void files.remove(own.current);
    own.current = uri;
    setPhoto(uri);
  };
  const drop = () => keep();
  const dropLast = useEffectEvent(drop);
  useEffect(() => () => dropLast(), []);
  const close = () => {
    drop();
    props.onClose();
  };
  return (
    <Overlay layer="sheet" onBack={close}>
      {photo ? (
        <Preview
          {...props}
          photo={photo}
          onRetry={drop}
          onBack={close}
          onSuccess={file => {
            own.current = undefined;
            props.onSuccess(file);
          }}
        />
      ) : (
        <Shooting
          {...props}
          // deletes a photo that is ready only after the camera was closed
          onPhoto={uri => (isOpen() ? keep(uri) : void files.remove(uri))}
        />
      )}
    </Overlay>
  );
}

const useCameraPermission = () => {
  const [allowed, setAllowed] = useState(false);
  useEffect(() => {
    void checkAndRequestPermission(PermissionType.CAMERA).then(setAllowed);
  }, []);
  return allowed;
};

function Shooting({ side, onClose, onPhoto }: Props & { onPhoto: (uri: string) => void }) {
  const { t } = useTranslation('user');
  const { top, bottom } = useSafeAreaInsets();
  const { ToastFail, showLoading, hideLoading } = useToast();
  const allowed = useCameraPermission();
  const camera = useRef<CameraHandle>(null);
  const [ready, setReady] = useState(false);
  const [screen, measure] = useSize();

  const whileLoading = async <Outcome,>(work: Promise<Outcome> | undefined) => {
    showLoading(t('common:loading.loading'));
    try {
      return await work;
    } finally {
      hideLoading();
    }
  };

  const shoot = useAction(async () => {
    if (!ready) return;
    let taken: PickedPhoto | undefined;
    try {
      taken = await whileLoading(camera.current?.take());
      if (!taken) throw new Error('The camera returned no photo.');
      const region = await cropPhoto(taken, CARD_SIZE, {
        start: regionInFrame(taken, screen),
        title: t('startingAuth.attachment.title'),
        confirmText: t('startingAuth.actions.confirm'),
        cancelText: t('startingAuth.actions.prev'),
        guides: false,
      });
      const cut = region && (await whileLoading(editPhoto(taken.uri, { region, size: CARD_SIZE })));
      if (cut) onPhoto(cut.uri);
    } catch (error) {
      log('Photographing the document failed', error);
      ToastFail('拍照失败，请重试');
    } finally {
      if (taken) await files.remove(taken.uri);
    }
  });

  return (
    <View style={styles.black} onLayout={measure}>
      {allowed && (
        <CameraView
          ref={camera}
          style={StyleSheet.absoluteFill}
          onReady={() => setReady(true)}
          onError={message => log('Opening the camera failed', message)}
        />
      )}
      {screen.width > 0 && <CameraFrame size={frameIn(screen)} title={t(SIDE_TITLES[side])} />}
      <View style={[styles.back, { top: Math.max(20, top) }]}>
        <BackButton onPress={onClose} />
      </View>
      <View style={[styles.bottom, { bottom: Math.max(40, bottom + 16) }]} pointerEvents="box-none">
        <Touchable
          accessibilityLabel={t('user:startingAuth.attachment.shoot')}
          disabled={shoot.busy}
          onPress={shoot.run}
          style={styles.shutter}
        >
          <View style={styles.button} />
        </Touchable>
      </View>
    </View>
  );
}

type PreviewProps = Props & { photo: string; onRetry: () => void; onBack: () => void };

function Preview(props: PreviewProps) {
  const { side, photo, onRetry, onBack, onClose, onSuccess } = props;
  const { t } = useTranslation('user');
  const { bg } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const [box, measure] = useSize();
  const confirm = () => {
    const name = `id-card-${side}-${Date.now()}.jpg`;
    onSuccess({ uri: photo, name, type: 'image/jpeg', size: 0 });
    onClose();
  };
  return (
    <View style={[styles.page, { backgroundColor: bg.bgColorPrimary }]}>
      <TopNavBar showTopNavBar title={t('startingAuth.attachment.title')} onGoBack={onBack} />
      <View style={styles.photo} onLayout={measure}>
        {box.width > 0 && (
          <Picture
            source={photo}
            resizeMode="contain"
            style={[frameIn(box), { borderRadius: 12 }]}
          />
        )}
      </View>
      <View style={[styles.actions, { paddingBottom: bottom + 20 }]}>
        <Button
          rounded
          size="large"
          type="default"
          containerStyle={styles.action}
          onPress={onRetry}
        >
          {t('startingAuth.actions.prev')}
        </Button>
        <Button
          rounded
          size="large"
          type="primary"
          containerStyle={styles.action}
          onPress={confirm}
        >
          {t('startingAuth.actions.confirm')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  black: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
  back: { position: 'absolute', left: 8 },
  bottom: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  shutter: {
    width: 72,
    height: 72,
    borderRadius: 36,
    borderWidth: 4,
    borderColor: '#FFFFFF',
    padding: 5,
  },
  button: { flex: 1, borderRadius: 30, backgroundColor: '#FFFFFF' },
  page: { ...StyleSheet.absoluteFill },
  photo: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  actions: { flexDirection: 'row', gap: 12, paddingHorizontal: 24, paddingTop: 16 },
  action: { flex: 1 },
});
