/*
 * Shows the table of what each fighter has done in the battle. `preData` first listens for the
 * statistics and then runs the request it was given; every answer replaces all rows. The rows are
 * not sorted here, so rank and best-player mark rest on the order in which they arrive. Row and
 * headings take their column widths from the same constants, and both are exported for use
 * elsewhere.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { leaveUnnoted } from "@/core/net/openingRequests";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, hint, ONE_LINE, rowPlate, spacing, valueText } from "@/widgets/theme";
import type { StatRow } from "../protocol";

/** The widths of the rank and of each figure; the name has the rest. */
const WIDTHS = { rank: 30, figure: 58 };
/**
 * A function, since each column needs a label of its own.
 */
const figureText = () => valueText({ width: WIDTHS.figure, ...ONE_LINE });

/** The red side's names; all others are blue. */
const RED_SIDE = 1;

const statItemSkin = skin("MapLXWarStatItem", () => {
  const rankTxt = valueText({ width: WIDTHS.rank, ...ONE_LINE });
  const nameTxt = valueText({ ...ONE_LINE, textAlign: "left", maxWidth: 130 });
  const mvpMark = hint("lxw_mvp", { textColor: colors.textGold, bold: true });
  const holderMark = hint("lxw_holder", { textColor: colors.gain, bold: true });
  const [killTxt, holdTxt, scoreTxt] = [figureText(), figureText(), figureText()];
  const name = row({ flex: 1, gap: spacing.xs }, nameTxt, mvpMark, holderMark);
  return {
    root: rowPlate({ gap: spacing.xs }, rankTxt, name, killTxt, holdTxt, scoreTxt),
    parts: { rankTxt, nameTxt, mvpMark, holderMark, killTxt, holdTxt, scoreTxt },
  };
});

/** What one fighter has done. The first row is the best. */
export class MapLXWarStatItem extends BaseItemRenderer<StatRow, PartsOf<typeof statItemSkin>> {
  constructor() {
    super(statItemSkin);
  }

  /**
   * Figures missing from a row count as 0, and a missing `isHolder` as false.
   */
  protected override dataChanged({ n, c, k = 0, h = 0, s = 0, isHolder = false }: StatRow): void {
    const { rankTxt, nameTxt, mvpMark, holderMark, killTxt, holdTxt, scoreTxt } = this.parts;
    // The index starts at 0, so the row at index 0 gets rank 1 and, below, the mark of the best.
    rankTxt.text = String(this.itemIndex + 1);
    nameTxt.set({ text: n, textColor: c === RED_SIDE ? colors.warning : colors.link });
    mvpMark.visible = this.itemIndex === 0;
    holderMark.visible = isHolder;
    killTxt.text = String(k);
    holdTxt.text = String(h);
    scoreTxt.text = String(s);
  }
}

/** The headings over such rows. */
export function statHeadings() {
  const figure = (key: string) => caption(key, { width: WIDTHS.figure, ...ONE_LINE });
  const rank = caption("rank84", { width: WIDTHS.rank + spacing.md, ...ONE_LINE });
  const name = caption("lxw_fighter", { flex: 1 });
  // The three keys must keep the order of the row's figures: kills, holds, score.
  return row(
    { gap: spacing.xs, padding: [0, spacing.md] },
    rank,
    name,
    ...["lxw_kills", "lxw_holds", "soaring08"].map(figure),
  );
}

const statPopSkin = skin("MapLXWarStatPop", () => {
  const statList = list({ renderer: MapLXWarStatItem, gap: spacing.xs });
  // The headings sit outside the scroller and stay in place while the rows move.
  const frameGroup = popGroup("lxw_stats", column(statHeadings()), scroller({ height: 520 }, statList));
  return { root: frameGroup, parts: { frameGroup, statList } };
});

/** What everybody has done in the battle so far. A tap on a row tells who that is. */
export class MapLXWarStatPop extends BasePopFrame<PartsOf<typeof statPopSkin>> {
  constructor() {
    super("MapLXWarStatPop", statPopSkin);
  }

  protected override initEvent(): void {
    const { statList } = this.parts;
    // The tap gives only an index, which is looked up in the current items. If there is no such
    // row, or it has no `u`, 0 is passed on.
    statList.on("itemTap", (index) => App.chat.showPlayerInfoByUid(statList.items[index]?.u ?? 0));
    this.refreshOn([GEvent.MAP_RESULT, GEvent.SCENE_LEAVE], this.dispose);
  }

  /**
   * `ask` sends the request, and the answer arrives as an event. The listener comes first, so that
   * even an immediate answer is not missed.
   */
  override preData(ask: () => void): void {
    this.addGevent(GEvent.BATTLE_STATS, (rows: readonly StatRow[]) => {
      // Copied, because the event hands out a readonly array.
      this.parts.statList.items = [...rows];
    });
    leaveUnnoted(ask);
  }
}
