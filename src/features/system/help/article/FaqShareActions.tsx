import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { onWechat: () => void; onWeibo: () => void; onCopy: () => void };

export function FaqShareActions({ onWechat, onWeibo, onCopy }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Way icon="wechat" label={t('actions.wechat')} onPress={onWechat} />
      <Way icon="weibo" label={t('actions.weibo')} onPress={onWeibo} />
      <Way icon="link" label={t('actions.link')} onPress={onCopy} />
    </View>
  );
}

type WayProps = { icon: IconName; label: string; onPress: () => void };

function Way({ icon, label, onPress }: WayProps) {
  return (
    <Touchable onPress={onPress} style={styles.way}>
      <SvgIcon name={icon} size={36} />
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {label}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 28, paddingVertical: 24, paddingHorizontal: 24 },
  way: { alignItems: 'center', gap: 8 },
});
