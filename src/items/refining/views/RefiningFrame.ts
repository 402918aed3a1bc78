/*
 * Frames the furnace page as a single tab and shows the speed-up time held where the money would
 * stand. initData swaps the two displays, and updateTime sets the text at once and again at each
 * REFINING_UPDATE. speedTime is set only after super returns, so initData must not run inside the
 * base constructor.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RefiningGoods, SPEED_UP_ICON } from "../protocol";
import { refiningDot } from "../redPoints";
import { refiningPicture } from "../refiningArt";
import { RefiningView } from "./RefiningView";

/** The furnace, with the speed-up time in place of the money. */
export class RefiningFrame extends TabFrame {
  private readonly speedTime = moneyView({ name: "speedTime", goodsId: RefiningGoods.speedUp });

  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "refining_tab",
        title: refiningPicture("l"),
        page: () => new RefiningView(),
        redDot: refiningDot,
      },
    ]);
  }

  protected override initData(): void {
    const { moneyGroup } = this.parts.frameGroup.parts;
    // Hidden rather than removed, because the next line finds the place for speedTime through its
    // parent.
    moneyGroup.visible = false;
    moneyGroup.parent?.addChild(this.speedTime);
    this.speedTime.parts.myCostIcon.icon = IconManager.getGoodsSmallIconSrc(SPEED_UP_ICON);
    this.addGevent(GEvent.REFINING_UPDATE, this.updateTime);
    // The event brings only later changes, so the time already held is shown here.
    this.updateTime();
    App.guide.execute(GuideView.Refining, 1, this.btnGroup, this.closeButton);
    reportClosing(this, GuideView.Refining);
  }

  private updateTime(): void {
    // A record that has not arrived yet has no time and counts as 0, which shows the public165
    // text.
    const { time = 0 } = App.refin.info;
    this.speedTime.parts.myCostTxt.text =
      time > 0 ? DateUtil.formatDateBySec5_6(time) : Language.getString("public165", 0);
  }
}
