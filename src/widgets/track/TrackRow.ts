/*
 * Renders one tier as a piece of the vertical bar with a node on it, next to a plate holding one
 * free reward and a scrolling row of better ones. `TierTrack` works out each row's `filled` share,
 * and `dataChanged` turns that into a height. Both kinds of reward go through `cellsOf`, which
 * makes the data that `FLGBestRewardItem` expects.
 */
import { CENTER, FILL, group, list, type PartsOf, Rect, row, scroller, skin } from "@/engine";
import { COMPACT_ITEM_SIZE } from "@/widgets/items/goodsCells.skin";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { colors, ONE_LINE, outlinedText, rowPlate, spacing, themeImage } from "../theme";
import { FLGBestRewardItem } from "./FLGBestRewardItem";
import type { TrackReward, TrackTier } from "./TrackTier";

/** The widths of the columns: the node, and what everybody gets. */
export const TRACK_COLUMNS = { node: 104, free: 96 } as const;
const ROW_HEIGHT = 96;
const BAR = { horizontalCenter: 0, width: 10 } as const;
const NODE = { width: 92, height: 34 } as const;

export interface TrackRowData extends TrackTier {
  /** How much of the bar beside the row is filled, from 0 to 1. */
  filled: number;
}

const trackRowSkin = skin("TrackRow", () => {
  // Pinned at the top without a bottom, so that its height alone decides how far down the gold
  // reaches. It is added after the dark bar and before the node, and so lies between them.
  const barFill = new Rect().set({ ...BAR, top: 0, fillColor: colors.gold });
  const maskBg = themeImage("pill_gold", FILL);
  const numLab = outlinedText({ ...ONE_LINE, ...CENTER, maxWidth: NODE.width - 12, bold: true });
  const node = group({ ...CENTER, ...NODE }, themeImage("pill", FILL), maskBg, numLab);
  const column = group(
    { width: TRACK_COLUMNS.node, height: ROW_HEIGHT },
    new Rect().set({ ...BAR, top: 0, bottom: 0, fillColor: colors.pageBottom }),
    barFill,
    node,
  );
  const freeReward = new FLGBestRewardItem().set(CENTER);
  const bestRewards = list({ renderer: FLGBestRewardItem, horizontal: true, gap: spacing.sm });
  const plate = rowPlate(
    { flex: 1, height: ROW_HEIGHT - spacing.sm, padding: [0, spacing.md] },
    group({ width: TRACK_COLUMNS.free, height: COMPACT_ITEM_SIZE }, freeReward),
    scroller({ flex: 1, height: COMPACT_ITEM_SIZE }, bestRewards),
  );
  return { root: row(column, plate), parts: { barFill, maskBg, numLab, freeReward, bestRewards } };
});

/** A goal of a track, with its part of the bar that runs down beside the rows. */
export class TrackRow extends BaseItemRenderer<TrackRowData, PartsOf<typeof trackRowSkin>> {
  constructor() {
    super(trackRowSkin);
  }

  protected override dataChanged({ label, reached, filled, free, best, locked }: TrackRowData): void {
    const { barFill, maskBg, numLab, freeReward, bestRewards } = this.parts;
    // With 2.5 rows filled in all, the third row gets 0.5 and a height of 48, which ends at the
    // centre of its node.
    barFill.height = ROW_HEIGHT * filled;
    maskBg.visible = reached;
    numLab.set({ text: label, textColor: reached ? colors.gain : colors.text });
    // Just the first of the free goods has a cell. If there are none, the cell is hidden and keeps
    // its former data.
    const [gift] = cellsOf(free);
    if (gift) freeReward.data = gift;
    freeReward.visible = gift !== undefined;
    bestRewards.items = cellsOf(best, locked);
  }
}

/**
 * Every cell of a reward shares its state and claim callback, so tapping one claims through the
 * same function as the others. The callback is detached from the reward and must not rely on
 * `this` being that object.
 */
const cellsOf = ({ goods, state, claim }: TrackReward, locked = false) =>
  goods.map((amount) => ({ goods: amount, state, claim, locked }));
