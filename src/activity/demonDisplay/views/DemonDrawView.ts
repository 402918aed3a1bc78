/*
 * Lays eight prizes round a gourd and lets the player draw once or ten times through a shared
 * `DrawDesk`. The skin builds the parts, `initEvent` ties the buttons to the desk and the popups,
 * and `initData` fills in what depends on the edition: the prizes, the name of the cost item and
 * the end time. The desk and `costTid` both use `DEMON_LUCK`, so the hint about sources speaks of
 * the item that the draw costs.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { FloatingPrize } from "@/draw/shared/views/FloatingPrize";
import { LotterySkgmVipEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { FILL, group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { glassPanel, helpButton, linkButton, spacing } from "@/widgets/theme";
import { demonPicture } from "../demonArt";
import { isStillOn } from "../isStillOn";
import { DEMON_LUCK } from "../protocol";
import { demonOdds, prizesOf } from "../rules";

/** Round the gourd that holds them. */
const PLACES = [
  { x: 270, y: 84, scale: 1.2 },
  { x: 118, y: 136, scale: 1 },
  { x: 422, y: 136, scale: 1 },
  { x: 62, y: 270, scale: 1 },
  { x: 478, y: 270, scale: 1 },
  { x: 118, y: 404, scale: 1 },
  { x: 422, y: 404, scale: 1 },
  { x: 270, y: 462, scale: 1 },
];
/**
 * Serves both as the centre of the picture and as the point, at 0.3 of full size, from which the
 * prizes fly out.
 */
const GOURD = { x: 270, y: 270, scale: 0.3 };
const GOURD_SIDE = 230;
const STAGGER_MS = 60;

const drawSkin = skin("DemonDrawView", () => {
  // Placed by its top left corner, so half the side is taken off the centre: 270 - 230 / 2 = 155
  // both ways.
  const gourdImg = image({
    source: demonPicture("gourd"),
    x: GOURD.x - GOURD_SIDE / 2,
    y: GOURD.y - GOURD_SIDE / 2,
    width: GOURD_SIDE,
    height: GOURD_SIDE,
  });
  const items = PLACES.map((_, place) => new FloatingPrize("DemonPrize", place));
  const descBtn = helpButton({ right: 14, top: 8 });
  const timeLab = countdown("time_left", { endedKey: "s4" });
  const getBtn = linkButton("td_6");
  const oneBtn = drawButton("lottery18", { dot: true });
  const tenBtn = drawButton("lottery19", { main: true });
  const foot = glassPanel(
    { left: 14, right: 14, bottom: 14, padding: [spacing.sm, spacing.md], gap: spacing.sm },
    row(getBtn, spacer(), timeLab),
    row({ justify: "evenly" }, oneBtn, tenBtn),
  );
  return {
    root: group(
      FILL,
      loopingEffect({ x: GOURD.x, y: GOURD.y, key: EffectData.js_guang }),
      gourdImg,
      ...items,
      descBtn,
      foot,
    ),
    parts: { items, descBtn, timeLab, getBtn, oneBtn, tenBtn },
  };
});

/** The draw from the gourd in which the demons are caught. */
export class DemonDrawView extends BaseUI<PartsOf<typeof drawSkin>> {
  /**
   * Field initializers run after `super()` has returned, so the desk does not exist yet while the
   * base constructor runs. `initEvent` and `initData` both need it.
   */
  private readonly desk = new DrawDesk(this, {
    type: DEMON_LUCK,
    resultView: LotterySkgmVipEffView,
    allows: isStillOn,
  });

  constructor() {
    super("DemonDrawView", drawSkin);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, getBtn, descBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(getBtn, () => OutputAlert.showSources(this.costTid));
    // The odds are worked out at the tap, so they belong to the edition that is running then.
    this.onTap(descBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, demonOdds(App.dd.currCount)));
    this.refreshOn([GEvent.DEMON_DISPLAY], this.showTime);
  }

  protected override initData(): void {
    const { items, getBtn } = this.parts;
    const prizes = previewGoods(prizesOf(App.dd.currCount));
    for (const [index, place] of PLACES.entries()) {
      // The places set the number of prizes: a ninth would not be shown, and a missing one leaves
      // its slot with an undefined prize. Each starts 60 ms after the one before, so the last
      // waits 7 * 60 = 420 ms.
      items[index]?.set({ prize: prizes[index] }).fly({ ...place, wait: index * STAGGER_MS, from: GOURD });
    }
    getBtn.label = Language.getString("td_6", new GoodsInfo(this.costTid).name);
    this.showTime();
    this.desk.showNext();
  }

  private get costTid(): number {
    // Taken from the offer for a single draw. Without an offer the id is 0, so callers get a
    // number in any case.
    return App.lottery.offer(DEMON_LUCK, 1)?.cost.id ?? 0;
  }

  private showTime(): void {
    this.parts.timeLab.endSecond = App.dd.endSecond;
  }
}
