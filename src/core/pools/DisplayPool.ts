import type { DisplayObject } from "@/engine";
import { ObjectPools, type Poolable } from "./ObjectPools";

/** What users commonly set on an object that they place; the next user must find it as new. */
const PLACEMENT = [
  "name",
  "x",
  "y",
  "scaleX",
  "scaleY",
  "rotation",
  "anchorOffsetX",
  "anchorOffsetY",
  "alpha",
  "visible",
  "tint",
  "blendMode",
  "filters",
  "touchEnabled",
] as const satisfies (keyof DisplayObject)[];

/** A pool whose objects come back whenever they are disposed, also when a parent does it. */
export class DisplayPool<T extends DisplayObject & Poolable> extends ObjectPools<T> {
  override getObj(): T {
    const object = super.getObj();
    object.reuse();
    return object;
  }

  protected override make(): T {
    const object = super.make();
    const placement = Object.fromEntries(PLACEMENT.map((key) => [key, object[key]]));
    object.makeReusable(() => {
      Object.assign(object, placement);
      return this.recycle(object);
    });
    return object;
  }
}
