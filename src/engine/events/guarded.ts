/** Runs game code on behalf of an engine loop: a throw is reported, and the loop goes on. */
export function guarded(callback: () => void): void {
  try {
    callback();
  } catch (error) {
    reportFailure(error);
  }
}

/** Reports an error as uncaught, so that the page's error listeners see it, without unwinding the caller. */
export function reportFailure(error: unknown): void {
  if (typeof reportError === "function") reportError(error);
  else console.error(error);
}
