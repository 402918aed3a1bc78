/*
 * Lays out the rendering cases in a grid on one stage and publishes functions on window.rendering
 * that draw and compare pixels, lose the context and imitate a hidden tab. The cases are drawn
 * once before their changes run, so that a change meets something already drawn. Pixels are read
 * from a copy of the canvas at stage size, which keeps the expected positions valid at any window
 * size. A picture in the middle records the events it hears.
 */
import { Container, createStage, Shape, type Stage, ticker } from "@/engine";
import { loseAndRestoreContext } from "./loseAndRestoreContext";
import { dot, EMPTY, renderingCases } from "./renderingCases";

/**
 * Five more than the 100 units a case may fill, so neighbours do not touch. The case at index 7
 * starts at x 2 * 105 = 210 and y 105.
 */
const CELL = 105;
const COLUMNS = 5;
const CHANNEL_TOLERANCE = 10;

export interface RenderingPage {
  /** Draws, and describes each pixel that is not as expected. */
  wrongPixels(): string[];
  loseAndRestoreContext(): Promise<void>;
  hideFor(ms: number): ReturnType<typeof hideFor>;
  /** What the picture in the middle of the stage has heard. */
  heard: string[];
}

declare global {
  interface Window {
    rendering: RenderingPage;
  }
}

function snapshot(canvas: HTMLCanvasElement, { stageWidth, stageHeight }: Stage): (x: number, y: number) => number[] {
  const copy = new OffscreenCanvas(stageWidth, stageHeight).getContext("2d", { willReadFrequently: true });
  copy?.drawImage(canvas, 0, 0, stageWidth, stageHeight);
  return (x, y) => [...(copy?.getImageData(x, y, 1, 1).data.slice(0, 3) ?? [])];
}

function matches(channels: number[], color: number): boolean {
  // Shifts by 16, 8 and 0 take red, green and blue out of the colour: 0x0080ff gives 0, 128 and
  // 255. A channel that could not be read counts as -99, which is out of tolerance even for an
  // expected 0.
  return [16, 8, 0].every(
    (shift, at) => Math.abs(((color >> shift) & 0xff) - (channels[at] ?? -99)) <= CHANNEL_TOLERANCE,
  );
}

/** Does what a browser does to a tab behind another: no animation frames, and a word of the change. */
async function hideFor(stage: Stage, ms: number): Promise<{ tickedMs: number; draws: number }> {
  const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));
  const setHidden = (value: boolean) => {
    Object.defineProperty(document, "hidden", { value, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  };
  const { requestAnimationFrame } = window;
  const heldFrames: FrameRequestCallback[] = [];
  // Requests made from here on are held, and the new length of the list stands in as their handle.
  window.requestAnimationFrame = (callback) => heldFrames.push(callback);
  // The frame that was already asked for still comes.
  await new Promise(requestAnimationFrame);
  setHidden(true);
  const since = ticker.now;
  let draws = 0;
  stage.on("frameDrawn", () => draws++);
  await pause(ms);
  // Measured before the page is shown again, so that a draw on coming back does not count.
  const result = { tickedMs: ticker.now - since, draws };
  setHidden(false);
  window.requestAnimationFrame = requestAnimationFrame;
  // Held callbacks are asked for again, as a loop that waits on one of them would otherwise stand
  // still.
  for (const callback of heldFrames) requestAnimationFrame(callback);
  return result;
}

export default async function showCases(): Promise<void> {
  const stage = await createStage(document.body);
  const { surface } = stage;
  if (!surface) throw new Error("The stage has no surface");
  stage.addChild(new Shape().rect(0, 0, 1000, 2000).fill(EMPTY));
  const shown = Object.entries(renderingCases).map(([name, { build, change, pixels }], index) => {
    const cell = stage
      .addChild(new Container())
      .set({ x: (index % COLUMNS) * CELL, y: Math.floor(index / COLUMNS) * CELL });
    return { name, cell, object: cell.addChild(build()), change, pixels };
  });
  surface.draw();
  for (const { object, change } of shown) change?.(object);

  const heard: string[] = [];
  const picture = stage
    .addChild(dot())
    .set({ anchorOffsetX: 45, anchorOffsetY: 45, touchEnabled: true, exactHit: true });
  const centre = () => picture.set({ x: stage.stageWidth / 2, y: stage.stageHeight / 2 });
  stage.on("resize", centre);
  centre();
  for (const type of ["hoverIn", "hoverOut", "tap", "releaseOutside", "wheel"] as const) {
    picture.on(type, () => heard.push(type));
  }

  window.rendering = {
    heard,
    hideFor: (ms) => hideFor(stage, ms),
    loseAndRestoreContext: () => loseAndRestoreContext(surface.canvas),
    wrongPixels() {
      // Drawing and copying happen in one task, because a WebGL canvas may be emptied once its
      // picture has been shown.
      surface.draw();
      const read = snapshot(surface.canvas, stage);
      return shown.flatMap(({ name, cell, pixels }) =>
        pixels
          .map(([x, y, color]) => ({ x, y, color, found: read(cell.x + x, cell.y + y) }))
          .filter(({ found, color }) => !matches(found, color))
          .map(({ x, y, found }) => `${name}: (${x}, ${y}) is ${found}`),
      );
    },
  };
}
