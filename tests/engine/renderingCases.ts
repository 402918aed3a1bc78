/*
 * Holds one entry per drawing feature: a function that builds a small object, in some cases a
 * change to run after the first draw, and pixels with the colour expected at the end. The objects
 * are put together from plain squares, a framed test picture and a few simple shapes and block
 * characters, so that the expected colours can be worked out by hand.
 */
import {
  Bitmap,
  ColorMatrixFilter,
  Container,
  type DisplayObject,
  GlyphRow,
  Rectangle,
  Shape,
  TextField,
  Texture,
} from "@/engine";

const RED = 0xff0000;
const GREEN = 0x00ff00;
const BLUE = 0x0000ff;
export const EMPTY = 0x000000;

export interface RenderingCase {
  /** Builds something within 100 × 100. */
  build(): DisplayObject;
  /** Runs after a first draw. */
  change?(object: DisplayObject): void;
  pixels: [x: number, y: number, color: number][];
}

function square(color: number, size = 100): Shape {
  return new Shape().rect(0, 0, size, size).fill(color);
}

/** 30 × 30 at double resolution: a green middle of 10 × 10 inside a border, which may be transparent. */
function framed(border = "#f00"): Texture {
  const canvas = new OffscreenCanvas(60, 60);
  const context = canvas.getContext("2d");
  if (!context) throw new Error("No 2D canvas");
  context.fillStyle = border;
  context.fillRect(0, 0, 60, 60);
  context.fillStyle = "#0f0";
  // On the canvas the middle runs from 20 to 40, which at double resolution is 10 to 20 in stage
  // units, the same square as the rectangle named middle.
  context.fillRect(20, 20, 20, 20);
  return Texture.fromImage(canvas, 2);
}

/**
 * Three times the size of the texture, so the green part lies at 30 to 60 and everything around it
 * is transparent.
 */
export const dot = () => new Bitmap(framed("transparent")).set({ width: 90, height: 90 });
const middle = new Rectangle(10, 10, 10, 10);
/**
 * The rows give red, green and blue, each from four factors and an offset. Green becomes 128 and
 * blue takes the old red, so pure red turns into 0x0080ff.
 */
const redToBlue = new ColorMatrixFilter([0, 0, 0, 0, 0, 0, 0, 0, 0, 128, 1, 0, 0, 0, 0]);

function holding(...children: DisplayObject[]): Container {
  const container = new Container();
  for (const child of children) container.addChild(child);
  return container;
}

