/*
 * Shows the band's draw: a chest ringed by six stands with the great prizes of the current set,
 * and buttons for one or ten draws. The drawing itself is left to `DrawDesk`, while the view
 * repaints the stands, the pity line and the countdown whenever `LOTTERY_SKGM` arrives. Set index,
 * prizes won and counts are read from `App.bt` at each repaint, so the view keeps no copy that
 * could go stale.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { LotterySkgmEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { CENTER, Component, column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, frameMetrics, glassPanel, goldPill, roundButton, spacing, stamp } from "@/widgets/theme";
import { BAND_LUCK, BAND_TOKEN } from "../protocol";
import { prizesOfSet, setOdds } from "../rules";

const vaultPicture = (name: string): string => `battleteamdraw_json.btd_${name}_png`;

const STAND = { width: 120, height: 130 };
const CHEST = 230;
/**
 * The centre that both the stands and the chest are placed from; moving it shifts the whole ring.
 */
const MIDDLE = { x: frameMetrics.width / 2, y: 352 };
/** From the chest to the middle of each stand. */
const STANDS = [
  [-180, -120],
  [0, -205],
  [180, -120],
  [-180, 70],
  [0, 165],
  [180, 70],
] as const;

const standSkin = skin("BattleTeamDrawPrize", () => {
  const goodsView = goodsItem({ size: 74, horizontalCenter: 0, top: 8 });
  const wonImg = stamp("band_prize_won", "jade", { horizontalCenter: 0, top: 30, visible: false });
  return {
    root: group(STAND, image({ ...FILL, source: vaultPicture("stand") }), goodsView, wonImg),
    parts: { goodsView, wonImg },
  };
});

/** One of the great prizes on its stand. */
class BattleTeamDrawPrize extends Component<PartsOf<typeof standSkin>> {
  constructor() {
    super(standSkin);
    // Anchors the stand at its own centre, so that x and y give its middle as `STANDS` expects.
    // Without this each stand would sit 60 too far right and 65 too low.
    this.set({ anchorOffsetX: STAND.width / 2, anchorOffsetY: STAND.height / 2 });
  }
}

const drawSkin = skin("BattleTeamDrawView", () => {
  const pityTxt = caption({ size: 17 });
  const timeTxt = countdown("band_season_left", { endedKey: "rank110" });
  // With the middle at y 352, the first stand's centre is at y 352 - 120 = 232, and its x is 180
  // left of the frame's middle.
  const stands = STANDS.map(([x, y]) => new BattleTeamDrawPrize().set({ x: MIDDLE.x + x, y: MIDDLE.y + y }));
  const chestImg = image({ ...FILL, source: vaultPicture("chest") });
  const chest = group(
    { x: MIDDLE.x - CHEST / 2, y: MIDDLE.y - CHEST / 2 - 20, width: CHEST, height: CHEST },
    loopingEffect({ key: "btm_enter2", ...CENTER }),
    chestImg,
  );
  const descBtn = roundButton(drawPicture("odds"), "lottery22");
  const getBtn = roundButton(drawPicture("source"));
  const oneBtn = drawButton("band_draw_one", { dot: true });
  const tenBtn = drawButton("band_draw_ten", { main: true });
  const root = group(
    FILL,
    chest,
    ...stands,
    column(
      { horizontalCenter: 0, top: 10, gap: spacing.xs, align: "center" },
      goldPill({ height: 38 }, pityTxt),
      timeTxt,
    ),
    glassPanel(
      { left: 14, right: 14, bottom: 14, padding: [spacing.md, spacing.sm] },
      row({ justify: "evenly" }, column({ width: 72 }, descBtn), oneBtn, tenBtn, column({ width: 72 }, getBtn)),
    ),
  );
  return { root, parts: { chestImg, pityTxt, timeTxt, stands, descBtn, getBtn, oneBtn, tenBtn } };
});

/** Stays open when tokens run out. */
class BattleTeamDrawEff extends LotterySkgmEffView {
  protected override readonly leavesWhenShort = false;
}

/** The band's vault: once the great prizes on show are won, others take their place. */
export class BattleTeamDrawView extends BaseUI<PartsOf<typeof drawSkin>> {
  /**
   * Carries out the draws for both buttons and is given the result view that stays open when
   * tokens run out.
   */
  private readonly desk = new DrawDesk(this, { type: BAND_LUCK, resultView: BattleTeamDrawEff });

  constructor() {
    super("BattleTeamDrawView", drawSkin);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, descBtn, getBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    // The set index is read at the tap, so the odds belong to the set on show then, even if it
    // changed after the view was opened.
    this.onTap(descBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, setOdds(App.bt.getLotteryIndex())));
    getBtn.label = Language.getString("td_6", new GoodsInfo(BAND_TOKEN).name);
    this.onTap(getBtn, () => OutputAlert.showSources(BAND_TOKEN));
    this.refreshOn([GEvent.LOTTERY_SKGM], this.updateView);
  }

  /**
   * Fills the stands before any tween starts, so with `tweenPlay` off the view is already complete
   * and just skips its entrance.
   */
  protected override initData(): void {
    this.updateView();
    this.desk.showNext();
    if (!App.gamesetting.tweenPlay) return;
    TweenPlugin.showLogoTweenWithDiffusion(this.parts.chestImg);
    for (const [place, stand] of this.parts.stands.entries()) TweenPlugin.showRewardTween(stand, place);
  }

  /**
   * Repaints from the current set. As `prizesOfSet` falls back to the first set for an index
   * without an entry, the stands then show that set's prizes, while the check for what is won
   * still uses the original index.
   */
  private updateView(): void {
    const { pityTxt, timeTxt, stands } = this.parts;
    const index = App.bt.getLotteryIndex();
    const prizes = prizesOfSet(index);
    for (const [place, { parts }] of stands.entries()) {
      // A set with four prizes leaves places 4 and 5 undefined: those stands get no goods, no gray
      // and no stamp. Prizes past the sixth aren't shown.
      const prize = prizes[place];
      // Looked up by set and goods id, not by place, so two stands with the same goods would be
      // marked together.
      const isWon = prize !== undefined && App.bt.checkGeted(index, prize.tid);
      parts.goodsView.set({ data: prize && GoodsInfo.of(prize), gray: isWon });
      parts.wonImg.visible = isWon;
    }
    pityTxt.richText = Language.getString("td_5", App.bt.getLastCount());
    timeTxt.endSecond = App.bt.getEndTime();
  }
}
