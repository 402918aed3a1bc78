import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { FloatingPrize } from "@/draw/shared/views/FloatingPrize";
import { LotterySkgmEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { checkModelTargetRed } from "@/shop/target/targetPacks";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { bodyText, glassPanel, linkButton, roundButton, spacing } from "@/widgets/theme";
import { HARMONY_LUCK, HARMONY_TARGETS, HARMONY_TICKET } from "../protocol";
import { HARMONY_DRAW_EVENTS } from "../redPoints";
import { floorsOf } from "../rules";
import { HmDrawPreViewPop } from "./HmDrawPreViewPop";

interface Place {
  x: number;
  y: number;
  scale: number;
  wait: number;
}

/** The grand prizes of the floor, and before them four of the ordinary ones. */
const GRAND: readonly Place[] = [
  { x: 67, y: 158, scale: 1, wait: 50 },
  { x: 197, y: 132, scale: 1, wait: 0 },
  { x: 330, y: 132, scale: 1, wait: 0 },
  { x: 448, y: 160, scale: 1, wait: 50 },
];
const ORDINARY: readonly Place[] = [
  { x: 50, y: 289, scale: 0.8, wait: 125 },
  { x: 171, y: 244, scale: 0.8, wait: 75 },
  { x: 352, y: 246, scale: 0.8, wait: 75 },
  { x: 462, y: 298, scale: 0.8, wait: 125 },
];
const PLACES = [...GRAND, ...ORDINARY];
const START = { x: 260, y: 470, scale: 0.5 };
const BOARD = 520;

export const harmonyPicture = (name: string): string => `harmonydraw_json.hmd_${name}_png`;

const harmonySkin = skin("HarmonyDrawView", () => {
  const prizeLayer = group({ width: BOARD, height: 360 });
  const stepImg = image({ x: BOARD / 2 - 100, y: 320, width: 200, height: 200 });
  const awardTxt = bodyText({ textAlign: "center" });
  const previewBtn = roundButton(harmonyPicture("preview"), "public107");
  const targetBtn = roundButton(harmonyPicture("target"), "mt_tab");
  const sourceBtn = linkButton();
  const oneBtn = drawButton("lottery02", { dot: true });
  const tenBtn = drawButton("lottery03", { main: true });
  const root = group(
    FILL,
    group({ width: BOARD, height: 560, horizontalCenter: 0, top: 10 }, stepImg, prizeLayer),
    column({ left: 12, top: 392, width: 72 }, targetBtn),
    column({ right: 12, top: 392, width: 72 }, previewBtn),
    glassPanel(
      { left: 14, right: 14, bottom: 14, padding: [spacing.md, spacing.sm], gap: spacing.sm },
      awardTxt,
      row({ justify: "evenly" }, oneBtn, tenBtn),
      row({ justify: "center" }, sourceBtn),
    ),
  );
  return { root, parts: { prizeLayer, stepImg, awardTxt, previewBtn, targetBtn, sourceBtn, oneBtn, tenBtn } };
});

class HmDrawSmallItem extends FloatingPrize {
  constructor(place: number) {
    super("HmDrawSmallItem", place);
  }
}

/** It stays open when the player lacks the item for another draw. */
export class HarmonyDrawEff extends LotterySkgmEffView {
  protected override readonly leavesWhenShort = false;

  constructor() {
    super("HarmonyDrawEff");
  }
}

/** A draw of floors. Who has won all grand prizes of one goes on to the next. */
export class HarmonyDrawView extends BaseUI<PartsOf<typeof harmonySkin>> {
  private readonly prizes = PLACES.map((_, place) => this.parts.prizeLayer.addChild(new HmDrawSmallItem(place)));
  private readonly desk = new DrawDesk(this, { type: HARMONY_LUCK, resultView: HarmonyDrawEff });

  constructor() {
    super("HarmonyDrawView", harmonySkin);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, previewBtn, sourceBtn, targetBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(previewBtn, () => App.ui.popup(UIConst.HARMONYDRAW, HmDrawPreViewPop, null));
    this.onTap(sourceBtn, () => OutputAlert.show(HARMONY_TICKET));
    this.onTap(targetBtn, () => SwitchHelps.openModelTarget(HARMONY_TARGETS));
    bindRedPoint(targetBtn, () => checkModelTargetRed(HARMONY_TARGETS), HARMONY_DRAW_EVENTS);
    this.refreshOn([GEvent.HARMONY_DRAW_INFO], this.updateView);
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], this.showTargets);
  }

  protected override initData(): void {
    for (const [index, place] of PLACES.entries()) this.prizes[index]?.fly({ ...place, from: START });
    this.parts.sourceBtn.label = Language.getString("dsa_12", new GoodsInfo(HARMONY_TICKET).name);
    this.updateView();
    this.showTargets();
    this.desk.showNext();
  }

  private updateView(): void {
    const { stepImg, awardTxt } = this.parts;
    const { hm_max: isOver, bigcount } = App.dsa.hmDrawInfo;
    const step = App.dsa.getHmDarwCurFloor();
    const floor = floorsOf(HARMONY_LUCK)[step - 1];
    if (!floor) return;
    stepImg.source = harmonyPicture(`step_${step}`);
    for (const [index, item] of this.prizes.entries()) {
      const isGrand = index < GRAND.length;
      const isWon = isGrand && App.dsa.checkHmDrawHasGet(step, index + 1);
      item.prize = isGrand ? floor.grand[index] : floor.ordinary[index - GRAND.length];
      item.won = isWon;
      item.lit = isGrand && !isWon;
    }
    awardTxt.richText = isOver ? "" : Language.getString("dsa_11", bigcount);
    awardTxt.visible = !isOver;
  }

  /** The target packs go once all of them are bought. */
  private showTargets(): void {
    this.parts.targetBtn.visible = !App.directBuy.checkModelTargetIsOver(HARMONY_TARGETS);
  }
}
