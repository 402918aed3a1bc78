/*
 * Shows one part of a suit with its next step and carries out that step on a tap. preData sets
 * part and suit, initData fills the texts, and showAction chooses between putting a piece on,
 * paying for a step and showing that the top is reached. stepUp decides afresh from the suit when
 * tapped instead of relying on what was drawn. Step events redraw everything, so the pop-up
 * follows a piece that has changed.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { equipmentAttrs } from "@/core/goods/rules";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { STEP_EVENTS } from "../../redPoints";
import { fillPieceHead } from "../../views/pieceHead";
import type { StepSuit } from "../StepSuit";
import { upStepSkin } from "./GodSuitUpStepView.skin";
import { lineTexts } from "./lineTexts";

/** One part of a step family: what it gives, how far its line is, and the button that puts it on or steps it up. */
export class GodSuitUpStepView extends BasePopFrame<PartsOf<typeof upStepSkin>> {
  private readonly guard = new TapGuard();
  private suit = App.equip.god;
  private part = 0;

  constructor() {
    super("GodSuitUpStepView", upStepSkin);
  }

  override preData(part: number, suit: StepSuit): void {
    this.part = part;
    this.suit = suit;
    // A second opening for another part must redraw at once, but not before the parts are ready
    // for it.
    if (this.initFinish) this.initData();
  }

  private get step(): number {
    return this.suit.getStepLvByType(this.part);
  }

  private get isMax(): boolean {
    // Uses >=, so a top step of 0 or a piece beyond the table also counts as finished.
    return this.step >= this.suit.topStep;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.upBtn, this.stepUp);
    this.refreshOn(STEP_EVENTS, this.initData);
  }

  protected override initData(): void {
    const line = lineTexts(this.suit, this.part);
    this.showPiece();
    // Without line texts the piece is still shown, but the titles and the action area stay as they
    // were.
    if (!line) return;
    const { suitTitle, suitTxt, lineTitle, lineTxt } = this.parts;
    suitTitle.richText = line.progress;
    suitTxt.richText = line.members;
    lineTitle.text = line.name;
    lineTxt.richText = line.gift;
    this.showAction();
  }

  private showPiece(): void {
    const piece = App.equip.getGoodsInfoByType(this.part, this.suit.family.bag);
    // The next step is compared only from step 1 up to one below the top. An empty part does have
    // a recipe, but that one makes its first piece and is no improvement on a worn one.
    const recipe = this.step > 0 && !this.isMax ? this.suit.getCompTempByTpye(this.part) : undefined;
    fillPieceHead(this.parts, piece, piece.templateInfo?.p2 ?? 0);
    this.parts.attrs.compare(equipmentAttrs(piece), recipe && equipmentAttrs({ tid: recipe.nmat }));
  }

  private showAction(): void {
    const { cost, bigItem, upBtn, maxTxt } = this.parts;
    const { suit, part, isMax } = this;
    // A better spare comes first, then the first piece if the part is empty, else 0. With step 2
    // worn, a wearable step 3 spare gives that spare's id; without it the result is 0 and the cost
    // line shows.
    const toWear = suit.getBetterGodSuitEquip(part)?.tid ?? (this.step === 0 ? suit.shownPiece(part) : 0);
    const { mat2: tid = 0, ct2: count = 0 } = suit.getCompTempByTpye(part) ?? {};
    maxTxt.visible = isMax;
    cost.set({ visible: !isMax && !toWear, cost: { tid, count } });
    // Cost line and item exclude each other: a piece to put on costs no material.
    bigItem.set({ visible: !isMax && toWear > 0, data: toWear ? new GoodsInfo(toWear, 1) : undefined });
    upBtn.set({ visible: !isMax, label: Language.getString(toWear ? "godsuit1" : "public088") });
    showRedPoint(upBtn, suit.canStep(part, true));
  }

  private stepUp(): void {
    const { suit, part } = this;
    const better = suit.getBetterGodSuitEquip(part);
    const recipe = suit.getCompTempByTpye(part);
    // The guard stands before the branches, so a tap it refuses gives no tip either.
    if (!this.guard.accept()) return;
    if (this.isMax || !recipe) showTip("store105");
    else if (better) {
      // Wearing names the particular piece by its own id, not by its goods id, since several
      // spares can share the latter.
      EquipMsgProxy.requestWear(better.id);
      showTip("soul54");
    } else if (this.step === 0) OutputAlert.show(suit.shownPiece(part), 1);
    else if (this.parts.cost.check()) {
      // Reached when a piece is worn, no better spare exists and the cost line's check has passed.
      // The target bag goes along with the recipe id.
      GoodsMsgProxy.sendComposeEquip(recipe.id, suit.family.bag);
      showTip("fashion28");
    }
  }
}
