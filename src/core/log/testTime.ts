import { getQualifiedClassName } from "../utils/getQualifiedClassName";

/** For profiling: wraps a method so that each call writes its run time to the console. */
export function testTime<This, Args extends unknown[], Result>(method: (this: This, ...args: Args) => Result) {
  return function (this: This, ...args: Args): Result {
    const start = performance.now();
    const result = method.apply(this, args);
    console.log(`${getQualifiedClassName(this)}.${method.name} 运行时间${Math.round(performance.now() - start)}`);
    return result;
  };
}
