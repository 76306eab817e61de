import type { Transport } from './transport';

/** Running game, as seen by the action handlers. */
export type Game = Transport & {
  /** URL of the game page. */
  address: string;
  /** Takes a screenshot and resolves to its file. */
  captureScreenshot: () => Promise<string>;
  /** Hides the app's controls while a screenshot is taken. */
  onScreenshotOverlayChange: (active: boolean) => Promise<void>;
  /** False after the screen was closed or covered. No dialogs are shown then. */
  isOpen: () => boolean;
  leave: () => void;
};
