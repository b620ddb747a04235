import type { ValueOf } from "./ValueOf";

/** One item of the configuration that moves from a broken device to its replacement. */
export const CONFIGURE_STATUS = { notConfigure: 0, configuring: 1, configureFail: 2, configureSuccess: 3 } as const;
export type ConfigureStatus = ValueOf<typeof CONFIGURE_STATUS>;

/** The whole replacement. Its numbers differ from those of `CONFIGURE_STATUS`: never compare the two. */
export const TOTAL_CONFIGURE_STATUS = { configuring: 0, configureFail: 1, configureSuccess: 2 } as const;
export type TotalConfigureStatus = ValueOf<typeof TOTAL_CONFIGURE_STATUS>;
