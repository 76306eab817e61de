/** Whether a touch goes into a field. A phone's fields keep their touches to themselves. */
export const isField = (_target: unknown) => false;
