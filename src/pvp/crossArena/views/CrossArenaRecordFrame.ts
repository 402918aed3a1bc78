/*
 * Lists the player's supports and shows above them the sum of what they gained. updateView filters
 * the shared supports once and feeds the sum, the rows and the empty tip from that one result, so
 * the three agree. It runs at opening and again at each info event, while rowOf puts a single
 * support into words.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sumOf } from "@/core/utils/lists";
import { escapeMarkup, FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, spacing } from "@/widgets/theme";
import { type FightRecord, FightRecordItem } from "../../shared/FightRecordItem";
import type { SupportRecord } from "../protocol";
import { FINAL_STAGE } from "../rules";

const recordSkin = skin("CrossArenaRecordFrame", () => {
  const itemView = goodsItem({ size: 56 });
  const recordList = list({ renderer: FightRecordItem, gap: spacing.xs });
  const total = row({ gap: spacing.sm, justify: "center" }, bodyText("crossarena80", { wordWrap: false }), itemView);
  // Lies in the same group as the scroller, so it appears where the rows would be.
  const tipView = emptyListTip();
  const frameGroup = popGroup(
    "crossarena15",
    { height: 640 },
    total,
    group({ flex: 1 }, scroller(recordList).set(FILL), tipView),
  );
  return { root: frameGroup, parts: { frameGroup, itemView, recordList, tipView } };
});

/** What the player's supports have brought: in the final stage, those of that stage. */
export class CrossArenaRecordFrame extends BasePopFrame<PartsOf<typeof recordSkin>> {
  constructor() {
    super("CrossArenaRecordFrame", recordSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.CROSS_ARENA_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { supports, round } = App.crossArena.crossArenaVo;
    // Before the final stage the whole list counts. The two comparisons differ at the border: the
    // filter starts as soon as round equals FINAL_STAGE, but a support is kept only when its r is
    // greater than that.
    const kept = round >= FINAL_STAGE ? supports.filter(({ r }) => r > FINAL_STAGE) : supports;
    this.parts.itemView.data = new GoodsInfo(
      Currency.point,
      sumOf(kept, ({ gain }) => gain),
    );
    this.parts.recordList.items = kept.map(rowOf);
    this.parts.tipView.visible = kept.length === 0;
  }
}

/**
 * Adapts a support to the row type that the ladder's history also uses. No age is set here, unlike
 * in the history.
 */
function rowOf({ iw, a, h, gain }: SupportRecord): FightRecord {
  // Here 0 stands for the good outcome, and every other value takes the second wording.
  const isGood = iw === 0;
  return {
    person: a,
    // The person's name comes in as an argument, whereas h.name goes straight into the text. It is
    // escaped here so that markup characters in a player's name are shown as they are and do not
    // change the format of the line. The second wording does not mention it.
    words: (name) =>
      isGood
        ? Language.getString("crossarena71_1", name, escapeMarkup(h.name), gain)
        : Language.getString("crossarena71_2", name, gain),
    isGood,
  };
}
