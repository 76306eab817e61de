/** Web pages and contacts: links that the browser, the phone or the mail app of the system can open. */
export const isForSystem = (address: string) => /^(https?|mailto|tel|sms):/i.test(address);
