import { DisplayObject } from "@/engine";
import { getQualifiedClassName } from "../utils/getQualifiedClassName";
import { DisplayPool } from "./DisplayPool";
import { ObjectPools, type Poolable, type PooledClass } from "./ObjectPools";

type Disposable = { dispose(): void };

const pools = new Map<unknown, ObjectPools>();

function isDisplayClass(type: PooledClass): type is PooledClass<DisplayObject & Poolable> {
  return type.prototype instanceof DisplayObject;
}

/**
 * The object factory. A class listed under `pools` of a feature takes no constructor arguments and has a `recycle`
 * that resets its own fields. A pooled display object needs no `dispose` of its own: its placement, tweens and its
 * user's listeners are reset for it, and the children it was built with stay.
 */
export const GObj = {
  addPools(type: PooledClass): void {
    if (!pools.has(type)) pools.set(type, isDisplayClass(type) ? new DisplayPool(type) : new ObjectPools(type));
  },

  create<T, Args extends unknown[]>(type: new (...args: Args) => T, ...args: Args): T {
    const pooled = pools.get(type)?.getObj();
    return pooled instanceof type ? pooled : new type(...args);
  },

  /** Gives a pooled object back, and disposes any other. */
  disposeObject(object: Disposable | Poolable | null | undefined): void {
    if (!object) return;
    const pool = object instanceof DisplayObject ? undefined : pools.get(object.constructor);
    if (pool && "recycle" in object) pool.recycle(object);
    else if ("dispose" in object) object.dispose();
    else object.recycle();
  },

  /** What the `dispose` of a pooled record calls: gives it back, or only resets it where its class has no pool. */
  release(record: Poolable): void {
    const pool = pools.get(record.constructor);
    if (pool) pool.recycle(record);
    else record.recycle();
  },

  getQualifiedClassName,
};
