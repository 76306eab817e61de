import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useUploadFile, type UploadKind } from './use-upload-file';
import type { ImagePickerOptions } from './use-upload-image';

const LIMIT = 5;

type Props = {
  /** Stored paths, in the order added. */
  paths: readonly string[];
  /** Receives what becomes of the present paths: an upload may end after another change. */
  onChange?: (change: (paths: readonly string[]) => string[]) => void;
  limit?: number;
  /** Without kinds the user may add pictures, videos and documents. */
  kinds?: UploadKind | readonly UploadKind[];
  options?: Omit<ImagePickerOptions, 'success'>;
  addText?: string;
  /** Side of a tile. */
  size?: number;
};

/** Stored files that a form collects: a tile for each, and one to add another. */
export function FileTiles(props: Props) {
  const { paths, onChange, limit = LIMIT, kinds, options, addText, size = 80 } = props;
  const { t } = useTranslation();
  const { primary } = useTheme();
  const { uploadFile } = useUploadFile();

  const add = () =>
    uploadFile(kinds, {
      ...options,
      success: path => onChange?.(present => [...present, path].slice(0, limit)),
    });
  const remove = (path: string) => onChange?.(present => present.filter(other => other !== path));

  return (
    <View style={styles.tiles}>
      {paths.map(path => (
        <MinioFile
          key={path}
          uri={path}
          width={size}
          height={size}
          previewer
          onDelete={onChange && (() => remove(path))}
        />
      ))}
      {onChange && paths.length < limit && (
        <Touchable
          accessibilityLabel={addText ?? t('actions.upload')}
          onPress={add}
          style={[styles.add, { width: size, height: size, backgroundColor: `${primary}2A` }]}
        >
          <SvgIcon name="add" size={20} />
          {addText && (
            <ThemeAppText fontSize={10} lineHeight={13} numberOfLines={2} style={styles.text}>
              {addText}
            </ThemeAppText>
          )}
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 4,
    borderRadius: 12,
  },
  text: { textAlign: 'center' },
});
