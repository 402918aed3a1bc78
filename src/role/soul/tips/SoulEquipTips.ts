/*
 * Shows a piece's attributes, how the body's set stands, and the power gained or lost against the
 * piece now worn in that part. The body row, found by the template's `sontype`, leads to the worn
 * piece, and that decides what the button does: put on the shown piece, or swap a worn one for a
 * better spare. These are getters, worked out anew at each read, so they follow the bags while the
 * tip is open. Without a body row, the attributes alone are described and there is nothing to put
 * on.
 */
import { attrText } from "@/advance/shared/attrText";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { pieceId } from "@/core/goods/goodsKinds";
import { equipmentAttrs } from "@/core/goods/rules";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { SoulType } from "../protocol";
import { partsOf, pieceGrade, wornBagOf } from "../rules/BodyRules";
import { greenIf, metColor } from "../views/metColor";
import { starLines } from "../views/starLines";
import { SoulGoodsTip, section } from "./SoulGoodsTip";

/** A piece of a soul body: against the one that is worn, and within its set. */
export class SoulEquipTips extends SoulGoodsTip {
  constructor() {
    super("SoulEquipTips");
  }

  private get upgradeTemp(): UpgradeTemp | undefined {
    return rowOf(SoulType.body, this.goodsTemp?.sontype ?? 0);
  }

  private get wornPiece(): GoodsInfo | undefined {
    return this.upgradeTemp && App.soul.wornPiece(this.upgradeTemp, this.goodsData.sonType);
  }

  /**
   * False for a bare part too, as an undefined id equals no piece's id.
   */
  private get isWorn(): boolean {
    return this.wornPiece?.id === this.goodsData.id;
  }

  /** The piece that the button puts on: the shown one, or in place of a worn one the best spare. */
  private get pieceToWear(): GoodsInfo | undefined {
    const { upgradeTemp: body, goodsData } = this;
    // An id of 0 marks goods that are merely shown, not held, so there is nothing to move.
    if (!body || goodsData.id === 0) return undefined;
    // Undefined when a worn piece has no better spare, which in turn hides the button's group.
    return this.isWorn ? App.soul.betterPieces(body, goodsData.sonType)[0] : goodsData;
  }

  protected override power(): number {
    return App.goods.calCap(this.goodsData);
  }

  protected override describe(): DescriptionRow[] {
    const body = this.upgradeTemp;
    const attrs = section("basetip1", attrText(equipmentAttrs(this.goodsData)));
    return body
      ? [attrs, collection(body), section("saft3", starLines(body, App.soul.getSoulBodyStar(body.sonType)))]
      : [attrs];
  }

  /** No two of them are alike. */
  protected override updateGoodsCount(): void {
    this.parts.head.count = "";
  }

  protected override updateSellGroup(): void {
    const { actionGroup, sizeSelect, sellBtn, goGroup, costTxt } = this.parts;
    // With 500 shown against 420 worn, the gain is 80 and takes the first text; with 400 shown it
    // is -20 and takes the second, sign included. A worn piece compared with itself gives 0, which
    // hides the line.
    const gain = this.power() - App.goods.calCap(this.wornPiece);
    costTxt.visible = this.goodsData.id > 0 && gain !== 0;
    costTxt.richText = Language.getString(gain > 0 ? "soul117" : "soul118", gain);
    sizeSelect.visible = goGroup.visible = false;
    actionGroup.visible = this.pieceToWear !== undefined;
    sellBtn.label = Language.getString(this.isWorn ? "role1" : "soul119");
    showRedPoint(sellBtn, this.isWorn);
  }

  /**
   * Replaces the inherited jump to the soul's screen: the piece moves from the bag it lies in to
   * the body's worn bag. The notice and the closing follow at once, without waiting for a reply.
   */
  protected override use(): void {
    const { upgradeTemp: body, pieceToWear: piece } = this;
    if (!body || !piece) return;
    GoodsMsgProxy.movieItem(piece.btype, wornBagOf(body), piece.id);
    showTip("soul122");
    this.dispose();
  }
}

/** Each part with the piece that it wears, in green where that suffices for the next star. */
function collection(body: UpgradeTemp): DescriptionRow {
  const { soul } = App;
  const needed = soul.bodies.neededGrade(body);
  const gradeWords = (grade: number) => [soul.getColorByGrade(grade, body.sonType), soul.getGoodsStarByGrade(grade)];
  const lines = partsOf(body).flatMap((part) => {
    const worn = soul.wornPiece(body, part);
    // A bare part borrows the name of its first-grade piece; a part with no name from either
    // source is left out of the list.
    const name = worn?.name ?? TemplateManager.getGoodsTempsById(pieceId(part, 1))?.name;
    if (!name) return [];
    // Grade 0 stands for a bare part, so it stays below any positive need. If the next star needs
    // grade 3, a worn 3 turns green and a worn 2 does not.
    const grade = worn ? pieceGrade(worn.tid) : 0;
    return greenIf(grade >= needed, worn ? Language.getString("basetip18", name, gradeWords(grade).join("")) : name);
  });
  // The title changes colour once as many parts are ready as the body has, so one lagging part
  // holds it back.
  const color = metColor(soul.bodies.readyParts(body) >= partsOf(body).length);
  const title = Language.getString("basetip16", soul.bodies.nextStar(body), color, ...gradeWords(needed));
  return section("soul_collection", [title, ...lines].join("\n"));
}
