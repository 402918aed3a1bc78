/** Keeps the screen from dimming, where the browser allows it. Returns the function that lets it dim again. */
export function keepScreenAwake(): () => void {
  const stopped = new AbortController();
  let lock: WakeLockSentinel | undefined;

  async function acquire(): Promise<void> {
    if (document.hidden || !("wakeLock" in navigator)) return;
    // A refusal (low battery, an embedding page's policy) only means that the screen dims as usual.
    lock = await navigator.wakeLock.request("screen").catch(() => undefined);
    if (stopped.signal.aborted) await lock?.release();
  }

  // The browser drops the lock whenever the page is hidden.
  document.addEventListener("visibilitychange", acquire, { signal: stopped.signal });
  void acquire();
  return () => {
    stopped.abort();
    void lock?.release();
  };
}
