import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { PreviewRow } from './PreviewRow';
import { PicturePage } from './PicturePage';
import { useImagePreviewStore } from './store';

/** App-wide full-screen image viewer. Open it with `showImagePreview`. */
export function ImagePreview() {
  const { visible, closeable, openCount, images, index, ...preview } = useImagePreviewStore();
  const close = () => {
    if (visible && closeable) preview.hidePreview();
  };
  return (
    <PicturePage
      visible={visible}
      backgroundColor="#000000"
      content={openCount}
      onBack={close}
      onPressOutside={close}
    >
      {page => (
        <>
          <PreviewRow
            key={`${openCount}/${page.width}`}
            frame={page}
            images={images}
            index={index}
            onChange={preview.setIndex}
            onPressOutside={close}
          />
          {preview.showIndex && images.length > 1 && (
            <Counter>{`${index + 1} / ${images.length}`}</Counter>
          )}
          {closeable && <CloseMark onPress={close} />}
        </>
      )}
    </PicturePage>
  );
}

/** Distance of the controls from the top of the safe area. */
const TOP = 20;

function Counter({ children }: { children: string }) {
  return (
    <View style={[styles.counterRow, { top: useSafeAreaInsets().top + TOP }]} pointerEvents="none">
      <AppText style={styles.counter}>{children}</AppText>
    </View>
  );
}

function CloseMark({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityLabel={t('actions.close')}
      touchMargin={10}
      onPress={onPress}
      style={[styles.close, { top: useSafeAreaInsets().top + TOP }]}
    >
      <AppText style={styles.cross}>✕</AppText>
    </Touchable>
  );
}

const SHADE = 'rgba(0, 0, 0, 0.5)';

const styles = StyleSheet.create({
  counterRow: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  counter: {
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: SHADE,
    color: '#FFFFFF',
    fontSize: 16,
    fontWeight: 'bold',
    lineHeight: 32,
    fontVariant: ['tabular-nums'],
    overflow: 'hidden',
  },
  close: {
    position: 'absolute',
    right: 16,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SHADE,
  },
  cross: { color: '#FFFFFF', fontSize: 18, fontWeight: 'bold', lineHeight: 24 },
});
