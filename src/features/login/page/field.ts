/** The box of every field on the login pages. */
export const LOGIN_FIELD = { height: 48, borderRadius: 24 } as const;
