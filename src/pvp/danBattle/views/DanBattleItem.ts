import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { column, type PartsOf, row, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { placeMark } from "@/social/ranks/kit/PlaceMark";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  colors,
  ONE_LINE,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { DanBattleMsgProxy } from "../DanBattleMsgProxy";
import { DanOp, type DanRival } from "../protocol";

const rivalSkin = skin("DanBattleItem", () => {
  const place = placeMark();
  const head = personHead({ size: 52 });
  const nameTxt = bodyText({ ...ONE_LINE, bold: true, maxWidth: 170 });
  const capTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const sweepBtn = smallButton("arena13");
  const challengeBtn = smallPrimaryButton("task_challenge");
  const root = rowPlate(
    { gap: spacing.sm, padding: [spacing.sm, spacing.sm] },
    place,
    head,
    column({ flex: 1, gap: 2 }, nameTxt, capTxt),
    row(sweepBtn, challengeBtn),
  );
  return { root, parts: { place, head, nameTxt, capTxt, sweepBtn, challengeBtn } };
});

/** Somebody of the player's dan who can be challenged. */
export class DanBattleItem extends BaseItemRenderer<DanRival, PartsOf<typeof rivalSkin>> {
  constructor() {
    super(rivalSkin);
  }

  protected override initEvent(): void {
    const { sweepBtn, challengeBtn } = this.parts;
    this.onTap(challengeBtn, () => this.data && challengeRival(this.data));
    this.onTap(sweepBtn, this.sweep);
  }

  protected override dataChanged(rival: DanRival): void {
    const { place, head, nameTxt, capTxt, sweepBtn, challengeBtn } = this.parts;
    place.place = rival.rank;
    head.player = rival;
    nameTxt.text = rival.name;
    capTxt.text = powerText(rival.cap);
    const isWorthIt = App.danbattle.isBetterRank(rival.rank);
    sweepBtn.visible = rival.sweep === true && isWorthIt;
    challengeBtn.visible = !rival.sweep && isWorthIt;
    for (const button of [sweepBtn, challengeBtn]) showRedPoint(button, App.danbattle.danBattleInfo.count > 0);
  }

  private sweep(): void {
    if (!this.data) return;
    if (App.danbattle.danBattleInfo.count <= 0) showTip("southrelic28");
    else void App.ui.showPopup("DanSweepResultFrame", this.data.rank, this.data.uid, this.data.name);
  }
}

export function challengeRival({ rank, uid }: Pick<DanRival, "rank" | "uid">): void {
  if (App.danbattle.danBattleInfo.count <= 0) showTip("southrelic28");
  else if (App.scene.isCanSwitc()) DanBattleMsgProxy.sendLevelBattle(DanOp.Challenge, rank, uid);
}
