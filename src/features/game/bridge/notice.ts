import { MessageBox, type MessageBoxButton } from '@/core/overlays/message-box';

/**
 * Shows a message from the game page. It appears above alerts, so it never replaces a question to the user.
 */
export const notice = (title: string, message: unknown, buttons?: MessageBoxButton[]) =>
  MessageBox.show({ title, message: String(message ?? ''), buttons, showClose: false });
