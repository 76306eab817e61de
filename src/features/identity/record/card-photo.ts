import { log } from '@/core/log';
import { MyAlert } from '@/core/overlays/alert';
import { pickPhoto } from '@/media/upload/pick-photo';

/** Size of a card photo, at 10 pixels per millimetre. */
export const CARD_SIZE = { width: 856, height: 540 };

export const showRecognitionFailed = () =>
  MyAlert.alert('common:title.tips', 'user:startingAuth.tips.identifyFailed', [
    { text: 'common:actions.confirm', isLinearGradient: true },
  ]);

/** Lets the user pick a card photo from the library. Undefined after a cancel or for an unreadable file. */
export const pickCardPhoto = async () => {
  try {
    const picked = await pickPhoto(CARD_SIZE);
    if (!picked) return undefined;
    const { file, originalSize } = picked;
    return { file: { ...file, name: `app-ocr-${Date.now()}.jpg` }, originalSize };
  } catch (error) {
    log('Picking a card photo failed', error);
    showRecognitionFailed();
    return undefined;
  }
};
