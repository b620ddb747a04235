import type { PickedPicture } from "../phone/types";

/** A picture inside the body of a request. */
export interface MultipartFile {
  /** A data address, with the media type. */
  base64: string;
  filename: string;
}

export interface PictureUpload {
  type: "saas-user-icon";
  multipartFiles: MultipartFile[];
}

/** The fields with which any request carries pictures. */
export const pictureUpload = (pictures: readonly PickedPicture[]): PictureUpload => ({
  type: "saas-user-icon",
  multipartFiles: pictures.map(({ mime, data, filename }) => ({
    base64: `data:${mime};base64,${data}`,
    filename: filename || "qv.jpeg",
  })),
});
