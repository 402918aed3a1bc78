import type { DisplayObject } from "../display/DisplayObject";
import type { Props } from "./Props";

/** Changes something and answers the function that changes it back. */
export type Alteration = () => () => void;

/** What each named state of a skin alters. */
export type States = Readonly<Record<string, readonly Alteration[]>>;

/** Putting back what `width` read would freeze an automatic size. */
const SAVED_AS: Readonly<Record<string, string>> = { width: "explicitWidth", height: "explicitHeight" };

/** Gives `target` these properties for as long as a state lasts. */
export function alter<T extends DisplayObject>(target: T, props: Props<T>): Alteration {
  return () => {
    const before = Object.fromEntries(
      Object.keys(props).map((key) => [key, Reflect.get(target, SAVED_AS[key] ?? key)]),
    );
    Object.assign(target, props);
    return () => Object.assign(target, before);
  };
}

/** Keeps a skin in a list of states, of which later ones win over earlier ones. */
export class StateStack {
  private readonly entered: { name: string; undo: (() => void)[] }[] = [];

  constructor(private readonly states: States = {}) {}

  show(wanted: readonly string[]): void {
    const names = wanted.filter((name) => name in this.states);
    const firstDifference = this.entered.findIndex(({ name }, index) => name !== names[index]);
    const kept = firstDifference < 0 ? this.entered.length : firstDifference;
    for (const { undo } of this.entered.splice(kept).reverse()) {
      for (const changeBack of undo.reverse()) changeBack();
    }
    for (const name of names.slice(kept)) {
      this.entered.push({ name, undo: this.states[name]?.map((alteration) => alteration()) ?? [] });
    }
  }
}
