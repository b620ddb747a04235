/** What has become of an invitation. */
export const INVITATION = { waiting: 100, accepted: 101, cancelled: 102, expired: 103, readOnly: 104 } as const;

/** Somebody with whom the user wants to share a home. */
export interface Invitation {
  mobileNo: string;
  /** What they will be there: 1 a member, 2 a visitor. */
  role: 1 | 2;
  /** One of `INVITATION`. */
  status: number;
  time: number;
}
