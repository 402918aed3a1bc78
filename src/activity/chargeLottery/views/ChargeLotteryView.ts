/*
 * Shows the ten slots of the pool in rows by level and leads one main button through choosing,
 * drawing and resetting. The pool, the draws and the round are read from `App.funny` and the
 * activity at each update; the view itself keeps only the `PrizeRun`, made on the first update.
 * While that run is busy, updates, choosing and the main button do nothing, so the page stays as
 * it was during a draw.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, row, skin, spacer } from "@/engine";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import {
  bodyText,
  glassPanel,
  helpButton,
  linkButton,
  primaryButton,
  RED_DOT,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { PrizeRun } from "../../prizes/PrizeRun";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { PLACES, prizesOfLevel, SLOTS } from "../rules";
import { ChargeLotteryItem } from "./ChargeLotteryItem";

const viewSkin = skin("ChargeLotteryView", () => {
  const banner = bannerView({ alignSelf: "center" });
  // `cellOf` in `startRun` answers with an index into `PLACES`, which fits these cells only while
  // both keep the same order.
  const cells = PLACES.map((place) => new ChargeLotteryItem(place));
  // Row 0 takes level 1 with slot 1, and row 3 takes level 4 with slots 7 to 10.
  const rows = SLOTS.map((_, index) =>
    row({ justify: "center", gap: spacing.md }, ...cells.filter(({ place }) => place.level === index + 1)),
  );
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const helpBtn = helpButton();
  const roundLab = bodyText();
  const descLab = bodyText("cl11", { textAlign: "center" });
  const chargeLab = bodyText();
  const changeBtn = secondaryButton("lottery_change");
  const lotteryBtn = primaryButton();
  const chargeBtn = linkButton("funny3");
  const root = scenicPage(
    "charge_lottery",
    banner,
    row({ gap: spacing.sm }, helpBtn, roundLab, spacer(), timeLab),
    column({ flex: 1, gap: 4, justify: "center" }, ...rows),
    glassPanel(
      { gap: spacing.xs },
      descLab,
      row({ gap: spacing.md, justify: "center" }, chargeLab, chargeBtn),
      row({ gap: spacing.lg, justify: "center" }, changeBtn, lotteryBtn),
    ),
  );
  return { root, parts: { banner, cells, helpBtn, timeLab, roundLab, chargeLab, changeBtn, lotteryBtn, chargeBtn } };
});

/** The player fills a pool of ten prizes and draws them one by one, by draws that payments earn. */
export class ChargeLotteryView extends ActivityView<PartsOf<typeof viewSkin>> {
  private run: PrizeRun | undefined;

  constructor() {
    super("ChargeLotteryView", viewSkin);
  }

  protected override initEvent(): void {
    const { cells, helpBtn, changeBtn, lotteryBtn, chargeBtn } = this.parts;
    const choose = () => this.choose();
    for (const { addBtn } of cells) this.onTap(addBtn, choose);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "CHARGE_LOTTERY"));
    this.onTap(changeBtn, choose);
    this.onTap(lotteryBtn, () => this.act());
    this.onTap(chargeBtn, () => SwitchHelps.openRecharge());
    this.refreshOn([GEvent.CHARGE_LOTTERY], () => this.redraw());
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, cells, timeLab, roundLab, chargeLab } = this.parts;
    // The run has to exist before the busy test below. Later updates keep the same one.
    this.run ??= this.startRun(activity);
    if (this.run.busy) return;
    banner.funnyVo = activity;
    showTimeLeft(timeLab, activity);
    roundLab.text = Language.getString("fll_3", activity.p1);
    chargeLab.richText = Language.getString("lottery_earned", activity.p3, activity.actData.p1);
    for (const cell of cells) cell.update(activity.p1);
    this.updateBtnState(activity);
  }

  /**
   * A pool with gaps comes first, then a pool drawn empty, then the draws left. With a full pool,
   * 3 prizes drawn and a `last_count` of 2, the change button is hidden, and the main button has a
   * red dot and the number 2 in its label.
   */
  private updateBtnState({ actData }: FunnyVo): void {
    const { changeBtn, lotteryBtn } = this.parts;
    const isFull = App.funny.getChargeLotteryIsFull();
    const drawn = Object.keys(App.funny.chargeRewardHasPool).length;
    const drawsLeft = actData.p5.last_count ?? 0;
    // The choices can be changed only until the first draw. The dot asks for a choice while slots
    // are still open.
    changeBtn.set({ visible: drawn === 0, icon: isFull ? undefined : RED_DOT });
    lotteryBtn.icon = isFull && drawsLeft > 0 ? RED_DOT : undefined;
    if (!isFull) lotteryBtn.label = Language.getString("cl14");
    else if (drawn >= PLACES.length) lotteryBtn.label = Language.getString("cl16");
    else lotteryBtn.label = Language.getString("cl13", drawsLeft);
  }

  private startRun(activity: FunnyVo): PrizeRun {
    return new PrizeRun(this, {
      type: activity.type,
      // Finds the place whose chosen prize equals the won goods in both `tid` and `count`. The
      // first match counts, and without a match the result is -1.
      cellOf: ({ tid, count }) =>
        PLACES.findIndex(({ level, key }) => {
          // A slot without a choice reads index -1, which gives undefined and so never matches. A
          // plain `??` keeps choice 0, the first prize, valid.
          const prize = prizesOfLevel(activity.p1, level)[App.funny.chargeRewardPool[key] ?? -1];
          return prize?.tid === tid && prize.count === count;
        }),
      isMoonlit: true,
    });
  }

  private choose(): void {
    // The popup needs the round, so nothing opens before the activity's data is there.
    if (this.funnyData && !this.run?.busy) void App.ui.showPopup("ChargeLotterySelPop", this.funnyData.p1);
  }

  /**
   * The order of the tests matters: ten drawn prizes ask for a reset, a pool with gaps opens the
   * choice, no draws left leads to payment, and only what passes all three is a draw. The first
   * tier gives the id for the draw; without it the button does nothing at all.
   */
  private act(): void {
    const { funnyData } = this;
    const [tier] = funnyData?.bagList ?? [];
    if (!funnyData || !tier || this.run?.busy) return;
    if (Object.keys(App.funny.chargeRewardHasPool).length >= PLACES.length) {
      FunnyMsgProxy.sendChargeLotteryReset(funnyData.type);
    } else if (!App.funny.getChargeLotteryIsFull()) {
      this.choose();
    } else if (!funnyData.actData.p5.last_count) {
      // A `last_count` of 0 and a missing one both end here.
      SwitchHelps.openRecharge();
    } else {
      // The request is handed over as a function, so it is the run that sends it.
      this.run?.draw(() => FunnyMsgProxy.sendReceiveReward(tier.id));
    }
  }
}
