import { GConfig } from "../GConfig";
import type { Callback } from "../utils/CallbackList";
import { getQualifiedClassName } from "../utils/getQualifiedClassName";
import { vyr } from "./vyr";

interface Testable {
  $setTest(on: boolean): void;
}

const testables = new Set<Testable>();

/** Times listeners in debug mode and names the slow ones. */
export const CorvaneTest = {
  /** Calls the listener and gives the milliseconds it took. */
  execAssess(listener: Callback, thisObject: unknown, args: readonly unknown[]): number {
    const elapsed = CorvaneTest.exectest(listener, thisObject, args, 1);
    if (elapsed >= GConfig.EXEC_TIME_WARN) {
      vyr.warn(`exectime:${elapsed}\n${getQualifiedClassName(thisObject)}.${CorvaneTest.getFunNameByBody(listener)}`);
    }
    return elapsed;
  },

  /** A method's name, or the text of an anonymous function. */
  getFunNameByBody(fn: Callback): string {
    return fn.name || String(fn);
  },

  exectest(fn: Callback, thisObject: unknown, args: readonly unknown[], times = 100_000): number {
    const start = performance.now();
    for (let run = 0; run < times; run++) Reflect.apply(fn, thisObject, args);
    return Math.round(performance.now() - start);
  },

  addTest(dispatcher: Testable): void {
    testables.add(dispatcher);
  },

  removeTest(dispatcher: Testable): void {
    testables.delete(dispatcher);
  },

  setTest(on: boolean): void {
    for (const dispatcher of testables) dispatcher.$setTest(on);
  },
};
