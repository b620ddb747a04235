import { phone } from "../phone";
import type { PickedPicture } from "../phone/types";
import { CommonModal } from "../plugin/CommonModal";
import { Permission } from "../plugin/Permission";

const texts = { statement: "权限声明", cancel: "取消", open: "开启", choose: "选择" };

/** Where a picture can come from, in the order of the sheet. */
const SOURCES = [
  {
    source: "album",
    title: "相册",
    quality: 0.5,
    isPermitted: () => Permission.checkPhotoPermission(),
    need: "获取存储权限：用于访问图片、文件，进行后续的",
    refusals: ["E_PERMISSION_MISSING"],
    refused: "照片权限受限",
  },
  {
    source: "camera",
    title: "拍照",
    quality: 0.3,
    isPermitted: () => Permission.checkCameraPermission(),
    need: "获取相机权限：用于拍摄图片，进行后续的",
    refusals: ["E_PICKER_NO_CAMERA_PERMISSION", "E_PERMISSION_MISSING"],
    refused: "相机权限受限",
  },
] as const;

/** Side of the square to which a picture is cropped, in pixels. */
const SIDE = 300;

/** Opens the album (0) or the camera (1). Nothing comes back when the user cancels or the picker fails. */
async function openPicker(index: number): Promise<PickedPicture | undefined> {
  const from = SOURCES[index];
  if (!from) return undefined;
  try {
    return await phone.pickPicture(from.source, {
      width: SIDE,
      height: SIDE,
      cropping: true,
      includeBase64: true,
      compressImageQuality: from.quality,
      cropperChooseText: texts.choose,
      cropperCancelText: texts.cancel,
    });
  } catch (failure) {
    const { code } = (failure ?? {}) as { code?: string };
    if (from.refusals.some((refusal) => refusal === code)) CommonModal.showShort(from.refused);
    return undefined;
  }
}

/**
 * Lets the user take a photo or choose one. A permission that is missing is explained first, ending in `purpose`, such
 * as "修改头像"; the picker then asks the system itself. `onPicked` runs only when there is a picture, perhaps minutes later.
 */
export function choosePicture(purpose: string, onPicked: (picture: PickedPicture) => unknown): void {
  const pick = async (index: number) => {
    const picture = await openPicker(index);
    if (picture) onPicked(picture);
  };
  const explainAndPick = async (index: number) => {
    const from = SOURCES[index];
    if (!from) return;
    if (await from.isPermitted().catch(() => false)) return pick(index);
    CommonModal.showCustomDialog(texts.statement, from.need + purpose, [
      { text: texts.cancel },
      { text: texts.open, onPress: () => pick(index) },
    ]);
  };
  const titles = SOURCES.map(({ title }) => title);
  CommonModal.showActionSheet("", titles, (index) => void explainAndPick(index));
}
