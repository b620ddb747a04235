import { colors } from "../resource";

// What somebody is in a home
export const OWNER = 0;
const MEMBER = 1;
export const VISITOR = 2;

/** What the user can make of somebody who is invited. Its remark reads on through all three texts. */
export interface Role {
  roleType: number;
  title: string;
  remarkOne: string;
  /** Stands out. */
  remarkTheme: string;
  remarkTwo: string;
  isChecked: boolean;
}

export const ROLELIST: readonly Role[] = [
  {
    roleType: MEMBER,
    title: "家庭成员",
    remarkOne: "具有家庭内所有",
    remarkTheme: "设备管理、场景管理、自动化管理、普通账号",
    remarkTwo: "管理的权限",
    isChecked: false,
  },
  {
    roleType: VISITOR,
    title: "访客",
    remarkOne: "具有家庭内所有",
    remarkTheme: "设备控制、场景控制",
    remarkTwo: "的权限",
    isChecked: false,
  },
];

/** What somebody may make of others: a member invites visitors only, a visitor nobody. */
export function rolesToGive(own: number): readonly Role[] {
  if (own === OWNER) return ROLELIST;
  return own === MEMBER ? ROLELIST.filter(({ roleType }) => roleType === VISITOR) : [];
}

/** What has become of an invitation, by its `statusCode`. */
export const SHARESTATUS: Readonly<Record<string, { text: string; color: string }>> = {
  100: { text: "等待接收", color: colors.colorTheme },
  101: { text: "已接受邀请", color: colors.colorFontMain },
  102: { text: "已取消", color: colors.colorFontRemark },
  103: { text: "已失效", color: colors.colorFontRemark },
  104: { text: "只读", color: colors.colorFontRemark },
};

/** The `statusCode` of an invitation that has lapsed: its row has no delete mark. */
export const EXPIRED = 103;
