import { scale } from "../../base/resource/dimens";

/** A scene's cover in a row. It keeps its wide shape: a square would cut off the drawing at its right end. */
export const sceneCover = { width: scale(72), height: scale(28), borderRadius: scale(6) };
