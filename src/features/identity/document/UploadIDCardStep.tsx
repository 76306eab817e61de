import { ScrollView, StyleSheet, View } from 'react-native';
import { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import type { UserCertificateForm } from '../api';
import { Selector } from '../fields/Selector';
import { useIdTypeChoice } from '../fields/use-id-type-choice';
import { pickCardPhoto } from '../record/card-photo';
import { photoOf } from '../record/certificate';
import type { IdType } from '../record/lists';
import { UploadAttachment } from './UploadAttachment';
import type { Side, useIdPhotos } from './use-id-photos';

const LARGEST_BYTES = 10 * 1024 * 1024;
const NOTICE_COLOR = '#FDC571';

type Props = {
  user: UserCertificateForm;
  idType: IdType;
  onChangeIdType: (type: IdType) => void;
  photos: ReturnType<typeof useIdPhotos>;
  onOpenCamera: (side: Side) => void;
};

/** The kind of document, and a photo of each of its sides. */
export function UploadIDCardStep({ user, idType, onChangeIdType, photos, onOpenCamera }: Props) {
  const { t } = useTranslation('user');
  const { ToastFail } = useToast();
  const { types, choose } = useIdTypeChoice(onChangeIdType);
  const pick = async (side: Side) => {
    const photo = await pickCardPhoto();
    if (!photo) return;
    if (photo.originalSize <= LARGEST_BYTES) return photos.handleFileProcessing(photo.file, side);
    ToastFail('文件大小不能超过 10MB');
    return files.remove(photo.file.uri);
  };
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <View style={styles.notice}>
        <SvgIcon name="authCenterTips" size={14} color={NOTICE_COLOR} style={styles.icon} />
        <ThemeAppText fontSize={12} lineHeight={18} color={NOTICE_COLOR} style={styles.text}>
          本次采集实名信息，用于开通相关服务及账户安全防护。依据您已同意的《隐私政策》，我们将严格保护您的身份隐私，请填写本人真实有效信息，感谢您的信任！
        </ThemeAppText>
      </View>
      <Selector
        label={t('startingAuth.form.idType')}
        data={types}
        value={idType}
        onPress={choose}
      />
      {([1, 2] as const).map(side => (
        <UploadAttachment
          key={side}
          side={side}
          url={photoOf(user, side)}
          error={photos.errors[side]}
          onPick={() => pick(side)}
          onShoot={() => onOpenCamera(side)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 20, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  notice: {
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(253, 197, 113, 0.1)',
  },
  icon: { marginTop: 2 },
  text: { flex: 1 },
});
