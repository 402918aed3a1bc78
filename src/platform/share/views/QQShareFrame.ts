/*
 * Shows the daily share rewards in a tab frame with a single tab. Its dot is the one that the bar
 * button carries too.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { shareDot } from "../redPoints";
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
        redDot: shareDot,
      },
    ]);
  }
}
