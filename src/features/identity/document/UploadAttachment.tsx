import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Touchable } from '@/ui/buttons/Touchable';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { CardSample } from './CardSample';
import type { Side } from './use-id-photos';

export const SIDE_TITLES = {
  1: 'user:startingAuth.attachment.front',
  2: 'user:startingAuth.attachment.back',
} as const;

type Props = {
  ref: Ref<View>;
  side: Side;
  /** Address of the uploaded photo; empty if there is none. */
  url: string;
  error?: string;
  onPick: () => void;
  onShoot: () => void;
};

/** Box that shows the photo of one side, or a sample. A press lets the user add or replace the photo. */
export function UploadAttachment({ ref, side, url, error, onPick, onShoot }: Props) {
  const { t } = useTranslation();
  const { theme, bg, secondary } = useTheme();
  const { showActionSheet } = useActionSheet();
  const choose = () =>
    showActionSheet({
      actions: [
        { name: '从手机相册上传', callback: onPick },
        { name: '拍摄', callback: onShoot },
      ],
      closeOnClickAction: true,
    });
  return (
    <View ref={ref}>
      <Touchable
        accessibilityLabel={t(SIDE_TITLES[side])}
        onPress={choose}
        style={[
          styles.box,
          {
            backgroundColor: bg.bgColorSecondary,
            borderColor: error ? theme.highColor : `${secondary}66`,
          },
        ]}
      >
        {url ? (
          <MinioFile
            uri={url}
            width="100%"
            height="100%"
            containerStyle={styles.photo}
            imageStyle={styles.picture}
          />
        ) : (
          <>
            <CardSample side={side} />
            <ThemeAppText lineHeight={20}>{t(SIDE_TITLES[side])}</ThemeAppText>
          </>
        )}
      </Touchable>
      {error && (
        <ThemeAppText
          accessibilityRole="alert"
          fontSize={12}
          lineHeight={16}
          tone="error"
          style={styles.error}
        >
          {error}
        </ThemeAppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    aspectRatio: 1.585,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 16,
    overflow: 'hidden',
  },
  photo: { ...StyleSheet.absoluteFill },
  picture: { width: '100%', height: '100%', borderRadius: 14 },
  error: { marginTop: 6 },
});
