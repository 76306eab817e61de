import { ThemeAppText } from '@/ui/theme/components';
import { RightActionBar } from './RightActionBar';

/** Top bar of a main tab, with its title on the left, and search and messages on the right. */
export const tabTopBar = (title: string) => ({
  showGoBack: false,
  renderLeft: (
    <ThemeAppText role="heading" fontSize={21} bold>
      {title}
    </ThemeAppText>
  ),
  renderRight: <RightActionBar />,
});
