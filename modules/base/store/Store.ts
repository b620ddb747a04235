import { isEqual } from "es-toolkit/predicate/isEqual";
import { isPrimitive } from "es-toolkit/predicate/isPrimitive";
import { isPlainObject } from "es-toolkit/predicate/isPlainObject";
import { action, isObservableArray, isObservableMap, isObservableSet } from "mobx";
import { Visit } from "./Visit";

type Fields = Record<string, unknown>;

/** For each store, what gives each of its fields its initial value. */
const initialValues = new WeakMap<Store, Map<string, () => unknown>>();
const keptFields = new WeakMap<Store, Set<string>>();

/**
 * A store that resets by construction: its initial values stand once, at its fields, and `clearData` returns to them.
 *
 * Make it with `createStore`. Another `Store` that it makes with `new` in a field, such as a `Loadable`, is a part of it
 * and is cleared with it. One that came from `createStore` is a neighbour and is left alone, as is any other class.
 * Code outside this program has only `new`: that does too, for a class that takes no arguments.
 */
export class Store {
  /** Take it before an `await`, and ask afterwards whether it is over. */
  protected visit = new Visit();

  /** Ends the visit and resets every field but those marked `@kept`. Override it only to stop what still runs. */
  @action clearData(): void {
    const initial = initialValues.get(this) ?? noteInitialValues(this, freshOf(this));
    this.visit = this.visit.next();
    const fields = this as unknown as Fields;
    for (const name of fieldsOf(this)) {
      const initialValue = initial.get(name);
      // a field that is declared without a value appears when it is first set
      if (initialValue) fields[name] = initialValue();
      else delete fields[name];
    }
  }
}

/** Makes a store, and notes the values of its fields as those to which `clearData` returns. */
export function createStore<Made extends Store, Args extends unknown[]>(
  Class: new (...args: Args) => Made,
  ...args: Args
): Made {
  const store = new Class(...args);
  noteInitialValues(store);
  return store;
}

/** Marks a field that `clearData` leaves as it is. Say in a comment why it stays. */
export function kept(_target: unknown, context: ClassFieldDecoratorContext | ClassAccessorDecoratorContext): void {
  context.addInitializer(function () {
    const store = this as Store;
    keptFields.set(store, new Set(keptFields.get(store)).add(String(context.name)));
  });
}

/** The names of the plain and the observable fields that `clearData` resets. */
export function fieldsOf(store: Store): string[] {
  const names = new Set(Object.keys(store));
  let layer: unknown = Object.getPrototypeOf(store);
  for (; layer !== Store.prototype; layer = Object.getPrototypeOf(layer)) {
    for (const [name, field] of Object.entries(Object.getOwnPropertyDescriptors(layer))) {
      if ("set" in field && typeof field.set === "function") names.add(name);
    }
  }
  return [...names].filter((name) => name !== "visit" && !keptFields.get(store)?.has(name));
}

/** A second store of the class, for one whose own fields may have changed already. */
function freshOf({ constructor }: Store): Store {
  if (constructor.length > 0) throw new TypeError(`${constructor.name} takes arguments: make it with createStore`);
  return new (constructor as new () => Store)();
}

/** `fresh`: a store of the same class that still has its initial values. */
function noteInitialValues(store: Store, fresh = store): Map<string, () => unknown> {
  const initial = new Map<string, () => unknown>();
  // first, so that a part which knows its owner doesn't take it for a part of its own
  initialValues.set(store, initial);
  const [fields, freshFields] = [store, fresh] as unknown as [Fields, Fields];
  for (const name of fieldsOf(fresh)) initial.set(name, restorerOf(fields[name], freshFields[name]));
  // a part that stays can still be cleared by itself
  for (const name of keptFields.get(store) ?? []) restorerOf(fields[name], freshFields[name]);
  return initial;
}

const isNewPart = (value: unknown): value is Store => value instanceof Store && !initialValues.has(value);

function restorerOf(value: unknown, fresh: unknown): () => unknown {
  if (isNewPart(value) && fresh instanceof Store) {
    noteInitialValues(value, fresh);
    return () => {
      value.clearData();
      return value;
    };
  }
  const original = copyOf(fresh);
  // a function or an instance of a class may belong to its store
  if (original === fresh) return isPrimitive(fresh) ? () => fresh : () => value;
  if (isObservableArray(value) || isObservableSet(value) || isObservableMap(value)) {
    // whoever observes it goes on observing the same collection
    return () => {
      value.replace(copyOf(original) as never);
      return value;
    };
  }
  return () => (isEqual(copyOf(value), original) ? value : copyOf(original));
}

/** Copies data, which may be changed in place later. Functions and instances of classes stay themselves. */
function copyOf(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(copyOf);
  if (value instanceof Set || isObservableSet(value)) return new Set([...value].map(copyOf));
  if (value instanceof Map || isObservableMap(value))
    return new Map([...value].map(([key, entry]) => [key, copyOf(entry)]));
  if (!isPlainObject(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, copyOf(entry)]));
}
