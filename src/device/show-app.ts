/** Phones start the registered component by themselves. */
export const showApp = (_component: string) => {};
