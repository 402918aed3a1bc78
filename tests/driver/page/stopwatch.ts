/**
 * One frame in so many is drawn, as all would take the software renderer too long. With none drawn, the textures and
 * texts of a whole fight would fall to one picture.
 */
const FRAMES_TO_A_PICTURE = 6;
/** Promises that are ready go on for fewer turns than this. */
const PROMISE_TURNS = 100;

/** The milliseconds of each frame so far; nothing while the watch is off. */
let frames: number[] | undefined;
let thisFrame = 0;
let timePicture = () => 0;
let runningSince: number | undefined;
/** Work may set off more work, and only the last pauses the watch. */
let latestTicket = 0;

/** For benchmarks: the time that the game's own script takes, frame by frame, without the driver's. Some are drawn. */
export const stopwatch = {
  start(timeDrawing: () => number): void {
    timeDrawing();
    timePicture = timeDrawing;
    frames = [];
    thisFrame = 0;
    runningSince = undefined;
  },

  stop(): number[] {
    const taken = [...(frames ?? []), thisFrame];
    frames = undefined;
    return taken;
  },

  resume(): void {
    if (frames) runningSince ??= performance.now();
  },

  pause(): void {
    if (runningSince !== undefined) thisFrame += performance.now() - runningSince;
    runningSince = undefined;
  },

  /** Counts the work, and the promises that it sets off. */
  time<T>(work: () => T): T {
    if (!frames) return work();
    stopwatch.resume();
    try {
      return work();
    } finally {
      void pauseAfterPromises();
    }
  },

  endFrame(isDrawn = frames && (frames.length + 1) % FRAMES_TO_A_PICTURE === 0): void {
    if (!frames) return;
    frames.push(thisFrame + (isDrawn ? timePicture() : 0));
    thisFrame = 0;
  },
};

async function pauseAfterPromises(): Promise<void> {
  const ticket = ++latestTicket;
  for (let turn = 0; turn < PROMISE_TURNS; turn++) await Promise.resolve();
  if (ticket === latestTicket) stopwatch.pause();
}
