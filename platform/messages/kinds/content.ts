import type { Translated } from '../../base/translated';
import type { World } from '../../base/world';
import type { Message } from '../messages';

export type Content = {
  title: Translated;
  /** HTML. */
  content: Translated;
  /** Status of the related business; 0 awaits the user's response. */
  status?: number;
  /** Time of the last status change. */
  changed?: number;
  /** Additional data for the app. */
  extra?: object;
  projectName?: Translated;
};

/** Creates the current content of a message; undefined if its subject no longer exists. */
export type Kind = (world: World, message: Message) => Content | undefined;

/** Escapes user names for HTML. */
export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, sign => `&#${sign.codePointAt(0) ?? 0};`);

export const notice =
  (title: Translated, content: Translated): Kind =>
  () => ({ title, content });
