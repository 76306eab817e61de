/*
 * Tries the ways to upload and shows what they return. FileTiles works on its own controlled list,
 * collected, while the single uploads through imagePicker and uploadFile share one success
 * callback that adds the returned path to paths. The two lists never mix, and only paths is drawn
 * in the row at the bottom.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MinioFile } from '@/media/files/MinioFile';
import { FileTiles } from '@/media/upload/FileTiles';
import { useUploadFile } from '@/media/upload/use-upload-file';
import { useUploadImage } from '@/media/upload/use-upload-image';
import { ThemeAppText } from '@/ui/theme/components';
import { Choice } from './Choice';

/** All kinds of uploads, with the uploaded files below. */
export function Uploads() {
  const [paths, setPaths] = useState<string[]>([]);
  const [collected, setCollected] = useState<readonly string[]>([]);
  // Appends through the updater because an upload can end many renders after it began. Two uploads
  // that end close together both stay in the list, where a plain copy of paths could drop one.
  const success = (path: string) => setPaths(old => [...old, path]);
  const { imagePicker } = useUploadImage();
  const { uploadFile } = useUploadFile();
  // A path is the identity of its tile in the bottom row: it is the React key, and onDelete
  // filters by it, so each upload is expected to yield a path of its own.
  return (
    <>
      <ThemeAppText>Files of a form. A failed one can be sent again</ThemeAppText>
      <FileTiles paths={collected} onChange={setCollected} addText="Add a file" />
      <ThemeAppText>Single uploads</ThemeAppText>
      <Choice name="A photo" onPress={() => imagePicker({ success })} />
      <Choice
        name="An avatar"
        onPress={() =>
          imagePicker({ width: 300, height: 300, cropping: true, storage: 'oss', success })
        }
      />
      <Choice
        name="The front of a card"
        onPress={() => imagePicker({ width: 856, height: 540, cropping: true, success })}
      />
      <Choice name="Any file" onPress={() => uploadFile(undefined, { success })} />
      <View style={styles.row}>
        {paths.map(path => (
          <MinioFile
            key={path}
            uri={path}
            width={104}
            height={104}
            previewer
            onDelete={() => setPaths(old => old.filter(other => other !== path))}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 },
});
