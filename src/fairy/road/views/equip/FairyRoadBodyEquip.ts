/*
 * Runs the page on which pieces are raised, their magic slots enchanted and the star of the set
 * raised. The list's selection decides which piece is shown and acted on; grades and slot contents
 * are read from App.fairyroad on every update. A tap hands a verdict and a sending function to
 * actOn, and the page is redrawn when one of EQUIP_EVENTS arrives. The power and the star belong
 * to the whole set, the other parts to the selected piece.
 */
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { RED_DOT } from "@/widgets/theme";
import { FairyRoadMsgProxy } from "../../FairyRoadMsgProxy";
import { EQUIP_EVENTS, roadChecks } from "../../redPoints";
import { roadArt } from "../../roadArt";
import {
  equipAttrs,
  equipCost,
  equipPieces,
  type MagicSlot,
  magicSlots,
  nextStarRow,
  pieceAttrs,
} from "../../rules/bodyEquip";
import { type BodyEquipParts, bodyEquipSkin } from "./FairyRoadBodyEquip.skin";

/**
 * Quality assumed for a filled slot whose attribute template is missing or names none; 0 is kept
 * for an empty slot.
 */
const PLAIN_MAGIC = 3;

/** The page of the body equipment: its pieces, their magic slots, and the star of the set. */
export class FairyRoadBodyEquip extends BaseUI<BodyEquipParts> {
  /** A second draw would replace, unasked, what the first one brings. */
  private readonly guard = new TapGuard();

  constructor() {
    super("FairyRoadBodyEquip", bodyEquipSkin);
  }

