import { StyleSheet, View, type FlexAlignType } from 'react-native';
import { AppText } from '@/ui/AppText';
import { StatusPicture, type StatusPictureName } from '@/ui/pictures/StatusPicture';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';

type Kind = { color: string; picture: StatusPictureName };

const KINDS = {
  default: { color: COLORS.secondary, picture: 'wait' },
  wait: { color: '#FDEC7C', picture: 'wait' },
  warning: { color: '#FDEC7C', picture: 'warning' },
  success: { color: COLORS.green, picture: 'success' },
  failed: { color: COLORS.red, picture: 'fail' },
  partly: { color: '#3BA7E4', picture: 'partly' },
  submitted: { color: COLORS.primary, picture: 'submitted' },
  reject: { color: COLORS.textSecondary, picture: 'revoked' },
} as const satisfies Record<string, Kind>;

export type StatusType = keyof typeof KINDS;

type Props = {
  type?: StatusType;
  /** Six-digit hex colour. Default: the colour of the type. */
  color?: string;
  statusText?: string;
  /** Label if `statusText` is empty. */
  children?: string;
  /** Shows the icon of the type. */
  icon?: boolean;
  align?: FlexAlignType;
};

/** Status label on a pale background in the colour of the status. */
export function StatusTag(props: Props) {
  const { type, statusText, children, icon, align = 'flex-start' } = props;
  const { text } = useTheme();
  const color = props.color ?? KINDS[type ?? 'default'].color;
  const picture = type && icon ? KINDS[type].picture : undefined;
  return (
    <View style={[styles.chip, { alignSelf: align, backgroundColor: `${color}2A` }]}>
      {picture && (
        <View style={[styles.icon, { backgroundColor: color }]}>
          <StatusPicture name={picture} />
        </View>
      )}
      <AppText
        numberOfLines={2}
        style={[styles.label, !picture && styles.alone, { color: text.textColorPrimary }]}
      >
        {statusText || children}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 22,
    maxWidth: '100%',
    borderRadius: 10,
    paddingHorizontal: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 14, height: 14, borderRadius: 7, alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1, marginLeft: 4, fontSize: 12, lineHeight: 14 },
  /** Centres a label without an icon. */
  alone: { marginRight: 4 },
});
