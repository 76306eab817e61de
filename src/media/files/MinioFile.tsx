import type { PropsWithChildren } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type DimensionValue,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { navigate } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { openDocument } from '@/device/document-viewer';
import { TouchMargin } from '@/device/TouchMargin';
import { useTranslation } from '@/localisation/i18n';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { Picture, type ResizeMode } from '@/media/images/Picture';
import { MissingPicture, PicturePlace } from '@/media/images/placeholders';
import { useStoredPicture } from '@/media/images/use-stored-picture';
import { showImagePreview } from '@/media/preview/store';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';
import { loadMinioFileToCache } from './file-cache';
import { FileSymbol } from './FileSymbol';
import { isPDF, isServicePicture, isVideo } from './kinds';

type Props = {
  /** A stored path, or the address of any picture. */
  uri?: string;
  width?: DimensionValue;
  height?: DimensionValue;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Height of what stands for a missing picture. */
  errorImageSize?: number;
  loadingSize?: number;
  loadingColor?: string;
  /** A press opens the picture, the document or the video. */
  previewer?: boolean;
  resizeMode?: ResizeMode;
  /** Darkens the lower end of the picture. */
  showShadow?: boolean;
  /** Shows a delete button. */
  onDelete?: () => void;
};

/** The tile of one stored file: a picture, a PDF document or a video. */
export function MinioFile(props: Props) {
  const { uri = '', width, height, containerStyle } = props;
  return (
    <View style={[styles.tile, { width, height }, containerStyle]}>
      {isPDF(uri) ? (
        // a tile that gets another document can open it at once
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

/** An address whose escapes are broken is taken as it stands. */
const decoded = (uri: string) => {
  try {
    return decodeURIComponent(uri);
  } catch {
    return uri;
  }
};

function PictureTile(props: TileProps) {
  const { uri, imageStyle, errorImageSize = 30, previewer, onDelete } = props;
  const { t } = useTranslation();
  const { primary } = useTheme();
  const stored = isServicePicture(uri);
  const { address, loading } = useStoredPicture(stored ? decoded(uri) : undefined);
  const shown = stored ? address : uri;
  const style = [styles.picture, imageStyle];
  const missing = (
    <PicturePlace like={style}>
      <MissingPicture height={errorImageSize} />
    </PicturePlace>
  );

  if (loading) {
    return (
      <PicturePlace like={style}>
        <WaveLoading size={props.loadingSize ?? 20} color={props.loadingColor ?? primary} />
      </PicturePlace>
    );
  }
  return (
    <>
      {shown ? (
        <Opener
          label={t('common:media.openPicture')}
          onPress={previewer && (() => showImagePreview({ images: [uri] }))}
        >
          <Picture
            source={shown}
            resizeMode={props.resizeMode}
            style={style}
            shaded={props.showShadow}
            fallback={missing}
          />
        </Opener>
      ) : (
        missing
      )}
      {onDelete && <DeleteMark onPress={onDelete} />}
    </>
  );
}

function DocumentTile({ uri, previewer, onDelete }: TileProps) {
  const { t } = useTranslation();
  const { showLoading, hideLoading, ToastFail } = useToast();
  const open = useAction(async () => {
    showLoading('正在获取PDF文件...');
    try {
      await openDocument(await loadMinioFileToCache(uri, 'pdf'), 'application/pdf');
    } catch {
      ToastFail('无法打开PDF文件，请稍后重试');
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
  /** Without it the tile only shows its file. */
  onPress?: (() => void) | false;
  disabled?: boolean;
}>;

const TOUCH_MARGIN = 10;

function Opener({ label, onPress, disabled, children }: OpenerProps) {
  if (!onPress) return <View style={styles.content}>{children}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={TOUCH_MARGIN}
      onPress={onPress}
      style={({ pressed }) => [styles.content, pressed && styles.pressed]}
    >
      <TouchMargin by={TOUCH_MARGIN} />
      {children}
    </Pressable>
  );
}

function DeleteMark({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <SvgIcon
      name="close3"
      size={16}
      color="#000000"
      label={t('actions.delete')}
      onPress={onPress}
      containerStyle={styles.delete}
    />
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  content: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  picture: { width: '100%', height: '100%', borderRadius: 10 },
  delete: {
    position: 'absolute',
    top: -7,
    right: -7,
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: '#FFFFFF',
  },
});
