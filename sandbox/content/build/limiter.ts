import { availableParallelism } from "node:os";

/**
 * Makes a gate through which at most `slots` tasks run at a time. The latest goes first, so that a picture which the
 * game is waiting for need not queue behind the many frames of a sheet that is made in advance.
 */
export function limiter(slots = availableParallelism()): <T>(task: () => Promise<T>) => Promise<T> {
  const waiting: (() => void)[] = [];
  let free = slots;
  return async (task) => {
    if (free > 0) free--;
    else await new Promise<void>((resolve) => waiting.push(resolve));
    try {
      return await task();
    } finally {
      const next = waiting.pop();
      if (next) next();
      else free++;
    }
  };
}

/** Runs `make` on the first call and gives the same result ever after. */
export function once<T>(make: () => Promise<T>): () => Promise<T> {
  let result: Promise<T> | undefined;
  return () => {
    result ??= make();
    return result;
  };
}
