import type { ReactNode } from 'react';
import type { View } from 'react-native';
import type { Unsubscribe } from './system';

export type Clipboard = { copy(text: string): Promise<void>; read(): Promise<string> };

export type Links = {
  /** Opens an address outside the app; false when nothing can open it. */
  open(address: string): Promise<boolean>;
  /** Notifies of links opened while the app is running. */
  subscribe(listener: (address: string) => void): Unsubscribe;
  /** The link that started the app, or a newer one, until `forget` is called. */
  initial(): Promise<string | null>;
  /** Call this for a link that has been opened: `initial` would return it again after a hot update. */
  forget(): void;
};

export type BackButton = {
  /** Calls the newest listener first and stops at the first one that returns true. */
  subscribe(listener: () => boolean): Unsubscribe;
};

export type DialogFocus = {
  /** Called before the content of a dialog appears, whose own fields may open the keyboard again. */
  closeKeyboard(): void;
  /**
   * Moves the focus into a newly opened dialog. The returned function restores the previous focus.
   */
  enter(dialog: View): () => void;
};

/**
 * Worklet that returns the release velocity of a drag, in points per second. It uses the timestamps
 * of the touch events, so that the result is right on a busy phone, too.
 */
export type FingerSpeed = (drag: { velocityX: number; velocityY: number }) => {
  x: number;
  y: number;
};

export type EachTouchProps = { onTouch: () => void; children: ReactNode };

export type HardwareKeys = {
  /**
   * Reports keys of a hardware keyboard by name ("7", "Backspace", "Enter") while `pad` is
   * reachable and no text field has the focus. The listener returns true for keys that it handled.
   */
  subscribe(pad: View, listener: (key: string) => boolean): Unsubscribe;
};

export type SharedPage = { title: string; description: string; address: string };

export type Share = {
  /** Shares a text through the system's share sheet. */
  text(message: string, title?: string): Promise<void>;
  /** Shares a file through the system's share sheet. */
  file(uri: string, type: string): Promise<void>;
};
