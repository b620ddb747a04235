export const images = {
  addPass: () => require("../resource/keys/add_pass.png"),
  addFinger: () => require("../resource/keys/add_finger.png"),
  addFace: () => require("../resource/keys/add_face.png"),
  // a face, and the frame around it
  addFaceTwo: () => require("../resource/keys/add_face_two.png"),
  addFaceBorder: () => require("../resource/keys/add_face_border.png"),
  /** The right one; the left is its mirror image. */
  hand: () => require("../resource/keys/hand.png"),
  share: () => require("../resource/keys/share.png"),
  /** By the number of accepted presses. */
  fingerPrint: [
    () => require("../resource/keys/zero.png"),
    () => require("../resource/keys/one.png"),
    () => require("../resource/keys/two.png"),
    () => require("../resource/keys/three.png"),
    () => require("../resource/keys/four.png"),
    () => require("../resource/keys/five.png"),
    () => require("../resource/keys/six.png"),
  ],
};
