/*
 * Fills the parts of the equipment skin from one piece of equipment. preData stores the piece and
 * its context in the protected fields, and updateView then runs the show methods, which read those
 * fields and the goods template. A concrete tip supplies showSections for the middle part. Both
 * preData and initData lead to updateView, so the tip is drawn only when it is initialised and has
 * a piece with a template.
 */
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { equipmentPower, extraAttrIds } from "@/core/goods/rules";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { ComConst } from "@/core/utils/ComConst";
import type { PartsOf } from "@/engine";
import { type TipFlag, UNROLLED_PREVIEW } from "@/widgets/items/TipsManager";
import type { CornerArt } from "../blocks/TipHead";
import { equipTipSkin } from "./EquipTipBaseView.skin";
import { equipLevelName } from "./equipLevelName";
import { equipName, stoneLevelOf } from "./equipName";

/**
 * Keyed by quality. A quality without an entry gives undefined, so head.decorate gets no corner
 * art for it.
 */
const CORNERS: Record<number, CornerArt> = {
  9: ["equip_icon9_1_png"],
  10: ["equip_icon10_png", "equip_icon10_r_png"],
  11: ["equip_icon11_png", "equip_icon11_r_png"],
};
/**
 * Stands in for the extra attributes of a piece that is shown before they are rolled. It has three
 * entries, so the extra-attribute block stays visible in the preview.
 */
const UNROLLED_ATTRS = [
  { qua: 7, t: 2 },
  { qua: 7, t: 2 },
  { qua: 6, t: 1 },
];
/** The sections scroll beyond this height. */
const CONTENT_HEIGHT = { usual: 518, precious: 558 } as const;

/** The body of every equipment tip. It is as high as the sections that a concrete tip fills. */
export abstract class EquipTipBaseView extends PopUI<PartsOf<typeof equipTipSkin>> {
  /**
   * Starts as a blank GoodsInfo, so the fields can be read before preData has delivered a piece.
   */
  protected goodsData = new GoodsInfo();
  protected specialType: TipFlag = false;
  /**
   * Not used here beyond being stored; EquipTips hands it to the loaders of its sections.
   */
  protected equipType: number | undefined;
  /** The owner of another player's piece, or 0. */
  protected uid = 0;
  /** The power shown. */
  protected allcap = 0;

  constructor(id: string) {
    super(id, equipTipSkin);
  }

  /**
   * A call without a piece changes nothing. When arguments are left out, equipType keeps its
   * former value, while specialType goes back to false and uid to 0, so another player's context
   * does not stick to the next piece.
   */
  override preData(piece?: GoodsInfo, specialType: TipFlag = false, equipType = this.equipType, uid = 0): void {
    if (!piece) return;
    this.goodsData = piece;
    this.specialType = specialType;
    this.equipType = equipType;
    this.uid = uid;
    this.updateView();
  }

  /**
   * Can be called again at any time, as it redraws everything from the stored fields. It returns
   * early while initFinish is unset or the piece has no template, which the show methods below
   * rely on.
   */
  updateView(): void {
    const template = this.goodsData.templateInfo;
    if (!this.initFinish || !template) return;
    this.showBaseInfo(template);
    this.showAttr(template);
    this.showSections();
    this.showDesc(template);
    this.changeHeight(template);
  }

  /** Fills what lies between the attributes and the description. */
  protected abstract showSections(): void;

  protected override initEvent(): void {
    this.onTap(this.parts.closeBtn, this.__closeBtnHandler);
    this.addGevent(GEvent.CLOSE_TIPSPP, this.dispose);
  }

  protected override initData(): void {
    this.updateView();
  }

  private showBaseInfo(template: GoodsTemp): void {
    const { head, sourceTxt, sourceGroup } = this.parts;
    const { quality, sonType } = this.goodsData;
    const partName = Language.getStringByKey("equippart", sonType);
    const isGodSuit = GoodsSonTypeArray.COLOR_EQUIP_TYPE_ARRAY.includes(sonType);
    // A god-suit part has its plain part name wrapped in a further text, and the result then goes
    // into the kind line beside the level or rebirth that the piece needs.
    const part = isGodSuit ? Language.getString("godsuit48", partName) : partName;
    head.showGoods(this.goodsData);
    head.kind = Language.getString("equip_kind", part, equipLevelName(template));
    head.decorate(quality, CORNERS[quality]);
    sourceGroup.visible = Boolean(template.outsrc);
    // The text is set even when there is no source, with an empty string in place of outsrc, but
    // the group around it is hidden then.
    sourceTxt.richText = Language.getString("output03", template.outsrc?.replaceAll(ComConst.SPL7, "、") ?? "");
    // An unrolled preview skips this step, so its title and level icon stay as showGoods left
    // them.
    if (this.specialType !== UNROLLED_PREVIEW) this.showStore();
  }

  private showStore(): void {
    // The local player's forging says nothing of another player's piece.
    const stoneLevel = this.uid ? 0 : stoneLevelOf(this.goodsData);
    // Level 0 makes equipName leave out the stone name and use the bonus and the needed level
    // instead. It also clears the icon on the next line, so one left from a former piece does not
    // remain.
    this.parts.head.title = equipName(this.goodsData, stoneLevel);
    this.parts.head.levelIcon = stoneLevel > 0 ? IconManager.getForging(stoneLevel) : undefined;
  }

  private showAttr({ tid, qua, p1: attrId }: GoodsTemp): void {
    const { head, baseAttr, goodAttr } = this.parts;
    const { p1: bonus = 0, p5: rolled } = this.goodsData;
    const isPreview = this.specialType === UNROLLED_PREVIEW;
    // The preview list bypasses the sort, which works in place and would otherwise reorder the
    // shared constant.
    const extras = isPreview ? UNROLLED_ATTRS : extraAttrIds(rolled).sort(App.goods.goodAttrSort);
    baseAttr.set({ attrId, showGrade: bonus });
    goodAttr.set({ attrIdList: extras, visible: extras.length > 0 });
    // In a preview p5 is withheld, so the power does not count attributes that are still to be
    // rolled. The result is kept in allcap as well as shown.
    this.allcap = equipmentPower({ tid, p1: bonus, p5: isPreview ? undefined : rolled });
    head.showPower(this.allcap, qua === GoodsQuality.QUALITY_11 ? "equip_txtBg2_png" : undefined);
  }

  private showDesc({ desc }: GoodsTemp): void {
    // The description is left out for a piece that is being worn.
    const visible = this.goodsData.btype !== BagType.WornEquipment;
    this.parts.desc.set({ title: Language.getString("public162"), text: desc, visible });
  }

  private changeHeight({ qua }: GoodsTemp): void {
    // From QUALITY_9 upwards the content may grow to 558 before it scrolls; below that the limit
    // is 518.
    this.parts.content.maxHeight = qua >= GoodsQuality.QUALITY_9 ? CONTENT_HEIGHT.precious : CONTENT_HEIGHT.usual;
  }
}
