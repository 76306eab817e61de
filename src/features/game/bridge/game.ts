import type { Transport } from './transport';

/** A game on the screen, as its actions know it. */
export type Game = Transport & {
  /** Where its page comes from. */
  address: string;
  /** The file of a picture of what the game shows. */
  captureScreenshot: () => Promise<string>;
  /** Hides the screen's own controls, which would be in the picture. */
  onScreenshotOverlayChange: (active: boolean) => Promise<void>;
  /** False once the screen has closed, or a link has covered it: nothing is asked of the user then. */
  isOpen: () => boolean;
  /** Closes the screen. */
  leave: () => void;
};
