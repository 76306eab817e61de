import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { navigate } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { openDocument } from '@/device/document-viewer';
import { useTranslation } from '@/localisation/i18n';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { MissingPicture } from '@/media/images/placeholders';
import { StoredImage, type PictureBoxProps } from '@/media/images/StoredImage';
import { useStoredImage } from '@/media/images/use-stored-image';
import { showImagePreview } from '@/media/preview/store';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTheme } from '@/ui/theme/theme';
import { DeleteMark } from './DeleteMark';
import { loadMinioFileToCache } from './file-cache';
import { FileSymbol } from './FileSymbol';
import { isPDF, isServicePicture, isVideo } from './kinds';

type Props = PictureBoxProps & {
  /** Path in the file service, or the URL of any image. */
  uri?: string;
  /** Height of the placeholder for a missing image. */
  errorImageSize?: number;
  loadingSize?: number;
  loadingColor?: string;
  /** Opens the file on press. */
  previewer?: boolean;
  /** If set, the tile has a delete button. */
  onDelete?: () => void;
};

/** Tile of a stored file: an image, a PDF document or a video. */
export function MinioFile(props: Props) {
  const { uri = '', width, height, containerStyle } = props;
  return (
    <View style={[styles.tile, { width, height }, containerStyle]}>
      {isPDF(uri) ? (
        // the key resets the busy state when the tile gets another document
        <DocumentTile key={uri} {...props} uri={uri} />
      ) : isVideo(uri) ? (
        <VideoTile {...props} uri={uri} />
      ) : (
        <PictureTile {...props} uri={uri} />
      )}
    </View>
  );
}

type TileProps = Props & { uri: string };

/** Decodes a URL, or returns it unchanged if its escape sequences are malformed. */
const decoded = (uri: string) => {
  try {
    return decodeURIComponent(uri);
  } catch {
    return uri;
  }
};

function PictureTile(props: TileProps) {
  const { uri, errorImageSize = 30, loadingSize = 20, previewer, onDelete } = props;
  const { t } = useTranslation();
  const { primary } = useTheme();
  const stored = isServicePicture(uri);
  const { address, loading, onBroken } = useStoredImage(stored ? decoded(uri) : undefined);
  const shown = stored ? address : uri;
  return (
    <>
      <Opener
        label={t('common:media.openPicture')}
        onPress={previewer && shown !== '' && (() => showImagePreview({ images: [uri] }))}
      >
        <StoredImage
          address={shown}
          loading={loading}
          onBroken={onBroken}
          resizeMode={props.resizeMode}
          showShadow={props.showShadow}
          style={[styles.picture, props.imageStyle]}
          waiting={<WaveLoading size={loadingSize} color={props.loadingColor ?? primary} />}
          missing={<MissingPicture height={errorImageSize} />}
        />
      </Opener>
      {onDelete && !loading && <DeleteMark onPress={onDelete} />}
    </>
  );
}

function DocumentTile({ uri, previewer, onDelete }: TileProps) {
  const { t } = useTranslation();
  const { showLoading, hideLoading, ToastFail } = useToast();
  const isStillThere = useStillThere();
  const open = useAction(async () => {
    showLoading('正在获取PDF文件...');
    try {
      const address = await loadMinioFileToCache(uri, 'pdf');
      // don't open the document over another screen
      if (isStillThere()) await openDocument(address, 'application/pdf');
    } catch {
      if (isStillThere()) ToastFail('无法打开PDF文件，请稍后重试');
    } finally {
      hideLoading();
    }
  });
  return (
    <>
      <Opener
        label={t('common:media.openDocument')}
        onPress={previewer && open.run}
        disabled={open.busy}
      >
        <FileSymbol kind="pdf" />
      </Opener>
      {onDelete && <DeleteMark onPress={onDelete} />}
    </>
  );
}

function VideoTile({ uri, previewer, onDelete }: TileProps) {
  const { t } = useTranslation();
  return (
    <>
      <Opener
        label={t('common:media.openVideo')}
        onPress={previewer && (() => navigate('VideoPlay', { url: uri }))}
      >
        <FileSymbol kind="video" />
      </Opener>
      {onDelete && <DeleteMark onPress={onDelete} />}
    </>
  );
}

type OpenerProps = PropsWithChildren<{
  label: string;
  /** If not set, the tile can't be pressed. */
  onPress?: (() => void) | false;
  disabled?: boolean;
}>;

function Opener({ label, onPress, disabled, children }: OpenerProps) {
  if (!onPress) return <View style={styles.content}>{children}</View>;
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={disabled}
      touchMargin={10}
      onPress={onPress}
      style={styles.content}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  content: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%', borderRadius: 10 },
});
