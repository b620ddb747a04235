/*
 * Lets a person edit an object as JSON text and passes it on after each change that parses.
 */
import * as React from "react";
import styles from "./controls.module.css";

interface JsonFieldProps {
  label: string;
  initial: object;
  /** Hears only of what can be read. */
  onChange: (value: object) => void;
}

/** A record as text. */
export function JsonField({ label, initial, onChange }: JsonFieldProps) {
  // `initial` is read on the first render only; later values do not overwrite the text.
  const [text, setText] = React.useState(() => JSON.stringify(initial, null, 1));
  const [isBroken, setIsBroken] = React.useState(false);
  const take = (next: string) => {
    // Kept even when it does not parse, so half-typed text stays in the field.
    setText(next);
    try {
      onChange(JSON.parse(next) as object);
      setIsBroken(false);
    } catch {
      setIsBroken(true);
    }
  };
  return (
    <label className={styles.json}>
      {label}
      <textarea spellCheck={false} aria-invalid={isBroken} value={text} onChange={({ target }) => take(target.value)} />
    </label>
  );
}
