import { useStack } from '@/core/navigation/navigation';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import { useTranslation } from '@/localisation/i18n';
import { bankCardOCR } from '../api';
import { CardFacts } from '../record/CardFacts';
import { pickCardPhoto, showUnreadable } from '../record/card-photo';

/** Reads the number of a bank card from a photo. `take` receives what the user has confirmed. */
export function useBankCard(take: (cardNumber: string) => void) {
  const { t } = useTranslation('user');
  const { isOnTop } = useStack();
  const { showLoading, hideLoading } = useToast();
  return async () => {
    const photo = (await pickCardPhoto())?.file;
    if (!photo) return;
    // whoever leaves while choosing a photo shows it to nobody
    if (!isOnTop()) return files.remove(photo.uri);
    showLoading(t('startingAuth.loading.identifying'));
    const [, reading] = await bankCardOCR(photo);
    hideLoading();
    void files.remove(photo.uri);
    if (!isOnTop()) return;
    const cardNumber = reading?.cardNumber;
    if (!cardNumber) return showUnreadable();
    const facts = <CardFacts facts={[[t('startingAuth.form.bankCard'), cardNumber]]} />;
    if (await ask('user:startingAuth.form.bankCardTitle', facts)) take(cardNumber);
  };
}
