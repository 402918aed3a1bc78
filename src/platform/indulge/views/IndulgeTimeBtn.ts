import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PartsOf } from "@/engine";
import { colors } from "@/widgets/theme";
import { PlayTime } from "../rules";
import { indulgeTimeSkin } from "./IndulgeTimeBtn.skin";

const MARKS = [PlayTime.Warning, PlayTime.NoIncome];

/** Counts the play time on from what the server last said, and warns as it passes each mark. */
export class IndulgeTimeBtn extends BaseUI<PartsOf<typeof indulgeTimeSkin>> {
  private shownTime = 0;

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
    if (MARKS.some((mark) => before < mark && this.shownTime >= mark)) this.openTips();
  }

  private showTime(): void {
    this.shownTime = App.indulge.indulgeVO.t;
    const isUsedUp = this.shownTime >= PlayTime.NoIncome;
    this.parts.timeTxt.set({
      text: DateUtil.format1(this.shownTime),
      textColor: isUsedUp ? colors.warning : colors.textGold,
    });
  }

  private openTips(): void {
    if (App.playerVo.newbie && !App.ui.hasUI(UIConst.INDULGE)) App.ui.open(UIConst.INDULGE);
  }
}
