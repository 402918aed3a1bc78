import { DisplayObject } from "../display/DisplayObject";
import type { States } from "./states";

/** One built copy of a skin. */
export interface SkinInstance<P extends object> {
  /** Fills the component, which takes over its size and constraints. */
  readonly root: DisplayObject;
  /** What the view may reach: display objects, arrays of them, timelines, toggle groups. */
  readonly parts: P;
  readonly states?: States;
}

/** The structure of a view, apart from its logic. Any number of components, of any class, may wear one skin. */
export interface Skin<P extends object> {
  readonly name: string;
  build(): SkinInstance<P>;
}

export type PartsOf<S> = S extends Skin<infer P> ? P : never;

export type NoParts = Record<never, never>;

/** Declares a skin. `build` runs once for each component that wears it. */
export function skin<P extends object>(name: string, build: () => SkinInstance<P>): Skin<P> {
  return {
    name,
    build() {
      const instance = build();
      for (const [key, part] of Object.entries(instance.parts)) register(instance.root, key, part);
      return instance;
    },
  };
}

/** Names a part after its key (`stars` gives `stars0`, `stars1` …) and ties its life to the root's. */
function register(root: DisplayObject, name: string, part: unknown): void {
  if (Array.isArray(part)) {
    for (const [index, element] of part.entries()) register(root, `${name}${index}`, element);
    return;
  }
  if (part instanceof DisplayObject) part.name = name;
  if (isDisposable(part)) root.own(() => part.dispose());
}

function isDisposable(part: unknown): part is { dispose(): void } {
  return typeof part === "object" && part !== null && "dispose" in part && typeof part.dispose === "function";
}
