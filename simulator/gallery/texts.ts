/** Longer than any place for it. */
export const longName = "客厅靠窗边上的那一盏可以调节色温的落地灯";
