import { ColorMatrixFilter as PixiColorMatrixFilter } from "pixi.js";
import type { BlendMode } from "./BlendMode";
import type { Filter } from "./Filter";

const IDENTITY = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
const COLUMNS = 5;
const OFFSET_COLUMN = 4;
const CHANNEL_MAX = 255;

/** Recolours by a 4 × 5 matrix: a row each for red, green, blue and alpha, whose fifth entry is an offset of 0-255. */
export class ColorMatrixFilter implements Filter {
  #matrix: readonly number[] = IDENTITY;
  readonly #shaders = new Map<BlendMode, PixiColorMatrixFilter>();

  constructor(matrix: readonly number[] = IDENTITY) {
    this.matrix = matrix;
  }

  /** A copy. Assign a matrix, for instance from a tween's `onChange`, and every object with this filter follows. */
  get matrix(): number[] {
    return [...this.#matrix];
  }

  set matrix(values: readonly number[]) {
    this.#matrix = IDENTITY.map((fallback, index) => values[index] ?? fallback);
    for (const shader of this.#shaders.values()) this.#upload(shader);
  }

  renderFilter(blendMode: BlendMode): PixiColorMatrixFilter {
    const shader = this.#shaders.get(blendMode) ?? new PixiColorMatrixFilter({ resolution: "inherit", blendMode });
    this.#shaders.set(blendMode, shader);
    this.#upload(shader);
    return shader;
  }

  #upload({ matrix: uniform }: PixiColorMatrixFilter): void {
    for (const [index, value] of this.#matrix.entries()) {
      uniform[index] = index % COLUMNS === OFFSET_COLUMN ? value / CHANNEL_MAX : value;
    }
  }
}
