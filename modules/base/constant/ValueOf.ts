/** Any of the values of a constant table. */
export type ValueOf<T> = T[keyof T];
