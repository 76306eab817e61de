import { useStack } from '@/core/navigation/navigation';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { isUnanswered } from '@/core/request/result';
import { files } from '@/device/files';
import { useTranslation } from '@/localisation/i18n';
import { bankCardOCR } from '../api';
import { CardFacts } from '../record/CardFacts';
import { pickCardPhoto, showRecognitionFailed } from '../record/card-photo';

/** Recognises the number of a bank card on a photo. `onConfirm` receives the number that the user confirmed. */
export function useBankCard(onConfirm: (cardNumber: string) => void) {
  const { t } = useTranslation('user');
  const { isOnTop } = useStack();
  const { showLoading, hideLoading } = useToast();
  return async () => {
    const photo = (await pickCardPhoto())?.file;
    if (!photo) return;
    // the photo is not uploaded if the user has left the screen
    if (!isOnTop()) return files.remove(photo.uri);
    showLoading(t('startingAuth.loading.identifying'));
    const [error, reading] = await bankCardOCR(photo);
    hideLoading();
    void files.remove(photo.uri);
    // a failed request says nothing about the photo
    if (!isOnTop() || (error && isUnanswered(error))) return;
    const cardNumber = reading?.cardNumber;
    if (!cardNumber) return showRecognitionFailed();
    const facts = <CardFacts facts={[[t('startingAuth.form.bankCard'), cardNumber]]} />;
    if (await ask('user:startingAuth.form.bankCardTitle', facts)) onConfirm(cardNumber);
  };
}
