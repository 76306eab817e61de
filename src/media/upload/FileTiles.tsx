/*
 * Shows the paths that the parent holds, then the failed uploads, then a tile to add a file. The
 * paths are changed only by passing functions to `onChange`; without it, the tiles can't be added,
 * replaced or deleted. Failures are local state: an upload that fails goes to `keep`, and pressing
 * its tile takes it out of the list before retrying or discarding it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { FailedTile } from './FailedTile';
import type { FailedUpload } from './send-file';
import { useUploadFile, type UploadKind } from './use-upload-file';
import type { ImagePickerOptions } from './use-upload-image';

const LIMIT = 5;

/** Returns the new paths, given the current ones. */
export type Change = (paths: readonly string[]) => string[];

type Props = {
  /** Paths in the file service. */
  paths: readonly string[];
  /** Receives an update function, as the paths may have changed since the upload started. */
  onChange?: (change: Change) => void;
  limit?: number;
  /** Kinds of files that users can add. Default: all. */
  kinds?: UploadKind | readonly UploadKind[];
  /**
   * `success` and `failed` are left out because `upload` sets them itself, after spreading these
   * options.
   */
  options?: Omit<ImagePickerOptions, 'success' | 'failed'>;
  addText?: string;
  /** Called before the user picks a file, for example to request a permission. `false` cancels. */
  mayAdd?: () => Promise<boolean>;
  /** Width and height of a tile. */
  size?: number;
};

/** Tiles of uploaded files, with one to add another, for forms. */
export function FileTiles(props: Props) {
  const { paths, onChange, limit = LIMIT, kinds, options, addText, size = 80 } = props;
  const { t } = useTranslation();
  const { primary } = useTheme();
  const { uploadFile } = useUploadFile();
  const { failures, keep, take } = useFailures();

  // `place` gets the new path only once the upload has succeeded, and returns the change to apply
  // to the paths of that moment.
  const upload = (place: (path: string) => Change) =>
    uploadFile(kinds, { ...options, success: path => onChange?.(place(path)), failed: keep });
  const add = async () => {
    if (props.mayAdd && !(await props.mayAdd())) return;
    // The limit is applied again here, as several uploads may run at once. With a limit of 5 and 4
    // paths, two uploads that finish make 5 paths, and the second new one is cut off.
    void upload(path => present => [...present, path].slice(0, limit));
  };
  // Keeps the position of the old path. If that path was removed during the upload, nothing
  // matches and the list stays as it is.
  const replace = (old: string) =>
    upload(path => present => present.map(other => (other === old ? path : other)));
  const remove = (path: string) => onChange?.(present => present.filter(other => other !== path));

  // Paths and file URIs are React keys, so neither may occur twice. Failures count towards the
  // limit: with a limit of 5, 3 paths and 2 failures hide the tile for adding.
  return (
    <View style={styles.tiles}>
      {paths.map(path => (
        <View key={path}>
          <MinioFile
            uri={path}
            width={size}
            height={size}
            previewer
            onDelete={onChange && (() => remove(path))}
          />
          {onChange && <ReplaceMark onPress={() => replace(path)} />}
        </View>
      ))}
      {failures.map(failure => (
        <FailedTile
          key={failure.file.uri}
          upload={failure}
          size={size}
          onRetry={() => take(failure).retry()}
          onDiscard={() => take(failure).discard()}
        />
      ))}
      {onChange && paths.length + failures.length < limit && (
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

/** Failed uploads that the user can retry. Their files are deleted on unmount. */
const useFailures = () => {
  const [failures, setFailures] = useState<readonly FailedUpload[]>([]);
  // Mirrors `failures` for the cleanup on unmount, whose closure would otherwise see just the
  // first, empty list. `undefined` means that the component is unmounted.
  const shown = useRef<readonly FailedUpload[] | undefined>([]);

  useEffect(() => {
    shown.current = failures;
  }, [failures]);
  useEffect(
    () => () => {
      shown.current?.forEach(({ discard }) => discard());
      shown.current = undefined;
    },
    [],
  );

  return {
    failures,
    // An upload may fail after the unmount. No tile could show it then, so its file is discarded
    // at once.
    keep: (failure: FailedUpload) => {
      if (shown.current) setFailures(old => [...old, failure]);
      else failure.discard();
    },
    // Hands the failure over to the caller. Once it is out of the list, the cleanup on unmount no
    // longer discards a file that is being retried.
    take: (failure: FailedUpload) => {
      setFailures(old => old.filter(other => other !== failure));
      return failure;
    },
  };
};

function ReplaceMark({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Touchable onPress={onPress} style={styles.replace}>
      <ThemeAppText fontSize={11} lineHeight={20} numberOfLines={1} color="#FFFFFF">
        {t('common:actions.replace')}
      </ThemeAppText>
    </Touchable>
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
  replace: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 20,
    alignItems: 'center',
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: 'rgba(8, 8, 10, 0.6)',
  },
});
