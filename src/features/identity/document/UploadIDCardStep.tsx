import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { scrollIntoSight } from '@/ui/page/reveal';
import { ThemeAppText } from '@/ui/theme/components';
import type { UserCertificateForm } from '../api';
import { Selector } from '../fields/Selector';
import { useIdTypeChoice } from '../fields/use-id-type-choice';
import { photoOf } from '../record/certificate';
import type { IdType } from '../record/lists';
import { UploadAttachment } from './UploadAttachment';
import type { Side, useIdPhotos } from './use-id-photos';

const NOTICE_COLOR = '#FDC571';
const SIDES = [1, 2] as const;

type Props = {
  user: UserCertificateForm;
  idType: IdType;
  /** Without it, the document type can't be changed. */
  onChangeIdType?: (type: IdType) => void;
  photos: ReturnType<typeof useIdPhotos>;
  onOpenCamera: (side: Side) => void;
};

/** Wizard step for the document type and a photo of each side. */
export function UploadIDCardStep({ user, idType, onChangeIdType, photos, onOpenCamera }: Props) {
  const { t } = useTranslation('user');
  const { types, choose } = useIdTypeChoice(type => onChangeIdType?.(type));
  const scroller = useRef<ScrollView>(null);
  const boxes = useRef<Partial<Record<Side, View | null>>>({});
  useEffect(() => {
    const invalid = SIDES.find(side => photos.errors[side]);
    if (invalid) void scrollIntoSight(scroller.current, boxes.current[invalid] ?? null);
  }, [photos.errors]);
  return (
    <ScrollView
      ref={scroller}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <View style={styles.notice}>
        <SvgIcon name="authCenterTips" size={14} color={NOTICE_COLOR} style={styles.icon} />
        <ThemeAppText fontSize={12} lineHeight={18} color={NOTICE_COLOR} style={styles.text}>
          本次采集实名信息，用于开通相关服务及账户安全防护。依据您已同意的《隐私政策》，我们将严格保护您的身份隐私，请填写本人真实有效信息，感谢您的信任！
        </ThemeAppText>
      </View>
      {onChangeIdType && (
        <Selector
          label={t('startingAuth.form.idType')}
          data={types}
          value={idType}
          onPress={choose}
        />
      )}
      {SIDES.map(side => (
        <UploadAttachment
          key={side}
          ref={box => {
            boxes.current[side] = box;
          }}
          side={side}
          url={photoOf(user, side)}
          error={photos.errors[side]}
          onPick={() => photos.pick(side)}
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
