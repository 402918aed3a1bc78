import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PartsOf } from "@/engine";
import { colors } from "@/widgets/theme";
import { PlayTime } from "../rules";
import { indulgeTimeSkin } from "./IndulgeTimeBtn.skin";

/** Counts the play time on from what the server last said, and warns as it passes each mark. */
export class IndulgeTimeBtn extends BaseUI<PartsOf<typeof indulgeTimeSkin>> {
  private shownTime = 0;
  private isRed = false;

  constructor() {
    super("IndulgeTimeBtn", indulgeTimeSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.backImg, this.openTips);
    this.addGevent(QVEvent.HEARTBEAT, this.countSecond);
  }

  protected override initData(): void {
    this.showTime();
    if (this.shownTime > 0) this.openTips();
  }

  private countSecond(): void {
    const before = this.shownTime;
    App.indulge.indulgeVO.t++;
    this.showTime();
    // A push may have moved the time, so a mark is passed rather than hit.
    if (this.shownTime >= PlayTime.NoIncome && !this.isRed) {
      this.isRed = true;
      this.parts.timeTxt.textColor = colors.warning;
      this.openTips();
    } else if (before < PlayTime.Warning && this.shownTime >= PlayTime.Warning) {
      this.openTips();
    }
  }

  private showTime(): void {
    this.shownTime = App.indulge.indulgeVO.t;
    this.parts.timeTxt.text = DateUtil.format1(this.shownTime);
  }

  private openTips(): void {
    if (App.playerVo.newbie && !App.ui.hasUI(UIConst.INDULGE)) App.ui.open(UIConst.INDULGE);
  }
}
