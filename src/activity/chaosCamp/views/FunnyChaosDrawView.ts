/*
 * Builds the camp's draw page: the skin lays out a turning vortex with floating prizes round it
 * and two draw buttons, and the view fills them from the activity's `p5` data. Taps are bound in
 * `initEvent`, the motion starts in `initView`, and `updateView` refills step, clock and prizes
 * from the `FunnyVo` it is given. The draws themselves go through one `DrawDesk`, which holds the
 * luck type, the result view and the test for whether drawing is open.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { FloatingPrize } from "@/draw/shared/views/FloatingPrize";
import { LotterySkgmEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { COVER, column, FILL, group, image, type PartsOf, row, skin, Tween } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  frameMetrics,
  glassPanel,
  glow,
  goldPill,
  helpButton,
  linkButton,
  pill,
  roundButton,
} from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";
import { ActivityView } from "../../tiers/views/ActivityView";
import { chaosPicture } from "../chaosArt";
import { CHAOS_LUCK, ChaosGoods, chaosPoolsName } from "../rules";

const ORB = 300;
const VORTEX = { x: frameMetrics.width / 2, y: 330, turnMs: 30_000 };
/**
 * Delay from one prize to the next: the first flies out at once, the one at index 5 after 5 * 60 =
 * 300 ms.
 */
const STAGGER_MS = 60;
/** Round the vortex, whose eye stays in sight: the two great prizes beside it. */
const PLACES = [
  { x: 64, y: 330, scale: 1.25 },
  { x: frameMetrics.width - 64, y: 330, scale: 1.25 },
  { x: 116, y: 208, scale: 0.95 },
  { x: frameMetrics.width - 116, y: 208, scale: 0.95 },
  { x: 116, y: 452, scale: 0.95 },
  { x: frameMetrics.width - 116, y: 452, scale: 0.95 },
] as const;

const drawSkin = skin("FunnyChaosDrawView", () => {
  const stepTxt = caption({ size: 17 });
  const timeLab = countdown("time_left", { endedKey: "rank110" });
  // One prize view for each place, so `slots` and `PLACES` share their indexes. `initView` pairs
  // them by index and would leave a prize in the wrong spot if the two lists drifted apart.
  const slots = PLACES.map((_, place) => new FloatingPrize("ChaosPrize", place));
  // With the anchor at half of 300, x and y name the middle of the picture, and the rotation turns
  // it about its eye instead of its corner.
  const vortexImg = image({
    source: chaosPicture("vortex"),
    x: VORTEX.x,
    y: VORTEX.y,
    width: ORB,
    height: ORB,
    anchorOffsetX: ORB / 2,
    anchorOffsetY: ORB / 2,
  });
  const motesEff = loopingEffect({ x: VORTEX.x, y: VORTEX.y, scaleX: 2.4, scaleY: 2.4 });
  const helpBtn = helpButton({ right: 16, top: 14 });
  const descBtn = roundButton(drawPicture("odds"), "lottery22");
  const getBtn = linkButton({ alignSelf: "center" });
  const oneBtn = drawButton("chaos_one", { dot: true });
  const tenBtn = drawButton("chaos_ten", { main: true });
  const root = group(
    FILL,
    image({ ...COVER, source: sceneryName("chaos_draw") }),
    glow({ horizontalCenter: 0, top: 130, width: 400, height: 400 }),
    vortexImg,
    motesEff,
    ...slots,
    goldPill({ horizontalCenter: 0, top: 14, height: 36 }, stepTxt),
    pill({ horizontalCenter: 0, top: 58 }, timeLab),
    column({ left: 10, top: 62, width: 80 }, descBtn),
    helpBtn,
    glassPanel({ left: 14, right: 14, bottom: 12 }, row({ justify: "evenly" }, oneBtn, tenBtn), getBtn),
  );
  return { root, parts: { stepTxt, timeLab, vortexImg, motesEff, slots, helpBtn, descBtn, getBtn, oneBtn, tenBtn } };
});

/** Stays open when crystals run out. */
class FunnyChaosDrawEff extends LotterySkgmEffView {
  protected override readonly leavesWhenShort = false;
}

/** The chaos camp's draw: each step has great prizes that come once. */
export class FunnyChaosDrawView extends ActivityView<PartsOf<typeof drawSkin>> {
  private readonly desk = new DrawDesk(this, {
    type: CHAOS_LUCK,
    resultView: FunnyChaosDrawEff,
    // An unknown state counts as open: without `funnyData` the test is undefined !== false, which
    // is true. An explicit false closes the desk.
    isOpen: () => this.funnyData?.isProcessing !== false,
  });

  constructor() {
    super("FunnyChaosDrawView", drawSkin);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, getBtn, descBtn, helpBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.desk.addAids(getBtn);
    this.onTap(getBtn, () => OutputAlert.showSources(ChaosGoods.crystal));
    // The step is read at the tap, not when the handler is bound, so the preview follows the
    // player to later steps.
    this.onTap(descBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, chaosPoolsName(this.step)));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "CHAOS_DRAW"));
  }

  protected override initView(): void {
    const { vortexImg, motesEff, slots } = this.parts;
    // At 360 degrees the picture looks as it does at 0, so setting it back lets the loop go on
    // without a visible jump.
    Tween.get(vortexImg, { loop: true }).to({ rotation: 360 }, VORTEX.turnMs).set({ rotation: 0 });
    motesEff.fineKey = EffectData.ty_lizi;
    for (const [index, place] of PLACES.entries()) {
      // `from` takes its x and y from `VORTEX`, so the prizes come out of the eye at scale 0.3 and
      // grow to the scale of their place.
      slots[index]?.fly({ ...place, wait: index * STAGGER_MS, from: { ...VORTEX, scale: 0.3 } });
    }
  }

  protected override initData(): void {
    this.parts.getBtn.label = Language.getString("td_6", new GoodsInfo(ChaosGoods.crystal).name);
    this.desk.showNext();
  }

  private get step(): number {
    return this.funnyData?.actData.p5.step ?? 1;
  }

  protected updateView({ showEnd, actData }: FunnyVo): void {
    const { stepTxt, timeLab, slots } = this.parts;
    const { won = [] } = actData.p5;
    const keys = TemplateManager.getLuckTemplete(CHAOS_LUCK)?.preview?.split(",") ?? [];
    // Steps count from 1 and keys from 0, so step 2 reads `keys[1]`. A step beyond the list falls
    // back on the first key.
    const prizes = App.goods.getGoodsListByPreId(keys[this.step - 1] ?? keys[0] ?? "");
    stepTxt.text = Language.getString("chaos_step", this.step);
    timeLab.endSecond = showEnd;
    this.desk.reprice();
    // The slots are reused on each update, so the surplus ones must be cleared too: with four
    // goods, the slots at index 4 and 5 are hidden and lose their prize.
    for (const [index, slot] of slots.entries()) {
      const prize = prizes[index];
      slot.visible = prize !== undefined;
      slot.prize = prize;
      slot.won = prize !== undefined && won.includes(prize.tid);
    }
  }
}
