/** The name under which the app and its devices are sold. */
export const BRAND = "汀岚";
