/** An area whose mobile numbers can sign in; `length` is the number of digits of such a number. */
export interface AreaCode {
  areaCode: string;
  area: string;
  length: number;
}

export const AREACODENORMAL = "+86";
/** In the order in which the chooser shows them. */
export const AREACODELIST: Readonly<Record<string, AreaCode>> = {
  "+86": { areaCode: "+86", area: "中国大陆", length: 11 },
  "+886": { areaCode: "+886", area: "中国台湾", length: 10 },
  "+852": { areaCode: "+852", area: "中国香港", length: 8 },
  "+853": { areaCode: "+853", area: "中国澳门", length: 8 },
};

/** As cloud and host expect a phone number: bare in the home area, else after the area's digits. */
export const fullNumber = (areaCode: string, phone: string): string =>
  areaCode === AREACODENORMAL ? phone : areaCode.replace("+", "") + phone;

// Of what the user types, only the length is tested.

export const isPhoneNumber = (areaCode: string, phone: string) => phone.length === AREACODELIST[areaCode]?.length;
export const isSmsCode = (code: string) => code.length === 4;
export const isPassword = ({ length }: string) => length >= 6 && length <= 12;
