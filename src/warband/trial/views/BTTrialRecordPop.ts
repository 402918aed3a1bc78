/*
 * Shows which band holds the record on one difficulty, with badge, name and time. `preData` brings
 * the difficulty, then `initData` draws from the data at hand, and `BT_TRIAL_TEAM_INFO` draws
 * again when newer data comes. The popup sends no request of its own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { image, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, footer, heading, primaryButton } from "@/widgets/theme";
import { FIRST_BADGE } from "../../model/rules";

const recordSkin = skin("BTTrialRecordPop", () => {
  const badgeIcon = image({ width: 96, height: 96 });
  const nameTxt = heading({ textAlign: "center" });
  const timeTxt = bodyText({ textAlign: "center" });
  const okBtn = primaryButton("7");
  const frameGroup = popGroup(
    "bt85",
    caption("bt86", { textAlign: "center" }),
    row({ justify: "center" }, badgeIcon),
    nameTxt,
    timeTxt,
    footer(okBtn),
  );
  return { root: frameGroup, parts: { frameGroup, badgeIcon, nameTxt, timeTxt, okBtn } };
});

/** The fastest band on a difficulty. */
export class BTTrialRecordPop extends BasePopFrame<PartsOf<typeof recordSkin>> {
  private difficulty = 0;

  constructor() {
    super("BTTrialRecordPop", recordSkin);
  }

  /**
   * Must run before `initData`, whose first drawing looks up the record by this number.
   */
  override preData(difficulty: number): void {
    this.difficulty = difficulty;
  }

  protected override initData(): void {
    this.onTap(this.parts.okBtn, this.__closeBtnHandler);
    this.refreshOn([GEvent.BT_TRIAL_TEAM_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { badgeIcon, nameTxt, timeTxt } = this.parts;
    // Undefined both when no records have arrived and when this difficulty has none; the popup
    // looks the same in either case.
    const record = App.bt.btTrialTeamInfo.rd?.[this.difficulty];
    // Without a record a fixed text takes the place of the time and goes through the same `bt87`
    // line below.
    const time = record ? DateUtil.formatDateBySec5_3(record.time) : Language.getString("bt87_1");
    // The first badge stands in where there is no band to show.
    badgeIcon.source = IconManager.getBattleTeamBadge(record?.badge ?? FIRST_BADGE);
    nameTxt.text = record?.name ?? Language.getString("rank10");
    timeTxt.text = Language.getString("bt87", time);
  }
}
