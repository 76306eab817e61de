/** Style of all fields on the login pages. */
export const LOGIN_FIELD = { height: 48, borderRadius: 24 } as const;
