import { StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';

/** Delete button in the upper right corner of a tile. */
export function DeleteMark({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <SvgIcon
      name="close3"
      size={16}
      color="#000000"
      label={t('actions.delete')}
      onPress={onPress}
      containerStyle={styles.mark}
    />
  );
}

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: -7,
    right: -7,
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: '#FFFFFF',
  },
});
