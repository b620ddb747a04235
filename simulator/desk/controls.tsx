/*
 * Draws the plain controls from which the trays are built: a switch, a button, a titled fieldset
 * and a field. None of them holds state. The caller passes the current value and a callback, and a
 * control shows a change once the caller renders it again with the new value.
 */
import type * as React from "react";
import styles from "./controls.module.css";

interface ToggleProps {
  label: string;
  isOn: boolean;
  /**
   * Gets the wanted state, which is the opposite of `isOn` at the last render.
   */
  onChange: (isOn: boolean) => void;
}

export function Toggle({ label, isOn, onChange }: ToggleProps) {
  return (
    <button type="button" role="switch" aria-checked={isOn} className={styles.toggle} onClick={() => onChange(!isOn)}>
      {label}
      <i />
    </button>
  );
}

export function Action({ children, onPress }: { children: React.ReactNode; onPress: () => void }) {
  return (
    <button type="button" className={styles.action} onClick={onPress}>
      {children}
    </button>
  );
}

/** Controls of one kind, under their name. */
export function Group({ name, children }: { name: string; children: React.ReactNode }) {
  return (
    <fieldset className={styles.group}>
      <legend>{name}</legend>
      {children}
    </fieldset>
  );
}

interface FieldProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
  /**
   * With a list the field is a select, without one a free text input. An option's text is its
   * value and its React key too, so the texts must differ, and `value` should be one of them.
   */
  options?: readonly string[];
}

/** A text, or one of several. */
export function Field({ label, value, onChange, options }: FieldProps) {
  return (
    <label className={styles.field}>
      {label}
      {options ? (
        <select aria-label={label} value={value} onChange={({ target }) => onChange(target.value)}>
          {options.map((option) => (
            <option key={option}>{option}</option>
          ))}
        </select>
      ) : (
        <input value={value} onChange={({ target }) => onChange(target.value)} />
      )}
    </label>
  );
}
