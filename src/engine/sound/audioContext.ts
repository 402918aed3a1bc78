const DECODE_SAMPLE_RATE = 44_100;
const UNLOCK_EVENTS = ["pointerdown", "pointerup", "keydown"] as const;

let context: AudioContext | undefined;
let isWatchingInput = false;
const waiting = new Set<(context: AudioContext) => void>();

/** Decodes offline, which needs no permission from the player. */
export function decodeSound(bytes: ArrayBuffer): Promise<AudioBuffer> {
  return new OfflineAudioContext(1, 1, DECODE_SAMPLE_RATE).decodeAudioData(bytes);
}

/** The page's audio output. Browsers allow none before the player's first touch, so until then there is nothing. */
export function audioContext(): AudioContext | undefined {
  if (!isWatchingInput) {
    isWatchingInput = true;
    // The listeners stay: a phone suspends audio again after a call or a spell in the background.
    for (const type of UNLOCK_EVENTS) window.addEventListener(type, unlock, { capture: true });
    document.addEventListener("visibilitychange", followVisibility);
  }
  if (!context && navigator.userActivation?.hasBeenActive) unlock();
  return context;
}

/** Calls back when audio becomes available. Returns the function that withdraws the callback. */
export function whenAudioUnlocks(callback: (context: AudioContext) => void): () => void {
  waiting.add(callback);
  return () => waiting.delete(callback);
}

function unlock(): void {
  context ??= new AudioContext();
  followVisibility();
  for (const callback of waiting) callback(context);
  waiting.clear();
}

function followVisibility(): void {
  void (document.hidden ? context?.suspend() : context?.resume());
}
