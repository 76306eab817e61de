import { View } from 'react-native';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useSecretScreen } from '@/ui/SecretView';
import { OrgSelector } from '../organisation/OrgSelector';
import { TradePlatformStep } from '../organisation/TradePlatformStep';
import { AuthFooterButtons } from '../wizard/AuthFooterButtons';
import { AuthSteps } from '../wizard/AuthSteps';
import { EkycWebview } from './EkycWebview';
import { OverseasUserInfoForm } from './OverseasUserInfoForm';
import { useOverseasUserAuthInfo } from './use-overseas-user-auth-info';

/** Real-name verification of the overseas edition. */
export function OverseasUserAuth() {
  useSecretScreen();
  const { organisationForm, informationForm, ...wizard } = useOverseasUserAuthInfo();
  const { user, step, maxStepNum, hasOrg, idType, updateByField } = wizard;
  const { organisation, face } = wizard;
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: wizard.title }}>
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
          onChangeIdType={wizard.changeIdType}
          hasEmail={wizard.hasEmail}
          {...wizard.name}
          updateByField={updateByField}
        />
      </PageSlider>
      <AuthFooterButtons
        onPrev={wizard.goToPrevious}
        onNext={wizard.clickNextStep}
        label={wizard.mainButton}
      />

      {!hasOrg && <OrgSelector {...organisation.selector} />}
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
