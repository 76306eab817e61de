import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';

export type FeatureItemProps = {
  iconName: IconName;
  iconWidth?: number;
  iconHeight?: number;
  iconStyle?: StyleProp<ViewStyle>;
  text: string;
  onPress: () => void;
};

/** Drawer entry, half as wide as its grid. */
export function FeatureItem(props: FeatureItemProps) {
  const { iconName, iconWidth = 24, iconHeight = 24, iconStyle, text, onPress } = props;
  return (
    <Touchable onPress={onPress} style={styles.cell}>
      <View style={styles.icon}>
        <SvgIcon name={iconName} width={iconWidth} height={iconHeight} style={iconStyle} />
      </View>
      <ThemeAppText bold lineHeight={18} style={styles.label}>
        {text}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cell: { width: '50%', alignItems: 'center', paddingHorizontal: 1 },
  // fixed height, so that the labels of a row are aligned
  icon: { height: 24, marginBottom: 10, alignItems: 'center', justifyContent: 'center' },
  label: { textAlign: 'center' },
});
