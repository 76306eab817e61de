import { StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { useToast } from '@/core/overlays/use-toast';
import { clipboard } from '@/device/clipboard';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

type Props = { label: string; value: string | number | null | undefined; isCopy?: boolean };

/** Labelled value with a copy button. Touches outside the button reach the view behind it. */
export function UserInfoItem({ label, value, isCopy = true }: Props) {
  const { t } = useTranslation();
  const { ToastSuccess } = useToast();
  const copy = async () => {
    await clipboard.copy(String(value));
    ToastSuccess(`复制${label}成功`);
  };
  return (
    <View style={styles.row} pointerEvents="box-none">
      <View style={styles.text} pointerEvents="none">
        <ThemeAppText numberOfLines={1} fontSize={12} lineHeight={18} tone="secondary">
          {`${label}：${orDash(value)}`}
        </ThemeAppText>
      </View>
      {isCopy && value && (
        <SvgIcon
          name="copy"
          width={10}
          height={11.5}
          color={COLORS.textSecondary}
          label={t('actions.copy')}
          onPress={copy}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
});
