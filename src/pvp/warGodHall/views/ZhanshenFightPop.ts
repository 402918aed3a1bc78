/*
 * Lists the seats of one position in one hall and lets the player pay to end the rest after a
 * challenge. `preData` stores which position is meant, and `updateView` draws everything from that
 * and from `App.zhanshen`. Nothing is changed locally when the rest is bought: the request goes
 * out, and the popup redraws when a pushed state brings `FENGSHEN_LIST`.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, image, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { hint, smallButton, spacing } from "@/widgets/theme";
import { hallArt } from "../hallArt";
import { Hall, HallOption } from "../protocol";
import { restPrice, seatIncome, stepOf } from "../rules";
import { ZhanshenHallMsgProxy } from "../ZhanshenHallMsgProxy";
import { ZhanshenSeatItem } from "./ZhanshenSeatItem";

const fightSkin = skin("ZhanshenFightPop", () => {
  const stepImg = image("", { width: 110, height: 110 });
  const nameImg = image("", { height: 30 });
  const rewards = rewardStrip({ size: 56 });
  const seatList = list({ renderer: ZhanshenSeatItem, gap: spacing.xs });
  const weekTxt = countdown("zhanshenhall4", { endedKey: "familyboss38" });
  const restTxt = countdown("zhanshenhall11");
  const quickBtn = smallButton("zhanshenhall_quick");
  const restGroup = row({ gap: spacing.sm, justify: "center" }, restTxt, quickBtn);
  const frameGroup = popGroup(
    "zhanshenhall_seats",
    column({ gap: spacing.xs, align: "center" }, stepImg, nameImg),
    hint("zhanshenhall_income", { textAlign: "center" }),
    rewards,
    scroller({ maxHeight: 400 }, seatList),
    row(spacer(), weekTxt, spacer()),
    restGroup,
  );
  return {
    root: frameGroup,
    parts: { frameGroup, stepImg, nameImg, rewards, seatList, weekTxt, restTxt, quickBtn, restGroup },
  };
});

/** The seats of a position, what they yield, and the player's rest after a challenge. */
export class ZhanshenFightPop extends BasePopFrame<PartsOf<typeof fightSkin>> {
  private hall: Hall = Hall.Own;
  private position = 1;

  constructor() {
    super("ZhanshenFightPop", fightSkin);
  }

  override preData(hall: Hall, position: number): void {
    this.hall = hall;
    this.position = position;
  }

  protected override initData(): void {
    const { restTxt, quickBtn } = this.parts;
    this.onTap(quickBtn, this.clearRest);
    // Once the rest has run out, no message need come, so the countdown itself triggers the redraw
    // that hides the row.
    restTxt.on("complete", this.updateView, this);
    this.refreshOn([GEvent.FENGSHEN_LIST], this.updateView);
    this.updateView();
  }

  /**
   * Read anew each time, since a push replaces the whole state. Each hall has a rest of its own.
   */
  private get restUntil(): number {
    return App.zhanshen.state.records[this.hall].btcd;
  }

  private updateView(): void {
    const { stepImg, nameImg, rewards, seatList, weekTxt, restTxt, restGroup } = this.parts;
    const { hall, position } = this;
    const now = App.clock.serverSecond;
    // Picture and income go by the step, the name by the position. Position 1 of the own hall thus
    // shows step 2, and among all servers step 1.
    const step = stepOf(hall, position);
    stepImg.source = hallArt.step(hall, step);
    nameImg.source = hallArt.name(hall, position);
    rewards.goods = App.fairyroad.prizeOf(seatIncome(step));
    seatList.items = App.zhanshen.getIndexChallengeList(position, hall).map((seat) => ({ hall, position, seat }));
    // The countdown wants a server second, but the week is given in seconds left, hence the sum.
    weekTxt.endSecond = now + DateUtil.getEndWeekSec();
    restTxt.endSecond = this.restUntil;
    // A rest that is over, or was never set and stands at 0, hides both the countdown and the
    // button.
    restGroup.visible = this.restUntil > now;
  }

  private clearRest(): void {
    // Each step of the price that has begun counts in full: with steps of 1 minute at 5 jade, 61
    // seconds left make 2 steps and cost 10. A rest already over costs 0.
    const price = restPrice(this.restUntil - App.clock.serverSecond);
    // The price is undefined while the configuration is not there; without it there is nothing to
    // ask the player.
    if (price === undefined) return;
    // The jade is compared on confirming, as it may have changed while the question was open. The
    // price stays the one the player was shown.
    const confirm = () => {
      if (App.playerVo.point >= price) ZhanshenHallMsgProxy.sendOptions(HallOption.ClearRest);
      else showTip("public017");
    };
    Alert.show(Language.getString("zhanshenhall13", price), { confirm });
  }
}
