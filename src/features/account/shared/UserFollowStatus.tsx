import { StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getUserFollowStatus, userFollow, userUnfollow } from '../api';
import { knownFollows } from './known-follows';

type Props = {
  userId: string;
  /** Initial state. Without it, the state is loaded. */
  followStatus?: boolean;
  /** Called with the new state after each change. */
  onChangeStatus?: (followed: boolean) => void;
};

/** Button to follow or unfollow a user. Don't show it for the logged-in user. */
export function UserFollowStatus({ userId, followStatus, onChangeStatus }: Props) {
  const { t } = useTranslation('system');
  const { bg, primary, secondary } = useTheme();
  const { ToastSuccess } = useToast();
  const isKnown = followStatus !== undefined;
  const status = useRequest(() => getUserFollowStatus(userId), [userId], { when: !isKnown });
  const known = knownFollows.useFacts(userId) ?? followStatus;
  const followed = known ?? false;

  const change = useAction(async () => {
    const [error] = await carryOut(
      quiet => (followed ? userUnfollow : userFollow)(userId, quiet),
      async quiet => {
        const [unread, current] = await getUserFollowStatus(userId, quiet);
        return !unread && Boolean(current) !== followed;
      },
    );
    if (error) return;
    ToastSuccess(t(`search.userFollow.${followed ? 'unfollowed' : 'followed'}`));
    knownFollows.change(userId, !followed);
    onChangeStatus?.(!followed);
  });
  const ask = () =>
    MyAlert.alert(
      t('search.userFollow.hint'),
      t(`search.userFollow.${followed ? 'unfollowConfirm' : 'followConfirm'}`),
      [
        { text: t('search.userFollow.close') },
        { text: t('search.userFollow.confirm'), isLinearGradient: true, onPress: change.run },
      ],
    );

  if (known === undefined && status.error) {
    return <TextLink onPress={status.reload}>{t('common:actions.reload')}</TextLink>;
  }
  return (
    <Touchable
      touchMargin={8}
      aria-selected={followed}
      onPress={ask}
      style={[styles.pill, { backgroundColor: followed ? bg.bgColorSecondary : primary }]}
    >
      <ThemeAppText fontSize={12} lineHeight={18} color={followed ? secondary : undefined}>
        {followed ? t('common:actions.followed') : `+ ${t('common:actions.follow')}`}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: 70,
    height: 26,
    paddingHorizontal: 8,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
