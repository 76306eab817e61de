import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { useToast } from '@/core/overlays/use-toast';
import { browserStyle } from '@/device/browser-style';
import { clipboard } from '@/device/clipboard';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  title: string;
  value?: string | number;
  isCopyable?: boolean;
  valueStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
};

/** Title with its value; long values wrap below the title. */
export function TradeOverviewItem({ title, value, isCopyable, valueStyle, onPress }: Props) {
  const { t } = useTranslation('trade');
  const { text } = useTheme();
  const { ToastSuccess } = useToast();
  const copy = async () => {
    await clipboard.copy(String(value));
    ToastSuccess(t('market.common.copySuccess', { title }));
  };
  return (
    <View style={styles.row}>
      <ThemeAppText lineHeight={20} tone="secondary" style={styles.title}>
        {title}
      </ThemeAppText>
      <View style={[styles.end, isCopyable && styles.long]}>
        <ThemeAppText
          accessibilityRole={onPress && 'link'}
          lineHeight={20}
          tone="secondary"
          onPress={onPress}
          style={[styles.value, valueStyle]}
        >
          {value || '-'}
        </ThemeAppText>
        {isCopyable && Boolean(value) && (
          <SvgIcon
            name="copy"
            size={16}
            color={text.textColorSecondary}
            label={t('common:actions.copy')}
            onPress={copy}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 30 },
  title: { maxWidth: '100%' },
  end: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
  /** Keeps a long address beside its title, where it breaks into several lines. */
  long: { flexBasis: 90 },
  value: { flexShrink: 1, textAlign: 'right', ...browserStyle({ wordBreak: 'break-word' }) },
});
