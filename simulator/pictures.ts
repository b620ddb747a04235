/** The address of a picture that the simulated cloud serves. */
export const picture = (name: string): string => `/pictures/${name}.png`;
export const photo = (name: string): string => `/pictures/${name}.jpg`;

/** The photos on the phone, by what the picker calls them. */
export const ALBUM = { 自拍: "person/friend", 爸爸: "person/man", 奶奶: "person/grandmother", 吊灯: "pendant-on" };
export const CAMERA_SHOT = { 拍摄: "gateway-screen" };

/** Stands for a photo's bytes, in Base64. */
export const dataOf = (name: string): string => btoa(`the pixels of ${name}`);

/** The address under which the cloud keeps a photo that was sent to it; nothing when the data is no photo. */
export function addressOfUpload({ base64 }: { base64: string }): string | undefined {
  const names = Object.values({ ...ALBUM, ...CAMERA_SHOT });
  const name = names.find((each) => base64 === `data:image/png;base64,${dataOf(each)}`);
  return name && picture(name);
}
