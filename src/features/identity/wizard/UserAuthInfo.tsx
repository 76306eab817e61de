import { Fragment, type ReactNode } from 'react';
import { useTranslation } from '@/localisation/i18n';
import { Calendar } from '@/ui/calendar/Calendar';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useSecretScreen } from '@/ui/SecretView';
import { IDCardCameraModal } from '../document/IDCardCameraModal';
import { UploadIDCardStep } from '../document/UploadIDCardStep';
import { AliyunCertifyWebview } from '../face/AliyunCertifyWebview';
import { UserInfoFormStep } from '../information/UserInfoFormStep';
import { OrgSelector } from '../organisation/OrgSelector';
import { TradePlatformStep } from '../organisation/TradePlatformStep';
import { dateOf } from '../record/certificate';
import { FaceVerifySection } from '../older-wizard/FaceVerifySection';
import { InviteCodeInput } from '../older-wizard/InviteCodeInput';
import { AuthFooterButtons } from './AuthFooterButtons';
import { AuthSteps } from './AuthSteps';
import type { Step } from './use-steps';
import { useUserAuthInfo } from './use-user-auth-info';

/** The verification of somebody on the mainland, step by step. */
export const UserAuthInfo = () => (
  <MainlandWizard order={['organisation', 'document', 'information']} />
);

/** The older order of the same verification: the face has a step of its own, at the end. */
export const StartingAuth = () => (
  <MainlandWizard order={['organisation', 'information', 'document', 'face']} />
);

function MainlandWizard({ order }: { order: readonly [Step, ...Step[]] }) {
  useSecretScreen();
  const { t } = useTranslation('user');
  const { organisationForm, informationForm, ...wizard } = useUserAuthInfo(order);
  const { user, step, maxStepNum, hasOrg, hasFaceStep, idType, changeIdType } = wizard;
  const { updateByField, organisation, photos, camera, calendar, face } = wizard;
  const pages: Readonly<Record<Step, ReactNode>> = {
    organisation: (
      <TradePlatformStep
        ref={organisationForm}
        user={user}
        orgList={organisation.orgList}
        onPress={organisation.open}
      >
        {hasFaceStep && (
          <InviteCodeInput
            inviteCode={user.inviteCode}
            setInviteCode={inviteCode =>
              wizard.setUser(old => ({ ...old, inviteCode, organizationId: '' }))
            }
            organizationId={user.organizationId}
            orgList={organisation.orgList}
            onChange={id => updateByField('organizationId', id)}
          />
        )}
      </TradePlatformStep>
    ),
    document: (
      <UploadIDCardStep
        user={user}
        idType={idType}
        // another kind of document would take away the number that was checked before
        onChangeIdType={hasFaceStep ? undefined : changeIdType}
        photos={photos}
        onOpenCamera={camera.open}
      />
    ),
    information: (
      <UserInfoFormStep
        ref={informationForm}
        user={user}
        idType={idType}
        onChangeIdType={changeIdType}
        hasEmail={wizard.hasEmail}
        updateByField={updateByField}
        onOpenCalendar={calendar.open}
        onReadBankCard={wizard.readBankCard}
        onReadIdCard={hasFaceStep ? wizard.readIdCard : undefined}
        hasMailingAddress={hasFaceStep}
      />
    ),
    face: <FaceVerifySection status={wizard.certifyStatus} onPress={() => face.setVisible(true)} />,
  };
  return (
    <SafeAreaViewPage showTopBgImg bottomInset topNavBarProps={{ title: wizard.title }}>
      <AuthSteps step={step} maxStepNum={maxStepNum} />
      <PageSlider currentIndex={step - 1}>
        {wizard.kinds.map(kind => (
          <Fragment key={kind}>{pages[kind]}</Fragment>
        ))}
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
