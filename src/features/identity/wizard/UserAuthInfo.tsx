import { useTranslation } from '@/localisation/i18n';
import { Calendar } from '@/ui/calendar/Calendar';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { IDCardCameraModal } from '../document/IDCardCameraModal';
import { UploadIDCardStep } from '../document/UploadIDCardStep';
import { AliyunCertifyWebview } from '../face/AliyunCertifyWebview';
import { UserInfoFormStep } from '../information/UserInfoFormStep';
import { OrgSelector } from '../organisation/OrgSelector';
import { TradePlatformStep } from '../organisation/TradePlatformStep';
import { dateOf } from '../record/certificate';
import { AuthFooterButtons } from './AuthFooterButtons';
import { AuthSteps } from './AuthSteps';
import { useUserAuthInfo } from './use-user-auth-info';

/** The verification of somebody on the mainland, step by step. */
export function UserAuthInfo() {
  const { t } = useTranslation('user');
  const { organisationForm, informationForm, ...wizard } = useUserAuthInfo();
  const { user, step, maxStepNum, hasOrg, idType, changeIdType, updateByField } = wizard;
  const { organisation, photos, camera, calendar, face } = wizard;
  return (
    <SafeAreaViewPage showTopBgImg bottomInset topNavBarProps={{ title: wizard.title }}>
      <AuthSteps step={step} maxStepNum={maxStepNum} />
      <PageSlider currentIndex={step - 1}>
        {!hasOrg && (
          <TradePlatformStep
            ref={organisationForm}
            user={user}
            orgList={organisation.orgList}
            onPress={organisation.open}
          />
        )}
        <UploadIDCardStep
          user={user}
          idType={idType}
          onChangeIdType={changeIdType}
          photos={photos}
          onOpenCamera={camera.open}
        />
        <UserInfoFormStep
          ref={informationForm}
          user={user}
          idType={idType}
          onChangeIdType={changeIdType}
          hasEmail={wizard.hasEmail}
          updateByField={updateByField}
          onOpenCalendar={calendar.open}
          onReadBankCard={wizard.readBankCard}
        />
      </PageSlider>
      <AuthFooterButtons
        onPrev={wizard.goToPrevious}
        onNext={wizard.clickNextStep}
        label={wizard.mainButton}
      />

      {!hasOrg && <OrgSelector {...organisation.selector} />}
      {camera.side && (
        <IDCardCameraModal side={camera.side} onClose={camera.close} onSuccess={camera.keep} />
      )}
      <Calendar
        show={calendar.show}
        format="YYYY-MM-DD"
        maxDate={new Date()}
        defaultDate={dateOf(user.birthdate)}
        allowSameDay
        confirmText={t('startingAuth.actions.confirm')}
        onConfirm={birthdate => updateByField('birthdate', birthdate ?? '')}
        onClose={calendar.onClose}
      />
      <AliyunCertifyWebview user={user} {...face} />
    </SafeAreaViewPage>
  );
}
