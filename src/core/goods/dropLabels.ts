import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "./currencies";
import { type GoodsAmount, mergeGoods } from "./goodsList";

/** One of the stacked labels that tell of goods just received. */
export interface DropLabel {
  name: string;
  quality: number;
  count: number;
  x: number;
  y: number;
  index: number;
}

const HALF_LABEL_WIDTH = 149;
const BELOW_CENTRE = 100;
const ROW_HEIGHT = 30;
/** Experience arrives as a flurry of this many labels. */
const EXPERIENCE_LABELS = 5;

/** The labels from the top down, the goods received last coming first. */
export function layOutDropLabels(drops: readonly GoodsAmount[], stageWidth: number, stageHeight: number): DropLabel[] {
  const entries = mergeGoods(drops).reverse();
  const hasExperience = entries.some(({ tid }) => tid === Currency.gp);
  const topRow = entries.length - 1 + (hasExperience ? EXPERIENCE_LABELS : 0);
  return entries
    .flatMap((entry) => {
      const template = TemplateManager.getGoodsTempsById(entry.tid);
      return template ? labelCounts(entry).map((count) => ({ name: template.name, quality: template.qua, count })) : [];
    })
    .map((label, index) => ({
      ...label,
      index,
      x: stageWidth / 2 - HALF_LABEL_WIDTH,
      y: stageHeight / 2 + BELOW_CENTRE - ROW_HEIGHT * (topRow - index),
    }));
}

function labelCounts({ tid, count }: GoodsAmount): number[] {
  const share = Math.trunc(count / EXPERIENCE_LABELS);
  if (tid !== Currency.gp || share < 1) return [count];
  const shares = new Array<number>(EXPERIENCE_LABELS - 1).fill(share);
  return [...shares, count - share * shares.length];
}
