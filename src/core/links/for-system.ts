/** Whether a link can be opened by the system's browser, phone, message or mail app. */
export const isForSystem = (address: string) => /^(https?|mailto|tel|sms):/i.test(address);
