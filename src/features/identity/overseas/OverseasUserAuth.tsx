import { View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Calendar } from '@/ui/calendar/Calendar';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { OrgSelector } from '../organisation/OrgSelector';
import { TradePlatformStep } from '../organisation/TradePlatformStep';
import { dateOf } from '../record/certificate';
import { AuthFooterButtons } from '../wizard/AuthFooterButtons';
import { AuthSteps } from '../wizard/AuthSteps';
import { EkycWebview } from './EkycWebview';
import { OverseasUserInfoForm } from './OverseasUserInfoForm';
import { useOverseasUserAuthInfo } from './use-overseas-user-auth-info';

/** The verification of somebody overseas. */
export function OverseasUserAuth() {
  const { t } = useTranslation('user');
  const { organisationForm, informationForm, ...wizard } = useOverseasUserAuthInfo();
  const { user, step, maxStepNum, hasOrg, idType, updateByField } = wizard;
  const { organisation, calendar, face } = wizard;
  return (
    <SafeAreaViewPage showTopBgImg bottomInset topNavBarProps={{ title: wizard.title }}>
      {hasOrg ? <View style={{ height: 16 }} /> : <AuthSteps step={step} maxStepNum={maxStepNum} />}
      <PageSlider currentIndex={step - 1}>
        {!hasOrg && (
          <TradePlatformStep
            ref={organisationForm}
            user={user}
            orgList={organisation.orgList}
            onPress={organisation.open}
          />
        )}
        <OverseasUserInfoForm
          ref={informationForm}
          user={user}
          idType={idType}
          setIdType={wizard.setIdType}
          hasEmail={wizard.hasEmail}
          {...wizard.name}
          updateByField={updateByField}
          onOpenCalendar={calendar.open}
        />
      </PageSlider>
      <AuthFooterButtons
        onPrev={wizard.goToPrevious}
        onNext={wizard.clickNextStep}
        label={wizard.mainButton}
      />

      {!hasOrg && <OrgSelector {...organisation.selector} />}
      <Calendar
        show={calendar.show}
        format="YYYY-MM-DD"
        maxDate={new Date()}
        defaultDate={dateOf(user.birthdate)}
        confirmText={t('startingAuth.actions.confirm')}
        onConfirm={birthdate => updateByField('birthdate', birthdate ?? '')}
        onClose={calendar.onClose}
      />
      <EkycWebview
        user={user}
        idType={idType}
        retryKey={face.retryKey}
        visible={face.visible}
        setVisible={face.setVisible}
        onCertifyResult={face.onEkycCertifyResult}
      />
    </SafeAreaViewPage>
  );
}
