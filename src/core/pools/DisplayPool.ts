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
  "shiftX",
  "shiftY",
  "zoom",
  "alpha",
  "visible",
  "tint",
  "blendMode",
  "filters",
  "mask",
  "touchEnabled",
  "left",
  "right",
  "top",
  "bottom",
  "horizontalCenter",
  "verticalCenter",
  "includeInLayout",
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
    const placement = PLACEMENT.map((key) => ({ key, value: object[key] }));
    object.makeReusable(() => {
      // Only what has changed: assigning `touchEnabled` would end its following the listeners.
      for (const { key, value } of placement) {
        if (object[key] !== value) Reflect.set(object, key, value);
      }
      return this.recycle(object);
    });
    return object;
  }
}
