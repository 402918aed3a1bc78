/*
 * Shows goods that carry attributes and lets some of them be used from the bag. getAttrTemp finds
 * the attributes by the kind of goods, and both the power in the head and the attribute text are
 * drawn from it, so they agree. The getters showsCount and isUsable steer the count and the
 * buttons, and subclasses override them. use sends the request to the server, after a check for
 * titles or a celebration for the rest.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { showTip } from "@/core/common/notices";
import type { AppellTemp, AttributeTemp, GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { ConsumableType, sonTypeOf } from "@/core/goods/goodsKinds";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { PortraitPart } from "@/role/personalize/protocol";
import { attrsOfShown } from "../../activation/showTypes";
import { celebrateIfNew, entryOf } from "../celebrateIfNew";
import type { DescriptionRow } from "../rows/GoodsAttributeRenderer";
import { GoodsTipBaseView } from "./GoodsTipBaseView";
import { isTopGrade } from "./titleUse";

/** The tip of goods that carry attributes: gems, and what activates a title or an appearance from the bag. */
export class GemGoodsTips extends GoodsTipBaseView {
  constructor(id = "GemGoodsTips") {
    super(id);
  }

  /**
   * May return undefined. The callers then show a power of 0 and leave out the attribute row.
   */
  protected getAttrTemp(template: GoodsTemp): AttributeTemp | undefined {
    switch (sonTypeOf(template.tid)) {
      case ConsumableType.Activator: {
        const entry = entryOf(template);
        // Takes the attributes of the entry at level 1, whatever level the player may already
        // have.
        return entry && attrsOfShown(entry, 1);
      }
      case ConsumableType.Title: {
        const { attrid, p1: extra } = TemplateManager.getAppellTempById(template.p1) ?? {};
        // A title can have two sets of attributes, which are added together. An unknown title
        // destructures an empty object, so both ids are undefined.
        return sumAttrs([attrid, extra].map(TemplateManager.getAttriTempsById));
      }
      default:
        return TemplateManager.getAttriTempsById(template.p1);
    }
  }

  protected attrText(template: GoodsTemp): string {
    return AttributeUtil.addColor(AttributeUtil.getAttrArrByTemp(this.getAttrTemp(template)).join("\n")) ?? "";
  }

  protected override initTipbg(template: GoodsTemp): void {
    this.parts.head.set({ goodsInfo: this.goodsData, kind: "" }).showPower(this.getAttrTemp(template)?.attrcap ?? 0);
  }

  protected override describe(template: GoodsTemp): DescriptionRow[] {
    const attrs = this.attrText(template);
    // Only an emoticon passes a picture to its row, taken from sontype.
    const img = template.masttype === PortraitPart.Emoticon ? template.sontype : undefined;
    const description = { title: Language.getString("public162"), content: template.desc, img };
    // The attribute row comes first, and it is dropped if its text is empty.
    return attrs ? [{ title: Language.getString("basetip1"), content: attrs }, description] : [description];
  }

  /**
   * The count is blanked explicitly, so none remains from an earlier state when it should not
   * show.
   */
  protected override updateGoodsCount(): void {
    if (this.showsCount) super.updateGoodsCount();
    else this.parts.head.count = "";
  }

  protected get showsCount(): boolean {
    return App.ui.hasUI(UIConst.BAG);
  }

  /** Whether the goods is used from this tip, while the bag is open. */
  protected get isUsable(): boolean {
    return this.goodsData.sonType === ConsumableType.Activator;
  }

  protected override updateSellGroup({ fucjumpid }: GoodsTemp): void {
    const { actionGroup, goGroup, sellBtn } = this.parts;
    sellBtn.label = Language.getString("418");
    // Using needs a stack that the player holds, and the bag must be open. So the same goods seen
    // elsewhere has no use button.
    actionGroup.visible = this.isUsable && App.ui.hasUI(UIConst.BAG) && this.heldStack !== undefined;
    // The two groups never show together, as this one requires that the goods is not usable. It
    // also needs a jump target and is hidden on the upgrade page.
    goGroup.visible = !this.isUsable && !App.goods.isUpgradePage() && Boolean(fucjumpid);
  }

  /**
   * Unlike the use of ordinary goods, this does not close the tip.
   */
  protected override use(stack: GoodsInfo, count: number, template: GoodsTemp): void {
    if (stack.sonType === ConsumableType.Title) {
      const title = TemplateManager.getAppellTempById(template.p1);
      // Returns before anything is sent, so a title that is unknown or of no use does not cost the
      // goods.
      if (!title || !isOfUse(title)) return;
    } else {
      // Called before the request goes out, while the player's data does not yet include the
      // result of this use.
      celebrateIfNew(entryOf(template));
    }
    GoodsMsgProxy.useGoods(stack.btype, stack.id, count);
  }
}

/** Whether a title's goods does anything. One that is new is presented once the server has told of it. */
function isOfUse(title: AppellTemp): boolean {
  // The top grade is tested first, so its notice takes precedence over the one below.
  if (isTopGrade(title)) {
    showTip("familymonster05");
    return false;
  }
  // Any one of the three conditions is enough. A title with p4 and indate unset passes at grade 0,
  // but at grade 3 it gets the notice and is refused.
  if (title.p4 || title.indate || !title.grade) return true;
  showTip("appell13");
  return false;
}
