import { Container, createStage, Shape, type Stage } from "@/engine";
import { dot, EMPTY, renderingCases } from "./renderingCases";

const CELL = 105;
const COLUMNS = 5;
const CHANNEL_TOLERANCE = 10;

export interface RenderingPage {
  /** Draws, and describes each pixel that is not as expected. */
  wrongPixels(): string[];
  loseAndRestoreContext(): Promise<void>;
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
  return [16, 8, 0].every(
    (shift, at) => Math.abs(((color >> shift) & 0xff) - (channels[at] ?? -99)) <= CHANNEL_TOLERANCE,
  );
}

async function loseAndRestoreContext(canvas: HTMLCanvasElement): Promise<void> {
  const next = (type: string) => new Promise((resolve) => canvas.addEventListener(type, () => setTimeout(resolve, 50)));
  const control = canvas.getContext("webgl2")?.getExtension("WEBGL_lose_context");
  control?.loseContext();
  await next("webglcontextlost");
  control?.restoreContext();
  await next("webglcontextrestored");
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
    loseAndRestoreContext: () => loseAndRestoreContext(surface.canvas),
    wrongPixels() {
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
