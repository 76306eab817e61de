import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';

type Props = {
  /** Says that there are none. */
  text: string;
  /** Given when they could not be read. */
  retry?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** What stands in place of the roadmaps. */
export function NoRoadmaps({ text, retry, style }: Props) {
  const { t } = useTranslation();
  return (
    <LottieEmpty
      text={retry ? t('error.requestFailed') : text}
      onPress={retry}
      containerStyle={style}
    />
  );
}
