import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { QQShareView } from "./QQShareView";

/** The daily rewards for sharing the game. */
export class QQShareFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "share_tab",
        title: "qqshare_json.qqshare_title_png",
        page: () => new QQShareView(),
        redDot: { check: RedPointUtils.checkShareDayRedPoint, events: [GEvent.QQ_SHARE_INFO_UPDATE] },
      },
    ]);
  }
}
