/** No page can answer it: the system asks the user with whom to write or speak. */
export const isContact = (address: string) => /^(mailto|tel|sms):/i.test(address);
