import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { SvgIcon } from '@/ui/icons/SvgIcon';

type Props = { onWechat: () => void; onWeibo: () => void; onCopy: () => void };

export function FaqShareActions({ onWechat, onWeibo, onCopy }: Props) {
  const { t } = useTranslation();
  const targets = [
    { icon: 'wechat', label: t('actions.wechat'), onPress: onWechat },
    { icon: 'weibo', label: t('actions.weibo'), onPress: onWeibo },
    { icon: 'link', label: t('actions.link'), onPress: onCopy },
  ] as const;
  return (
    <View style={styles.row}>
      {targets.map(({ icon, label, onPress }) => (
        <IconButton
          key={icon}
          icon={<SvgIcon name={icon} size={36} />}
          label={label}
          lineHeight={18}
          tone="secondary"
          onPress={onPress}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 28, paddingVertical: 24, paddingHorizontal: 24 },
});
