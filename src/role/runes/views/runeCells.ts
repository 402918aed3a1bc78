import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { alter, CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { padCells } from "@/items/bag/views/cells";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { frameMetrics, slotHighlight, tick } from "@/widgets/theme";
import { runeChecks } from "../redPoints";
import { runePicture } from "../runeArt";
import { runeIcon } from "./RuneIcon";

const { slotSize } = frameMetrics;

export const runeCellSkin = skin("RuneCell", () => {
  const item = runeIcon();
  const inlaidMark = image({ source: runePicture("inlaid"), left: 0, top: 0, visible: false });
  const chosenMark = tick({ ...CENTER, visible: false });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: slotSize, height: slotSize }, item, highlight, inlaidMark, chosenMark),
    parts: { item, inlaidMark, chosenMark, highlight },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A rune in a grid; `null` is an empty cell. */
export class RunesChooseItem extends BaseItemRenderer<GoodsInfo | null, PartsOf<typeof runeCellSkin>> {
  constructor() {
    super(runeCellSkin);
  }

  protected override dataChanged(rune: GoodsInfo | null): void {
    this.parts.item.rune = rune;
  }
}

/** It marks an inlaid rune. */
export class RunesHighBagItem extends RunesChooseItem {
  protected override dataChanged(rune: GoodsInfo | null): void {
    super.dataChanged(rune);
    this.parts.inlaidMark.visible = rune !== null && App.rune.isInlaid(rune);
  }
}

/** It also has a red dot while its rune can rise. */
export class RunesBagItem extends RunesHighBagItem {
  protected override dataChanged(rune: GoodsInfo | null): void {
    super.dataChanged(rune);
    this.parts.item.showRedPoint = rune !== null && runeChecks.checkSingleRuneUpgrade(rune);
  }
}

export const GRID = { columns: 5, gap: 14, padding: 6, justify: "center" } as const;

/** Fills whole rows with empty cells, so that a small bag still looks like a grid. */
export const inRows = (runes: readonly GoodsInfo[], leastRows: number): (GoodsInfo | null)[] =>
  padCells(runes, leastRows * GRID.columns, GRID.columns);
