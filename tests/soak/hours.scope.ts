import { settle } from "@tests/driver/page/clock";
import { currentStage } from "@tests/driver/page/currentStage";
import { traffic } from "@tests/driver/page/link";
import { isBusy } from "@tests/driver/page/work";
import { type Census, census, ticker } from "@/engine";

declare module "@tests/driver/page/scope" {
  interface Scope {
    hours: typeof hours;
  }
}

const GLANCE_MS = 250;
/** The most game time that a download takes. */
const DOWNLOAD_MS = 5000;
const SETTLE_TIMEOUT_MS = 20_000;

const realNow = performance.now.bind(performance);
let playedMs = 0;
let floor = census();

/** The renderer does all its work, but fills no screen in software. */
function drawOnePixel(): void {
  const { surface } = currentStage();
  const gl = surface?.canvas.getContext("webgl2");
  gl?.enable(gl.SCISSOR_TEST);
  gl?.scissor(0, 0, 1, 1);
  surface?.draw();
  gl?.disable(gl.SCISSOR_TEST);
}

/** The page's half of `hours.journey.ts`. */
export const hours = {
  /** Plays on, and draws one frame. */
  async play(ms: number): Promise<void> {
    for (let played = GLANCE_MS; played <= ms; played += GLANCE_MS) {
      ticker.step(GLANCE_MS);
      if (played % DOWNLOAD_MS === 0 && isBusy()) await settle(SETTLE_TIMEOUT_MS);
      const now = census();
      for (const kind of Object.keys(now) as (keyof Census)[]) floor[kind] = Math.min(floor[kind], now[kind]);
    }
    // The renderer unloads what it has not drawn for a minute, by the browser's clock.
    playedMs += ms;
    performance.now = () => realNow() + playedMs;
    drawOnePixel();
  },

  /** The lowest of each count since the last call. A fight moves the peaks; a leak lifts the floor. */
  takeFloor(): Census {
    const lowest = floor;
    floor = census();
    return lowest;
  },

  /** The driver's record of the messages is not the game's memory. */
  forgetTraffic(): void {
    traffic.requests.length = 0;
    traffic.pushes.length = 0;
  },
};
