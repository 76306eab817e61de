import { Fragment, type ReactNode } from 'react';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useSecretScreen } from '@/ui/SecretView';
import { IDCardCameraModal } from '../document/IDCardCameraModal';
import { UploadIDCardStep } from '../document/UploadIDCardStep';
import { AliyunCertifyWebview } from '../face/AliyunCertifyWebview';
import { UserInfoFormStep } from '../information/UserInfoFormStep';
import { OrgSelector } from '../organisation/OrgSelector';
import { TradePlatformStep } from '../organisation/TradePlatformStep';
import { FaceVerifySection } from '../older-wizard/FaceVerifySection';
import { InviteCodeInput } from '../older-wizard/InviteCodeInput';
import { AuthFooterButtons } from './AuthFooterButtons';
import { AuthSteps } from './AuthSteps';
import type { Step } from './use-steps';
import { useUserAuthInfo } from './use-user-auth-info';

/** Real-name verification of the mainland edition. */
export const UserAuthInfo = () => (
  <MainlandWizard order={['organisation', 'document', 'information']} />
);

/** Legacy order of the steps, with the face verification as a step of its own. */
export const StartingAuth = () => (
  <MainlandWizard order={['organisation', 'information', 'document', 'face']} />
);

function MainlandWizard({ order }: { order: readonly [Step, ...Step[]] }) {
  useSecretScreen();
  const { organisationForm, informationForm, ...wizard } = useUserAuthInfo(order);
  const { user, step, maxStepNum, hasOrg, hasFaceStep, idType, changeIdType } = wizard;
  const { updateByField, organisation, photos, camera, face } = wizard;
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
        // changing the type would clear the number, which an earlier step has already checked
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
        onReadBankCard={wizard.readBankCard}
        onReadIdCard={hasFaceStep ? wizard.readIdCard : undefined}
        hasMailingAddress={hasFaceStep}
      />
    ),
    face: <FaceVerifySection status={wizard.certifyStatus} onPress={() => face.setVisible(true)} />,
  };
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: wizard.title }}>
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
      <AliyunCertifyWebview user={user} {...face} />
    </SafeAreaViewPage>
  );
}
