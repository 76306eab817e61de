import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { getOrgByInviteCode } from '@/features/login/api';
import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';
import { ThemeAppText } from '@/ui/theme/components';
import { AuthInputForm } from '../fields/AuthInputForm';
import { isUnfinishedCode, type OrganisationOption } from '../organisation/options';

type Props = {
  inviteCode: string;
  /** Called on every change. Must also clear the organisation of the previous code. */
  setInviteCode: (inviteCode: string) => void;
  /** Id of the chosen organisation. */
  organizationId?: string;
  orgList: readonly OrganisationOption[];
  /** Called with the id of the code's organisation. */
  onChange: (organizationId: string) => void;
};

/** Invite code field that selects the organisation of the entered code. */
export function InviteCodeInput(props: Props) {
  const { inviteCode, setInviteCode, organizationId, orgList, onChange } = props;
  const { t } = useTranslation('user');
  const isComplete = !isUnfinishedCode(inviteCode);
  const lookup = useRequest(() => getOrgByInviteCode(inviteCode), [inviteCode], {
    when: isComplete,
  });
  const id = isComplete ? lookup.data?.id : undefined;
  const isOffered = orgList.some(({ value }) => value === id);

  const choose = useEffectEvent(() => {
    if (id && id !== organizationId) onChange(id);
  });
  useEffect(() => {
    if (isOffered) choose();
  }, [id, isOffered]);

  const problem = () => {
    if (!isComplete || lookup.loading || lookup.error) return undefined;
    if (!id) return t('startingAuth.tips.invalidInviteCode');
    const isUnknown = orgList.length > 0 && !isOffered && id !== organizationId;
    return isUnknown ? t('startingAuth.tips.noOrgFound') : undefined;
  };
  return (
    <View style={styles.field}>
      <AuthInputForm
        label={t('startingAuth.form.inviteCode')}
        required={false}
        placeholder={t('startingAuth.form.inviteCodePlaceholder')}
        maxLength={8}
        value={inviteCode}
        onChangeText={setInviteCode}
        suffix={isComplete && lookup.loading && <Loading size={30} style={styles.spinner} />}
      />
      <ThemeAppText
        accessibilityRole="alert"
        fontSize={12}
        lineHeight={16}
        tone="error"
        style={styles.problem}
      >
        {problem()}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 8 },
  // offsets the empty margin of the animation
  spinner: { marginRight: -6 },
  problem: { minHeight: 16, marginTop: 6 },
});
