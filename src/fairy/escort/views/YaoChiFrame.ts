/*
 * Frames the pool view as a tab of its own, with the page built through a function and a red dot
 * that follows the escort events.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ESCORT_EVENTS, escortChecks } from "../redPoints";
import { YaoChiView } from "./YaoChiView";

export class YaoChiFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: escortChecks.checkYaochiPoint, events: ESCORT_EVENTS };
    super(id, [{ key: 0, name: "yaochiBtn", label: "escort_title", page: () => new YaoChiView(), redDot }], {
      background: sceneryName("escort"),
    });
  }
}
