import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { getCondDescByCond } from "@/core/conditions/conditionTexts";
import { conditionsOfPack } from "@/core/conditions/rules";
import type { GiftPackTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePackOrShopItem } from "@/widgets/rows/BasePackOrShopItem";
import { colors, cssColor } from "@/widgets/theme";
import { PackAction } from "./PackAction";
import { PackStage } from "./rules";

/** The row of a gift pack in any list: what it holds, how often it can be had, and the button that buys or claims it. */
export class GiftPackItem extends BasePackOrShopItem<GiftPackTemp> {
  private readonly action = new PackAction(this.parts.buyBtn, this.parts.hasBuyImg, this.parts.hasTakenImg);

  protected override updateView(pack: GiftPackTemp): void {
    const { titleLab, vipLab, limitLab, rewardGroup } = this.parts;
    titleLab.richText = this.titleOf(pack);
    vipLab.richText = this.noteOf(pack);
    limitLab.richText = this.limitOf(pack);
    rewardGroup.items = App.goods.getGoodsListByPreId(pack.preview ?? "");
    this.action.show(pack, this.calls(pack));
  }

  /** Hook: whether its button has a red dot. */
  protected calls(pack: GiftPackTemp): boolean {
    return App.directBuy.isPackDue(pack);
  }

  /** Hook: the heading, in rich text. */
  protected titleOf(pack: GiftPackTemp): string {
    return pack.name ?? "";
  }

  /** Hook: what stands beside the heading; by default the condition still to be met, unless the heading names it. */
  protected noteOf(pack: GiftPackTemp): string {
    if (App.directBuy.getPackStage(pack) !== PackStage.Locked) return "";
    const unmet = conditionsOfPack(pack).find(({ type, value }) => !checkReachByCondType(type, value));
    const text = unmet ? getCondDescByCond(unmet.type, unmet.value) : "";
    return pack.name && text.startsWith(pack.name) ? "" : text;
  }

  /** Hook: what stands at the end of the heading; by default how often the pack can still be bought. */
  protected limitOf({ mastype, tid, limit = 1, renews }: GiftPackTemp): string {
    if (limit === 1 && !renews) return "";
    const left = App.directBuy.getGoodPackageRemainCount(mastype, tid);
    const color = cssColor(left > 0 ? colors.gain : colors.warning);
    return Language.getString(`pack_limit_${renews ?? "once"}`, color, left, limit);
  }

  protected override __buyHandler(): void {
    if (this.data) this.buy(this.data);
  }

  /** Hook: the pack was tapped. The row may show another before it is bought. */
  protected buy(pack: GiftPackTemp): void {
    this.action.run(pack);
  }
}
