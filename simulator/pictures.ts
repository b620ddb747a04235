/** The address of a picture that the simulated cloud serves. */
export const picture = (name: string): string => `/pictures/${name}.png`;
