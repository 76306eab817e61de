import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { goBack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';

export function BackButton({ onPress = goBack }: { onPress?: () => void }) {
  const { t } = useTranslation();
  const screen = useContext(NavigationContext);
  const press = () => {
    // ignores the second tap of a double tap, when the screen is already closing
    if (screen?.isFocused() ?? true) onPress();
  };
  return (
    <Touchable
      accessibilityLabel={t('actions.back')}
      touchMargin={20}
      onPress={press}
      style={styles.button}
    >
      <SvgIcon name="left-arrow" size={16} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 36, minHeight: 36, alignItems: 'flex-start', justifyContent: 'center' },
});
