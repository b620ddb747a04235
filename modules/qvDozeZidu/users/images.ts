/**
 * Bundled pictures for the user pages, each behind a function so that its require runs when the
 * picture is asked for, and a choice between a user's own picture and the bundled head.
 */
export const images = {
  lock_add_user_icon: () => require("../resource/keys/lock_add_user_icon.png"),
  lock_ungroup_icon: () => require("../resource/keys/lock_ungroup_icon.png"),
  user_manager_dianji_icon: () => require("../resource/keys/user_manager_dianji_icon.png"),
  userHead: () => require("../resource/keys/user_head.png"),
  /** By the cloud's names for the kinds of key. */
  kinds: {
    fingerprint: () => require("../resource/keys/finger_pass.png"),
    cipher: () => require("../resource/keys/num_pass.png"),
    card: () => require("../resource/keys/card_pass.png"),
    face: () => require("../resource/keys/face_pass.png"),
  },
};

/**
 * Null, an empty text or anything else that isn't text gets the bundled head.
 */
export const headOf = (avatar: unknown) => (typeof avatar === "string" && avatar ? { uri: avatar } : images.userHead());
