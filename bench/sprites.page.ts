import { Container, ImageSource, Texture as PixiTexture, Rectangle, Sprite, WebGLRenderer } from "pixi.js";
import { sumOf } from "@/core/utils/lists";
import { Bitmap, createStage, DESIGN_HEIGHT, DESIGN_WIDTH, Texture, ticker } from "@/engine";
import { median, scriptTime } from "./timing";

const SPRITES = 2000;
const FRAMES = 8;
/** Small, because software drawing would otherwise starve the script being measured. */
const FRAME_SIZE = 4;
const TICKS_PER_FRAME = 4;
const TRIALS = 16;
/** The browser compiles what runs once a frame only after thousands of frames, which a game has soon behind it. */
const EMPTY_FRAMES = 5000;
const WARM_UP_FRAMES = 10;
const MEASURED_FRAMES = 48;
const COUNTED_FRAMES = 12;

interface Contender {
  gl: WebGLRenderingContext | null;
  /** Replaces all the sprites with new ones. */
  populate(): void;
  /** Moves and animates every sprite, and draws. */
  frame(tick: number): void;
}

const xAt = (index: number, tick: number) => (index * 37 + tick * 1.5) % DESIGN_WIDTH;
const yAt = (index: number, tick: number) => (index * 91 + tick * 0.5) % DESIGN_HEIGHT;
const frameAt = (index: number, tick: number) => Math.floor((index + tick) / TICKS_PER_FRAME) % FRAMES;
const frameAreas = Array.from({ length: FRAMES }, (_, at) => new Rectangle(at * FRAME_SIZE, 0, FRAME_SIZE, FRAME_SIZE));

function paintStrip(): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement("canvas"), { width: FRAMES * FRAME_SIZE, height: FRAME_SIZE });
  canvas.getContext("2d")?.fillRect(0, 0, canvas.width, canvas.height);
  return canvas;
}

async function barePixi(): Promise<Contender> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: DESIGN_WIDTH, height: DESIGN_HEIGHT, skipExtensionImports: true, antialias: true });
  const source = new ImageSource({ resource: paintStrip() });
  const frames = frameAreas.map((frame) => new PixiTexture({ source, frame }));
  const root = new Container();
  let sprites: Sprite[] = [];
  return {
    gl: renderer.gl,
    populate() {
      for (const sprite of root.removeChildren()) sprite.destroy();
      sprites = Array.from({ length: SPRITES }, () => root.addChild(new Sprite()));
    },
    frame(tick) {
      sprites.forEach((sprite, index) => {
        sprite.x = xAt(index, tick);
        sprite.y = yAt(index, tick);
        sprite.texture = frames[frameAt(index, tick)] ?? PixiTexture.EMPTY;
      });
      renderer.render(root);
    },
  };
}

async function ourEngine(): Promise<Contender & { drawCalls(): number }> {
  const stage = await createStage(document.body);
  const strip = Texture.fromImage(paintStrip());
  const frames = frameAreas.map((area) => strip.sub(area));
  let bitmaps: Bitmap[] = [];
  let currentTick = 0;
  ticker.pause();
  ticker.add(() => {
    const tick = currentTick;
    bitmaps.forEach((bitmap, index) => {
      bitmap.x = xAt(index, tick);
      bitmap.y = yAt(index, tick);
      bitmap.texture = frames[frameAt(index, tick)] ?? null;
    });
  });
  return {
    gl: stage.surface?.canvas.getContext("webgl2") ?? null,
    drawCalls: () => stage.surface?.drawCalls ?? 0,
    populate() {
      stage.disposeChildren();
      bitmaps = Array.from({ length: SPRITES }, () => stage.addChild(new Bitmap()));
    },
    frame(tick) {
      currentTick = tick;
      ticker.step();
      stage.surface?.draw();
    },
  };
}

/** Whatever else the machine does only ever adds time, so the fastest frames tell what the code costs. */
function trial(contender: Contender): number {
  contender.populate();
  const times = Array.from({ length: WARM_UP_FRAMES + MEASURED_FRAMES }, (_, tick) =>
    scriptTime(contender.gl, () => contender.frame(tick)),
  );
  const fastest = times.slice(WARM_UP_FRAMES).toSorted((a, b) => a - b);
  return sumOf(fastest.slice(0, COUNTED_FRAMES), (ms) => ms) / COUNTED_FRAMES;
}

/**
 * Where the sprites happen to lie in memory changes the time of the same code by a third, so every trial has new ones.
 * The contenders take turns, so that whatever else loads the machine hits both alike.
 */
export default async function measureSprites() {
  const bare = await barePixi();
  const engine = await ourEngine();
  for (const contender of [bare, engine]) {
    for (let tick = 0; tick < EMPTY_FRAMES; tick++) contender.frame(tick);
  }
  const trials = Array.from({ length: TRIALS }, () => ({ bare: trial(bare), engine: trial(engine) }));
  return {
    bareMs: median(trials.map((times) => times.bare)),
    engineMs: median(trials.map((times) => times.engine)),
    ratio: median(trials.map((times) => times.engine / times.bare)),
    drawCalls: engine.drawCalls(),
  };
}
