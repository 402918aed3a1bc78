import { ColorMatrixFilter } from "@/engine";
import { GOLD_MATRIX } from "@/widgets/effects/MatrixFilterTween";
import { showRandom } from "./showRandom";

type Channels = readonly [red: number, green: number, blue: number];

const POISONED = 4;
const WHITE_FLASH_CHANCE = 0.7;

/** The matrix that multiplies each channel and then adds to it. */
function recolour([r, g, b]: Channels, [addR, addG, addB]: Channels): readonly number[] {
  return [r, 0, 0, 0, addR, 0, g, 0, 0, addG, 0, 0, b, 0, addB, 0, 0, 0, 1, 0];
}

const matrices = {
  goldMatrix: GOLD_MATRIX,
  bruiseRed: recolour([1, 0, 0], [180, 0, 0]),
  bruiseWhite: recolour([1, 1, 1], [170, 170, 170]),
  damageWhite: recolour([1, 1, 1], [255, 255, 255]),
  buffMatrix1: recolour([0.98, 0.28, 0.21], [80, 0, 0]),
  buffMatrix2: recolour([0.64, 0.48, 0.95], [100, 100, 100]),
  buffMatrix4: recolour([0.06, 0.65, 0.02], [0, 0, 0]),
};

/** The tints of hits and buffs. All units share the filters, which make their shaders when first drawn. */
export const FilterHelp = {
  ...matrices,
  bruiseRedFilter: new ColorMatrixFilter(matrices.bruiseRed),
  bruiseWhiteFilter: new ColorMatrixFilter(matrices.bruiseWhite),
  damageWhiteFilter: new ColorMatrixFilter(matrices.damageWhite),
  buffFilter1: new ColorMatrixFilter(matrices.buffMatrix1),
  buffFilter2: new ColorMatrixFilter(matrices.buffMatrix2),
  buffFilter4: new ColorMatrixFilter(matrices.buffMatrix4),

  /** Poison is green; any other buff flashes white or red. */
  getBuffFilter(type: number): ColorMatrixFilter {
    if (type === POISONED) return FilterHelp.buffFilter4;
    return showRandom.next() < WHITE_FLASH_CHANCE ? FilterHelp.bruiseWhiteFilter : FilterHelp.bruiseRedFilter;
  },
};
