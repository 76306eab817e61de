import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { IconButton } from '@/ui/buttons/IconButton';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';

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
    <IconButton
      icon={
        <View style={styles.icon}>
          <SvgIcon name={iconName} width={iconWidth} height={iconHeight} style={iconStyle} />
        </View>
      }
      label={text}
      bold
      fontSize={14}
      lineHeight={18}
      gap={10}
      style={styles.cell}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  cell: { width: '50%', paddingHorizontal: 1 },
  // fixed height, so that the labels of a row are aligned
  icon: { height: 24, alignItems: 'center', justifyContent: 'center' },
});
