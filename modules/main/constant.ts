// Login pages, by their routes
export const CODELOGIN = "CodeLogin";
export const PASSWORDLOGIN = "PasswordLogin";
export const FORGETPASSWORDLOGIN = "ForgetPassword";

/** The kind of card at which a first-use guide points. */
export const TOUCH_SUCCESS_TYPE = { DEVICE: 0, MAUALSCENE: 1, LIGHTSCENE: 2, AUTOSCENE: 3 } as const;

// Keys of the host's storage

/** JSON text {areaNumber, phoneNumber} of the last login. */
export const LOGINPHONENUM = "LOGINPHONENUM";
/** JSON text of a pushed page that opened the app; the host leaves it here. */
export const CLOUD_PUSH_STORAGE = "CLOUD_PUSH_STORAGE";
/** JSON text of what the Home tab showed last. */
export const LAST_LOOK = "HOMELASTLOOK";
// "1" once the guide has been shown
export const NEWGUIDE_MAINMAULASCENE = "NEWGUIDEMAINMAULASCENE";
export const NEWGUIDE_MAINLIGHTSCENE = "NEWGUIDEMAINLIGHTSCENE";
export const NEWGUIDE_DEVICE = "NEWGUIDEDEVICE";
export const NEWGUIDE_MAULASCENE = "NEWGUIDEMAULASCENE";
export const NEWGUIDE_LIGHTSCENE = "NEWGUIDELIGHTSCENE";
export const NEWGUIDE_AUTOSCENE = "NEWGUIDEAUTOSCENE";
