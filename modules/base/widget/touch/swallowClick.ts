/** Only a browser follows a gesture with a click. */
export function swallowClick() {}
