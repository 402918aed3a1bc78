import type { Stage, StageSurface } from "../display/Stage";
import { TICKS_PER_SECOND, ticker } from "../time/ticker";

const HIDDEN_BEAT_MS = 100;

/** A hidden page gets no animation frames and few timer calls, but a worker's timer keeps its pace. */
function startHiddenBeat(onBeat: () => void): () => void {
  const script = `setInterval(() => postMessage(0), ${HIDDEN_BEAT_MS})`;
  const url = URL.createObjectURL(new Blob([script], { type: "text/javascript" }));
  const worker = new Worker(url);
  worker.onmessage = onBeat;
  return () => {
    worker.terminate();
    URL.revokeObjectURL(url);
  };
}

/** Feeds real time to the ticker and draws after ticks, until the stage is disposed. A hidden page only ticks. */
export function runFrameLoop(stage: Stage, surface: StageSurface): void {
  let lastTime = performance.now();
  let ticksSinceDraw = 0;
  let stopHiddenBeat: (() => void) | null = null;

  function advanceTo(time: number): void {
    const elapsed = Math.max(0, time - lastTime);
    lastTime += elapsed;
    ticksSinceDraw += ticker.advance(elapsed);
  }

  function onFrame(time: number): void {
    frameRequest = requestAnimationFrame(onFrame);
    const tickStart = performance.now();
    advanceTo(time);
    const ticksPerDraw = Math.max(1, Math.floor(TICKS_PER_SECOND / stage.frameRate));
    if (!surface.autoDraw || ticksSinceDraw < ticksPerDraw) return;
    ticksSinceDraw = 0;
    const drawStart = performance.now();
    surface.draw();
    stage.emit("frameDrawn", drawStart - tickStart, performance.now() - drawStart);
  }

  function followVisibility(): void {
    stopHiddenBeat?.();
    stopHiddenBeat = document.hidden ? startHiddenBeat(() => advanceTo(performance.now())) : null;
    stage.emit(document.hidden ? "deactivate" : "activate");
  }

  let frameRequest = requestAnimationFrame(onFrame);
  document.addEventListener("visibilitychange", followVisibility);
  followVisibility();
  stage.own(() => {
    cancelAnimationFrame(frameRequest);
    stopHiddenBeat?.();
    document.removeEventListener("visibilitychange", followVisibility);
  });
}
