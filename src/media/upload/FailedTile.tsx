/*
 * Draws a square in place of a file whose upload failed. Pressing the tile calls `onRetry`, and
 * pressing the mark calls `onDiscard`. It keeps no state, so the tile goes away only when the
 * parent drops the failure from its list.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { DeleteMark } from '@/media/files/DeleteMark';
import { Picture } from '@/media/images/Picture';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { FailedUpload } from './send-file';

type Props = { upload: FailedUpload; size: number; onRetry: () => void; onDiscard: () => void };

/** Tile of a failed upload, which retries it on press. */
export function FailedTile({ upload: { file }, size, onRetry, onDiscard }: Props) {
  const { t } = useTranslation();
  const { theme, bg } = useTheme();
  // The mark is a sibling of the touchable, so the tile's `overflow: 'hidden'` doesn't clip it.
  return (
    <View style={{ width: size, height: size }}>
      <Touchable
        accessibilityLabel={`${t('common:actions.retry')}, ${file.name}`}
        onPress={onRetry}
        style={[
          styles.tile,
          { borderColor: theme.highColor, backgroundColor: bg.bgColorSecondary },
        ]}
      >
        {file.type.startsWith('image/') && (
          <Picture source={file.uri} style={[StyleSheet.absoluteFill, styles.picture]} />
        )}
        <SvgIcon name="refresh" size={18} color="#FFFFFF" />
        <ThemeAppText fontSize={12} lineHeight={16} numberOfLines={1} color="#FFFFFF">
          {t('common:actions.retry')}
        </ThemeAppText>
      </Touchable>
      <DeleteMark onPress={onDiscard} />
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the absolutely positioned picture to the rounded corners. Its low
 * opacity keeps the white icon and label on top of it readable.
 */
const styles = StyleSheet.create({
  tile: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 10,
    borderWidth: 1,
    overflow: 'hidden',
  },
  picture: { opacity: 0.25 },
});
