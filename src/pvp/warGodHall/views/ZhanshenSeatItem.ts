/*
 * Draws one seat with its holder or as vacant, and sends the challenge for it. dataChanged draws
 * from the seat in the row's data, while a tap also reads App.zhanshen.state, so the player's own
 * place and the waiting time are those of the moment of the tap. The rules are checked here first,
 * and a refusal becomes a tip instead of a request.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, ONE_LINE, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";
import type { HallSeat } from "../protocol";
import { weekSecond } from "../redPoints";
import { isHeld, seatRefusal } from "../rules";
import { ZhanshenHallMsgProxy } from "../ZhanshenHallMsgProxy";
import type { HallPosition } from "./ZhanshenStepItem";

const seatSkin = skin("ZhanshenSeatItem", () => {
  const head = personHead({ size: 52 });
  const nameTxt = bodyText({ ...ONE_LINE, bold: true, maxWidth: 200 });
  const capTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const challengeBtn = smallPrimaryButton("task_challenge");
  const root = rowPlate(
    { gap: spacing.sm, padding: [spacing.sm, spacing.sm] },
    head,
    column({ flex: 1, gap: 2 }, nameTxt, capTxt),
    challengeBtn,
  );
  return { root, parts: { head, nameTxt, capTxt, challengeBtn } };
});

export interface HallSeatRow extends HallPosition {
  seat: HallSeat;
}

/** A seat that can be taken, by force if somebody holds it. */
export class ZhanshenSeatItem extends BaseItemRenderer<HallSeatRow, PartsOf<typeof seatSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super(seatSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.challengeBtn, this.challenge);
  }

  protected override dataChanged({ seat }: HallSeatRow): void {
    const { head, nameTxt, capTxt, challengeBtn } = this.parts;
    // Vacancy drives the whole row: it hides the head and the power, and turns the button's label
    // from a challenge into taking the seat.
    const isVacant = !isHeld(seat);
    head.visible = !isVacant;
    head.player = seat;
    nameTxt.text = seat.name ?? Language.getString("rank10");
    capTxt.set({ text: powerText(seat.cap ?? 0), visible: !isVacant });
    // The player's own seat has no button, so it cannot be challenged from this row.
    challengeBtn.visible = seat.uid !== App.playerVo.uid;
    challengeBtn.label = Language.getString(isVacant ? "zhanshenhall_take" : "task_challenge");
  }

  /**
   * The guard comes before the checks, so a tap it turns down shows no tip either.
   */
  private challenge(): void {
    if (!this.data || !this.guard.accept()) return;
    const { hall, position, seat } = this.data;
    const { places, records } = App.zhanshen.state;
    // The rest is the number of seconds until btcd: 1300 at server second 1240 leaves 60, and a
    // time already past gives a negative number.
    const refusal = seatRefusal({
      hall,
      position,
      own: places[hall],
      isVacant: !isHeld(seat),
      rest: records[hall].btcd - App.clock.serverSecond,
      weekSecond: weekSecond(),
    });
    // A request goes out when there is no refusal and the scene allows the switch. If the scene
    // does not, this method ends without a tip of its own. A seat without a uid is sent as 0.
    if (refusal) showTip(refusal);
    else if (App.scene.isCanSwitc()) ZhanshenHallMsgProxy.challenge(hall, position, seat.uid ?? 0);
  }
}