// biome-ignore format: one line of expected pixels to a case
export const renderingCases: Record<string, RenderingCase> = {
  "nine-slice": {
    // The borders keep their 10 units and the green stretches from 10 to 90. Plain scaling would
    // put green only at about 33 to 67, leaving (20, 20) red.
    build: () => new Bitmap(framed()).set({ scale9Grid: middle, width: 100, height: 100 }),
    pixels: [[5, 50, RED], [20, 20, GREEN], [80, 80, GREEN], [95, 95, RED]],
  },
  "nine-slice narrower than its borders": {
    build: () => new Bitmap(framed()).set({ scale9Grid: middle, width: 10, height: 100 }),
    pixels: [[2, 97, RED], [14, 50, EMPTY]],
  },
  "picture that covers a tall area": {
    // Covering 30 × 90 takes a scale of 3. Of the 90 units of width only 30 to 60 show, so the
    // green reaches both sides.
    build: () => new Bitmap(framed()).set({ fillMode: "cover", width: 30, height: 90 }),
    pixels: [[4, 45, GREEN], [26, 45, GREEN], [15, 15, RED], [35, 45, EMPTY]],
  },
  "tiled part of a sheet": {
    // The part is 20 wide, red then green: 45 falls at 5 in a tile and 55 at 15.
    build: () => new Bitmap(framed().sub(new Rectangle(0, 10, 20, 10))).set({ fillMode: "repeat", width: 90, height: 90 }),
    pixels: [[45, 45, RED], [55, 45, GREEN], [95, 45, EMPTY]],
  },
  "glyph row that is rewritten and moved, in batches of its own": {
    build() {
      const apart = holding(new GlyphRow());
      apart.batchApart();
      return apart;
    },
    change(apart) {
      const [row] = apart instanceof Container ? apart.children : [];
      const sheet = framed();
      // The green square sits at (10, 20) in an empty box of 30 × 30. As the second glyph it
      // starts at 30 + 5 + 10 = 45, so (50, 75) is green and (50, 65) empty.
      const trimmed = sheet.sub(middle, { trim: new Rectangle(10, 20, 30, 30) });
      if (row instanceof GlyphRow) row.set({ y: 50 }).setGlyphs([sheet, trimmed, framed("#00f")], 5);
    },
    pixels: [[5, 55, RED], [15, 65, GREEN], [32, 65, EMPTY], [50, 65, EMPTY], [50, 75, GREEN], [75, 55, BLUE]],
  },
  "skew": {
    build: () => square(RED, 50).set({ x: 50, skewX: 45 }),
    pixels: [[30, 30, RED], [90, 30, EMPTY]],
  },
  "nested and moved clips": {
    build: () => holding(square(RED).set({ scrollRect: new Rectangle(0, 0, 50, 100) })),
    // The outer clip starts at 20, so the inner 50 units of red now end at 30.
    change: (object) => object.set({ scrollRect: new Rectangle(20, 0, 100, 50) }),
    pixels: [[25, 25, RED], [35, 25, EMPTY], [25, 55, EMPTY]],
  },
  "shape mask": {
    build: () => square(RED).set({ mask: new Shape().sector(50, 50, 50, -90, 180).fill(BLUE) }),
    pixels: [[70, 30, RED], [30, 70, RED], [30, 30, EMPTY], [95, 95, EMPTY]],
  },
  "picture mask beside its subject": {
    build() {
      const mask = dot().set({ x: 20 });
      return holding(square(BLUE).set({ mask }), mask);
    },
    pixels: [[65, 45, BLUE], [40, 45, EMPTY]],
  },
  "mask taken off": {
    build() {
      const mask = dot();
      return holding(square(BLUE).set({ mask }), mask);
    },
    // Without its subject the mask is an ordinary child again, so its green middle shows on top of
    // the whole blue square.
    change: (object) => object instanceof Container && object.getChildAt(0)?.set({ mask: null }),
    pixels: [[45, 45, GREEN], [5, 5, BLUE]],
  },
  "text mask": {
    build: () => square(RED).set({ mask: new TextField().set({ text: "█ █", size: 60, textColor: BLUE }) }),
    pixels: [[15, 35, RED], [15, 95, EMPTY]],
  },
  "repainted text": {
    build: () => new TextField().set({ text: "█", size: 60, textColor: RED }),
    change: (object) => object instanceof TextField && object.set({ textColor: GREEN }),
    pixels: [[15, 35, GREEN], [90, 35, EMPTY]],
  },
  "colour matrix inside a clip": {
    build: () => holding(square(RED).set({ filters: [redToBlue] })).set({ scrollRect: new Rectangle(0, 0, 50, 50) }),
    pixels: [[25, 25, 0x0080ff], [75, 25, EMPTY]],
  },
  "changed colour matrix": {
    build: () => square(RED).set({ filters: [new ColorMatrixFilter()] }),
    change: ({ filters: [filter] }) => Object.assign(filter ?? {}, { matrix: [0.5] }),
    pixels: [[50, 50, 0x800000]],
  },
  "filter and alpha": {
    // The filter gives 0x0080ff, and half of that over black is 0x004080.
    build: () => square(RED).set({ filters: [redToBlue], alpha: 0.5 }),
    pixels: [[50, 50, 0x004080]],
  },
  "additive blending": {
    build: () => holding(square(RED), holding(square(BLUE, 50)).set({ blendMode: "add" })),
    pixels: [[25, 25, 0xff00ff], [75, 75, RED]],
  },
  "additive blending through a filter": {
    build: () => holding(square(RED), square(RED).set({ blendMode: "add", filters: [redToBlue] })),
    pixels: [[25, 25, 0xff80ff]],
  },
  "gradient": {
    // Pixel 10 has its middle at 10.5 percent of the way, so red is 0.895 * 255 = 228 or 0xe4, and
    // blue is 27 or 0x1b.
    build: () => new Shape().rect(0, 0, 100, 100).fill({ direction: "vertical", stops: [{ offset: 0, color: RED }, { offset: 1, color: BLUE }] }),
    pixels: [[50, 10, 0xe4001b], [50, 50, 0x800080], [50, 89, 0x1b00e4]],
  },
  "reordered children": {
    build: () => holding(square(RED).set({ zIndex: 1 }), square(BLUE)),
    change: (object) => object instanceof Container && object.sortChildren(),
    pixels: [[50, 50, RED]],
  },
  "released texture": {
    build: dot,
    change(object) {
      if (!(object instanceof Bitmap)) return;
      const { texture } = object;
      texture?.release();
      object.set({ texture: null }).set({ texture });
    },
    pixels: [[45, 45, GREEN]],
  },
};
