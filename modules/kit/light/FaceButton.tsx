import { IconButton } from "../../base/widget/button/IconButton";
import { images } from "./resource/images";
import { strings } from "./resource/strings";

/** Turns the wheel over: it shows the face that the wheel doesn't. */
export const FaceButton = ({ isColor, onPress }: { isColor: boolean; onPress: () => void }) => (
  <IconButton
    label={isColor ? strings.toWhite : strings.toColors}
    icon={isColor ? images.cw_small_wheel() : images.rgb_small_wheel()}
    size={32}
    onPress={onPress}
  />
);
