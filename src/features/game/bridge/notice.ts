import { MessageBox, type MessageBoxButton } from '@/core/overlays/message-box';

/** What the page of a game has to say by itself. It lies above the alerts, and so never replaces a question. */
export const notice = (title: string, message: unknown, buttons?: MessageBoxButton[]) =>
  MessageBox.show({ title, message: String(message ?? ''), buttons, showClose: false });