  protected override initEvent(): void {
    const { itemList, upstepBtn, attrBtn, skillBtn, magicSlots: slots } = this.parts;
    this.addEnginEvent(itemList, "change", this.updateView);
    // The piece is read when the button is tapped, so the handler follows the selection without
    // being bound again.
    this.onTap(upstepBtn, () =>
      actOn(App.fairyroad.can.raiseEquip(this.piece), () => FairyRoadMsgProxy.raiseEquip(this.piece?.sonType ?? 0)),
    );
    this.onTap(attrBtn, () => void App.ui.showPopup("FairyRoadBodyEquipAttrPop"));
    this.onTap(skillBtn, this.raiseStar);
    for (const [slot, { button }] of slots.entries()) this.onTap(button, () => this.enchant(slot));
    this.refreshOn(EQUIP_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const pieces = equipPieces();
    // Opens on the first piece with a red dot. With none, findIndex gives -1, which is raised to 0
    // for the first piece.
    const ready = pieces.findIndex(({ sonType }) => roadChecks.checkFairyRoadBodyRed(sonType));
    this.parts.itemList.set({ items: pieces, selectedIndex: Math.max(0, ready) });
    // Draws the page directly, so the first display does not depend on a change event from the
    // list.
    this.updateView();
  }

  private get piece(): UpgradeTemp | undefined {
    return this.parts.itemList.selectedItem;
  }

  private updateView(): void {
    const { piece } = this;
    // An empty list has no selection, and the parts below need a piece.
    if (!piece) return;
    const { selectedItem, nameTxt, power } = this.parts;
    selectedItem.data = piece;
    nameTxt.text = piece.name ?? "";
    // Counts the attributes of the whole set, so choosing another piece does not change the
    // number.
    power.update(capOf(...equipAttrs(App.fairyroad.equipInfo)));
    this.updateGrade(piece);
    for (const [index, slot] of magicSlots(piece).entries()) this.updateMagic(piece, slot, index);
    this.updateStar();
  }

  private updateGrade(piece: UpgradeTemp): void {
    const { costView, upstepBtn, maxImg, currTxt, nextTxt } = this.parts;
    const grade = App.fairyroad.getEquipGradeByType(piece.sonType);
    // At the highest grade the cost and button give way to the stamp, and the next attributes to a
    // text, as there is no further grade to compute.
    const atTop = grade >= piece.maxgrade;
    costView.set({ cost: equipCost(piece, grade), visible: !atTop });
    upstepBtn.visible = !atTop;
    maxImg.visible = atTop;
    showRedPoint(upstepBtn, App.fairyroad.can.raiseEquip(piece).ok);
    currTxt.richText = linesAt(piece, grade);
    nextTxt.richText = atTop ? Language.getString("devour18") : linesAt(piece, grade + 1);
  }

  private updateMagic(piece: UpgradeTemp, { opensAt }: MagicSlot, index: number): void {
    // A slot from the rules that has no place in the layout is passed over.
    const slot = this.parts.magicSlots[index];
    if (!slot) return;
    const { fairyroad } = App;
    const isOpen = fairyroad.getEquipGradeByType(piece.sonType) >= opensAt;
    // 0 stands for a closed slot, and an open slot without a draw has a falsy id too, so the lines
    // below need just one test for "holds nothing".
    const id = isOpen ? fairyroad.getEquipAttrsByType(piece.sonType)[index] : 0;
    const quality = id ? (TemplateManager.getAttriTempsById(id)?.quality ?? PLAIN_MAGIC) : 0;
    const [firstLine = ""] = id ? AttributeUtil.getAttrArrById(id) : [];
    const empty = isOpen ? Language.getString("fairyroad17") : Language.getString("public026", opensAt);
    slot.picture.source = roadArt.magic(quality);
    // Three cases: a filled slot shows its first attribute line in the colour of its quality, an
    // open empty one an invitation, and a closed one the grade that opens it. With opensAt 10, a
    // piece of grade 9 still falls in the last case.
    slot.label.set({
      text: id ? firstLine : empty,
      textColor: id ? GoodsQuality.getColorByQuality(quality) : isOpen ? Color.C : Color.A,
    });
    slot.mark.source = roadChecks.checkFairyMagicSingleRed(piece.sonType, index) ? RED_DOT : undefined;
  }

  private updateStar(): void {
    const { skillBtn, starTxt, starDescTxt } = this.parts;
    const { fairyroad } = App;
    const row = nextStarRow(fairyroad.equipInfo);
    if (!row) return;
    const needed = Number(row.p1);
    // Counts the pieces that have reached the grade the next star asks for, against the number of
    // pieces there are. With 5 of 6 the count is red; at 6 of 6 it turns green.
    const [reached, pieces] = [fairyroad.getReachGradeCount(needed), equipPieces().length];
    const color = reached >= pieces ? Color.s4eff28 : Color.sff2d2d;
    skillBtn.label = Language.getString("public105", fairyroad.getEquipStarGrade());
    starTxt.richText = Language.getString("fairyroad46", needed, color, reached, pieces);
    starDescTxt.richText = TemplateManager.getSkillTempById(row.skillid ?? 0)?.desc ?? "";
    showRedPoint(skillBtn, fairyroad.can.raiseStar().ok);
  }

  private raiseStar(): void {
    // The effect starts together with the request and does not wait for the answer.
    actOn(App.fairyroad.can.raiseStar(), () => {
      SuccessTips.playEffect(SuccessTips.shengxing);
      FairyRoadMsgProxy.raiseStar();
    });
  }

  /** What a slot holds is lost to what it draws, so the player is asked first. */
  private enchant(slot: number): void {
    const { piece } = this;
    // The piece is tested first, so a tap without one does not use up the guard.
    if (!piece || !this.guard.accept()) return;
    actOn(App.fairyroad.can.enchant(piece, slot), () => {
      // Holds on to the piece and slot of the tap, so a confirmation given later still concerns
      // them even if the selection has changed.
      const send = () => FairyRoadMsgProxy.enchant(piece.sonType, slot);
      const cost = magicSlots(piece)[slot]?.cost.count ?? 0;
      // An empty slot has nothing to lose and is drawn for at once; a filled one waits for the
      // confirmation.
      if (!App.fairyroad.getEquipAttrsByType(piece.sonType)[slot]) send();
      else Alert.show(Language.getString("road_enchant_again", cost), { confirm: send });
    });
  }
}

/** The attributes of a piece at a grade; at none, which ones it has. */
function linesAt(piece: UpgradeTemp, grade: number): string {
  // Grade 0 is computed as grade 1, so that there are attributes to name, and the second argument
  // tells the formatter of this case. A new piece thus lists its attributes on the left by
  // linesAt(piece, 0) and the values of grade 1 on the right.
  const lines = AttributeUtil.getAttrArrByTemp(pieceAttrs(piece, Math.max(1, grade)), grade === 0);
  return AttributeUtil.addColor(lines.join("\n")) ?? "";
}
