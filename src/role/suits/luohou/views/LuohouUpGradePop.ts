/*
 * Draws one worn piece of a line and sends the request to upgrade its part. `preData` has to hand
 * over the part and its suit; a redraw then reads the worn piece, upgrade price and suit skill
 * afresh from that suit. A read-only variant reuses the same drawing with the upgrade sections
 * hidden.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { equipmentAttrs, equipmentPower } from "@/core/goods/rules";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { NewGodSuitOp } from "../../protocol";
import { LINE_EVENTS } from "../../redPoints";
import type { Piece } from "../../SuitOwner";
import { attrRow } from "../../views/attrText";
import { fillPieceHead } from "../../views/pieceHead";
import { Line } from "../lines";
import type { LinePart, SuitLine } from "../SuitLine";
import { collectionOf } from "./collectionOf";
import { upgradePopSkin } from "./LuohouUpGradePop.skin";

/** A worn piece of a line with its upgrade, and what its suit skill still asks for. */
export class LuohouUpGradePop extends BasePopFrame<PartsOf<typeof upgradePopSkin>> {
  private suit = App.equip.line(Line.Luohou);
  private part: LinePart | undefined;

  constructor(id = "LuohouUpGradePop") {
    super(id, upgradePopSkin);
  }

  override preData(part: LinePart, suit: SuitLine): void {
    this.part = part;
    this.suit = suit;
    if (this.initFinish) this.initData();
  }

  protected override initEvent(): void {
    this.parts.cost.bind(this.parts.upBtn, () => this.upgrade());
    this.refreshOn(LINE_EVENTS, this.initData);
  }

  protected override initData(): void {
    const worn = this.part && this.suit.wornPiece(this.part.partType);
    // Without a part or a worn piece there is nothing to show, and the former content stays.
    if (!this.part || !worn) return;
    this.title = Language.getString(`godsuit_line_${this.suit.line}`);
    this.showPiece(this.part, worn);
    this.showUpgrade(this.part);
    this.showCollection();
  }

  private showPiece(part: LinePart, worn: Piece): void {
    const { gradeTxt, baseTxt } = this.parts;
    // The power of the part's upgrade counts on top of the piece's own, as 0 where it gives no
    // attributes.
    const power = equipmentPower(worn) + (this.suit.partAttrs(part)?.attrcap ?? 0);
    fillPieceHead(this.parts, new GoodsInfo(worn.tid, 1), power);
    gradeTxt.text = Language.getString("skilldesc104", this.suit.getNGSuitItemGrade(part));
    baseTxt.richText = attrRow(equipmentAttrs(worn));
  }

  private showUpgrade(part: LinePart): void {
    const { attrs, cost, upBtn, maxTxt } = this.parts;
    const { suit } = this;
    const price = suit.upgradeCost(part);
    // No price means no further grade to show. With a price at grade 3, the gain is that from 3 to
    // 4.
    attrs.compareByGain(suit.partAttrs(part), price && suit.partAttrs(part, suit.getNGSuitItemGrade(part) + 1));
    cost.set({ cost: price, visible: price !== undefined });
    upBtn.visible = price !== undefined;
    maxTxt.visible = !price;
  }

  private showCollection(): void {
    const { suitTitle, members, skillTitle, skillTxt } = this.parts;
    const { suitRow, topSkillGrade } = this.suit;
    const { title, members: entries } = collectionOf(this.suit);
    suitTitle.richText = title;
    members.items = entries;
    // The skill is shown at its top grade, while the collection asks for the next one: at skill
    // grade 2 of 5, the title and members speak of 3 and the skill text of 5.
    skillTitle.text = Language.getString("godsuit89", suitRow?.name ?? "", topSkillGrade);
    skillTxt.richText = attrRow(this.suit.skillAttrs(topSkillGrade));
  }

  private upgrade(): void {
    if (!this.part) return;
    // This request names the part by its `stype`, not by the line or by the `partType` that finds
    // the worn piece.
    EquipMsgProxy.reqNewGodSuitInfo(NewGodSuitOp.UpgradePart, this.part.stype);
    SuccessTips.playEffect(SuccessTips.qianghua);
  }
}

/** The same to read only. */
export class LuohouUpStepTips extends LuohouUpGradePop {
  constructor() {
    super("LuohouUpStepTips");
    // Hiding the groups once is enough: redraws switch the cost, button and top text inside
    // `actions`, but not the groups themselves.
    this.parts.upgradeGroup.visible = false;
    this.parts.actions.visible = false;
  }
}
