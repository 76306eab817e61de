import { BASE_URL } from '@/core/environments';

/**
 * The picture of an image captcha. The app makes the key up, loads the picture as a plain image, and hands
 * in what the user reads with the same key.
 */
export const captchaPicture = (key: string) => `${BASE_URL}/auth/code/image?randomStr=${key}`;
