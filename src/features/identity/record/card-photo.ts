import { log } from '@/core/log';
import { MyAlert } from '@/core/overlays/alert';
import { pickPhoto } from '@/media/upload/pick-photo';

/** Pixels of a photographed card: its proportions at 10 a millimetre. */
export const CARD_SIZE = { width: 856, height: 540 };

/** Nothing could be read from the photo of a card. */
export const showUnreadable = () =>
  MyAlert.alert('common:title.tips', 'user:startingAuth.tips.identifyFailed', [
    { text: 'common:actions.confirm', isLinearGradient: true },
  ]);

/**
 * A photo of a card from the library, as recognition takes it. Nothing when the user gives up, or is told
 * that the file is no photo.
 */
export const pickCardPhoto = async () => {
  try {
    const picked = await pickPhoto(CARD_SIZE);
    if (!picked) return undefined;
    const { file, originalSize } = picked;
    return { file: { ...file, name: `app-ocr-${Date.now()}.jpg` }, originalSize };
  } catch (error) {
    log('No photo of a card could be picked', error);
    showUnreadable();
    return undefined;
  }
};
