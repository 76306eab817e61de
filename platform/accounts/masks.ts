import type { Account } from './accounts';

/** Names and phone numbers as other users see them. */
export const maskedName = ({ certificate, nickname }: Account) => {
  const name = certificate?.realName ?? nickname;
  return name ? `${name.slice(0, 1)}**` : '***';
};

export const maskedPhone = ({ phone }: Account) => phone.replace(/^(.{3}).*(.{2})$/, '$1******$2');
