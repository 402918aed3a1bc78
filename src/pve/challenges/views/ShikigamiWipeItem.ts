/*
 * Draws one chapter of the sweep list as a line of text above a strip of the goods that a sweep
 * gives. The text comes from describe(), which picks one of four sentences by the chapter's state.
 */
import { CondHelp } from "@/core/conditions/CondHelp";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { column, type PartsOf, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, insetPanel, spacing } from "@/widgets/theme";
import type { Chapter } from "../chapters";

const wipeItemSkin = skin("ShikigamiWipeItem", () => {
  const descTxt = bodyText();
  const goodsList = rewardStrip({ size: 60, justify: "start" });
  return { root: insetPanel(column({ gap: spacing.sm }, descTxt, goodsList)), parts: { descTxt, goodsList } };
});

/** A chapter in the list of a sweep: what it gives, and whether it is behind the player. */
export class ShikigamiWipeItem extends BaseItemRenderer<Chapter, PartsOf<typeof wipeItemSkin>> {
  constructor() {
    super(wipeItemSkin);
  }

  protected override dataChanged(chapter: Chapter): void {
    // The key comes from the chapter's own family, so the row needs nothing from the list around
    // it.
    this.parts.goodsList.goods = previewGoods(chapter.family.wipeKey(chapter.chapter));
    this.parts.goodsList.claimed = chapter.cleared < chapter.top;
    this.parts.descTxt.richText = describe(chapter);
  }
}

/**
 * The order of the tests matters: done comes before open, so a chapter with 10 of 10 reads as done
 * and one with 4 of 10 shows its progress. A closed chapter names the power it needs, or else its
 * general condition.
 */
function describe({ camp, chapter, cleared, top, isOpen }: Chapter): string {
  const name = Language.getString("godcamp7", chapter, camp.title ?? camp.name);
  if (cleared >= top) return Language.getString("godcamp8", name);
  if (isOpen) return Language.getString("godcamp9", name, cleared, top);
  if (camp.opencap) return Language.getString("godcamp11", name, NumberUtil.toString2(camp.opencap));
  return Language.getString("challenge_closed", name, CondHelp.getCondText(camp.con, camp.conval));
}
