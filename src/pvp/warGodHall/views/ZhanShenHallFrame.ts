/*
 * Makes one tab per hall, in the order of `HALLS`, and reports to the guide when the frame closes.
 */
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { HALLS } from "../protocol";
import { HALL_EVENTS, hallCalls } from "../redPoints";
import { ZhanshenHallView } from "./ZhanshenHallView";

export class ZhanShenHallFrame extends TabFrame {
  constructor(id: string) {
    // Each tab binds its own hall, so page and red dot agree. The key 1 gives the label
    // `zhanshenhall_1`, and a new hall would need a text of that form.
    const tabs = HALLS.map((hall) => ({
      key: hall,
      name: `hall_${hall}`,
      label: `zhanshenhall_${hall}`,
      page: () => new ZhanshenHallView(hall),
      redDot: { check: () => hallCalls(hall), events: HALL_EVENTS },
    }));
    super(id, tabs, { background: sceneryName("war_god_hall") });
  }

  protected override initEvent(): void {
    super.initEvent();
    reportClosing(this, GuideView.WarGod);
  }
}
