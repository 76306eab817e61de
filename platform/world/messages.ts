/** A notice to a user. */
export type Message = { accountId: string; isRead: boolean };
