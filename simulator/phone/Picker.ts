/*
 * Turns the user's taps into a picked picture: the permission question comes first, then a sheet
 * with one button for each picture to choose from. The promise stays pending until a button is
 * pressed or the sheet is dismissed.
 */
import type { PickedPicture, PictureSource } from "../../modules/base/phone/types";
import { ALBUM, CAMERA_SHOT, dataOf, picture } from "../pictures";
import type { Permissions } from "./Permissions";
import type { Phone } from "./Phone";

const failure = (code: string) => Object.assign(new Error(code), { code });

/** The phone's album and camera. Like the real ones, they ask for their permission themselves. */
export class Picker {
  constructor(
    private readonly phone: Phone,
    private readonly permissions: Permissions,
  ) {}

  async pick(source: PictureSource): Promise<PickedPicture> {
    const isCamera = source === "camera";
    const set = isCamera ? "camera" : "photos";
    await this.permissions.ask(set);
    // A refusal does not make `ask` throw, so the status has to be read again before the sheet
    // opens.
    if (this.permissions.status(set) !== "granted")
      throw failure(isCamera ? "E_PICKER_NO_CAMERA_PERMISSION" : "E_PERMISSION_MISSING");

    const name = await new Promise<string>((resolve, reject) => {
      this.phone.screen.show({
        kind: "sheet",
        title: isCamera ? "相机" : "选择照片",
        message: "",
        buttons: Object.entries(isCamera ? CAMERA_SHOT : ALBUM).map(([text, name]) => ({
          text,
          press: () => resolve(name),
        })),
        // Without this, a dismissed sheet would leave `pick` waiting forever.
        onDismiss: () => reject(failure("E_PICKER_CANCELLED")),
      });
    });
    // a photo that was just taken has no name
    const filename = isCamera ? undefined : `${name.split("/").at(-1)}.png`;
    return { path: picture(name), mime: "image/png", data: dataOf(name), filename };
  }
}
