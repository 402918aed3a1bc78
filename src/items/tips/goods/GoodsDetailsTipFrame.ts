/*
 * Handles ordinary goods, whose sell button composes instead when btnState says so. The recipe
 * getter decides between the two: with a recipe, the limit, the count in the head, the cost and
 * the button's action all come from composing, and without one the base class's behaviour stands.
 * Use passes through mayUse, then either jumps or sends the request and closes the tip. The
 * composer is reached through composerSlot, and an empty slot counts as 0.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { ForgeTemp, GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { GoodsTemplate } from "@/core/goods/GoodsTemplate";
import { TipButton } from "@/core/goods/goodsKinds";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { colors, cssColor } from "@/widgets/theme";
import { isCanSweep, isSweepTicket } from "../../bag/sweepTickets";
import { celebrateIfNew, entryOf } from "../celebrateIfNew";
import type { DescriptionRow } from "../rows/GoodsAttributeRenderer";
import { composerSlot } from "../tipSlots";
import { GoodsTipBaseView } from "./GoodsTipBaseView";
import { passesUseChecks } from "./passesUseChecks";
import { pillOutput } from "./pillOutput";
import { tellOfUse } from "./tellOfUse";
import { judgeTitleUse } from "./titleUse";

/** The tip of ordinary goods, which uses, sells or composes them. */
export class GoodsDetailsTipFrame extends GoodsTipBaseView {
  constructor(id = "GoodsDetailsTipFrame") {
    super(id);
  }

  /** The recipe of a material whose button composes. */
  private get recipe(): ForgeTemp | undefined {
    // Looked up anew at every access, so it follows btnState and the current goods. It is
    // undefined for a button that sells, and also if p5 names no recipe.
    return this.btnState === TipButton.Compose
      ? TemplateManager.getComposeTempById(Number(this.goodsTemp?.p5))
      : undefined;
  }

  protected override describe(template: GoodsTemp): DescriptionRow[] {
    return [{ title: Language.getString("416"), content: this.getCurrGoodsDesc(template) }];
  }

  protected getCurrGoodsDesc(template: GoodsTemp): string {
    // The output depends on the selected count, so the text must be built again when that count
    // changes. Undefined means that the goods is no such pill, and its description is shown as it
    // stands.
    const output = pillOutput(template, this.currSelectedCount);
    return output === undefined ? template.desc : template.desc.replaceAll("{}", StringUtil.formatNumber_4(output));
  }

  protected override updateUseCount(template: GoodsTemp): void {
    super.updateUseCount(template);
    // Replaces the limit set by the inherited method with the number that can be composed. Without
    // a composer it is 0, which makes compose show a notice instead of sending.
    if (this.recipe) this.maxCount = composerSlot.get()?.getComposeNum(this.recipe.id) ?? 0;
  }

  protected override updateGoodsCount(): void {
    super.updateGoodsCount();
    // With a recipe the inherited count is overwritten by the number held beside the number
    // needed.
    if (!this.recipe) return;
    const held = App.goods.getCountByTId(this.goodsData.tid);
    const needed = composerSlot.get()?.getComposeNeedCount(this.recipe.id) ?? 0;
    const color = cssColor(held > 0 ? colors.text : colors.warning);
    this.parts.head.count = Language.getString("public226", color, held, needed);
  }

  protected override updateSellGroup(template: GoodsTemp): void {
    super.updateSellGroup(template);
    // Without a recipe tid falls back to 0, which hides the cost.
    const { mat4: tid = 0, ct4: each = 0 } = this.recipe ?? {};
    // Shows the cost of at least one piece. With 5 for each, a selected count of 0 gives 5 and a
    // count of 3 gives 15.
    const count = each * Math.max(1, this.currSelectedCount);
    this.parts.composeCost.set({ visible: tid > 0, cost: { tid, count } });
  }

  protected override __sellBtnClickHandler(stack: GoodsInfo, template: GoodsTemp): void {
    // In the compose state the inherited sale is never reached, even when no recipe is found; the
    // tap then does nothing.
    if (this.btnState !== TipButton.Compose) super.__sellBtnClickHandler(stack, template);
    else if (this.recipe) this.compose(this.recipe.id);
  }

  protected override use(stack: GoodsInfo, count: number, template: GoodsTemp): void {
    // Comes before the jump as well, so goods that fail the checks do not lead anywhere either.
    if (!this.mayUse(stack, count, template)) return;
    // Goods with a jump target are not used up here; the player is taken to the place instead.
    if (template.fucjumpid) {
      this.__jumpHandler();
      return;
    }
    // Done before the request is sent, while the entry can still be judged as new.
    celebrateIfNew(entryOf(template));
    tellOfUse(stack);
    GoodsMsgProxy.useGoods(stack.btype, stack.id, count);
    this.dispose();
  }

  /** A sweep ticket leads to its floors once they can be swept. */
  protected override __jumpHandler(): void {
    const { tid } = this.goodsData;
    if (!isSweepTicket(tid) || isCanSweep(tid)) super.__jumpHandler();
  }

  /** A title that goes up one goods at a time is used here, which leaves the tip open. */
  private mayUse(stack: GoodsInfo, count: number, template: GoodsTemp): boolean {
    // Goods other than titles go through the general checks; titles are judged by their own rules
    // below.
    if (!GoodsTemplate.isApellGoods(stack.tid)) return passesUseChecks(stack, count);
    const title = TemplateManager.getAppellTempById(template.p1);
    const verdict = title && judgeTitleUse(title, stack.tid);
    // For "single" the request for one goods is sent right here, and the false result stops use
    // from sending a second one or closing the tip. For "chosen" the caller goes on with the
    // selected count. An unknown title has no verdict and is refused.
    if (verdict === "single") GoodsMsgProxy.useGoods(stack.btype, stack.id, 1);
    return verdict === "chosen";
  }

  private compose(recipeId: number): void {
    // maxCount is the composable number set in updateUseCount, so at 0 no request is sent.
    if (this.maxCount > 0) GoodsMsgProxy.sendBaseCompose(recipeId, this.currSelectedCount);
    else showTip("smelting37");
  }
}
