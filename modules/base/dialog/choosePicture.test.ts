/*
 * Drives `choosePicture` on the simulated phone by the texts of its buttons, then reads the
 * recorded picker calls, the toasts and the pictures handed back. Each test starts with a phone of
 * its own, on which `openSheet` has just opened the choice of sources.
 */
import { startPhone } from "../../../simulator/driver";
import { pictureUpload } from "../cloud/pictures";
import type { PickedPicture } from "../phone/types";
import { choosePicture } from "./choosePicture";

/**
 * `picked` fills only when `onPicked` runs, so an empty list proves that a refused or abandoned
 * pick hands nothing over.
 */
async function openSheet() {
  const phone = await startPhone();
  const picked: PickedPicture[] = [];
  choosePicture("修改头像", (picture) => picked.push(picture));
  return { phone, picked };
}

// The camera row expects the name that `pictureUpload` falls back to when a picture has none.
test.each([
  { from: "相册", photo: "爸爸", source: "album", quality: 0.5, filename: "man.png" },
  { from: "拍照", photo: "拍摄", source: "camera", quality: 0.3, filename: "qv.jpeg" },
])("a picture from $from is cropped, and sent as $filename", async ({ from, photo, source, quality, filename }) => {
  const { phone, picked } = await openSheet();
  await phone.press(from);
  await phone.press(photo);
  const crop = { width: 300, height: 300, cropping: true, includeBase64: true, compressImageQuality: quality };
  expect(phone.calls("Picker.pick")).toEqual([
    [source, { ...crop, cropperChooseText: "选择", cropperCancelText: "取消" }],
  ]);
  expect(pictureUpload(picked)).toEqual({
    type: "saas-user-icon",
    multipartFiles: [{ base64: `data:image/png;base64,${picked[0]!.data}`, filename }],
  });
});

test("a missing permission is explained first, and a refused one is told", async () => {
  const { phone, picked } = await openSheet();
  phone.state.permissions.camera = false;
  await phone.press("拍照");
  expect(phone.dialog).toMatchObject({ title: "权限声明", message: "获取相机权限：用于拍摄图片，进行后续的修改头像" });
  // The picker has to wait for 开启; until then only the explanation is open.
  expect(phone.calls("Picker.pick")).toEqual([]);
  await phone.press("开启");
  await phone.press("拒绝");
  expect([phone.toasts, picked]).toEqual([["相机权限受限"], []]);
});

test("the album needs no explanation on a new Android, and leaving it says nothing", async () => {
  const { phone, picked } = await openSheet();
  phone.state.permissions.photos = false;
  await phone.press("相册");
  await phone.press("允许");
  // Leaving the album brings no picture and none of the codes in `refusals`, hence no toast.
  phone.screen.dismiss(phone.dialog!);
  await phone.pass(100);
  expect([phone.toasts, picked]).toEqual([[], []]);
});
