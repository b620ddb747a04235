/** What the cloud would store but nobody wants as a name. */
export const Util = {
  /** Nothing, or blanks alone; any other white space counts as text. */
  isNull: (text?: string | null): boolean => !text || /^ +$/.test(text),

  /**
   * Symbols such as "☀" count only where they are the whole text: inside a longer one they may be meant. Of the others,
   * those up to U+1F77F and the keycaps count.
   */
  isEmojiCharacter: (text: string): boolean =>
    WHOLE_SYMBOL.test(text) || /[\u{1d000}-\u{1f77f}]/u.test(text) || /.\u20e3/su.test(text),
};

const WHOLE_SYMBOL =
  /^[\u2100-\u27ff\u2b05-\u2b07\u2934\u2935\u3297-\u3299\u00a9\u00ae\u303d\u3030\u2b55\u2b1c\u2b1b\u2b50]$/;
