/*
 * Wraps the view of the one-kill packs in a frame with a single tab, whose red dot is checked
 * again whenever GOODPACKAGE_UPDATE reports a change.
 */
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { OneKillPackView } from "./OneKillPackView";

export class OneKillPackFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: 0,
          label: "oneKill_title",
          page: () => new OneKillPackView(),
          redDot: { check: () => RedPointUtils.checkOneKillFunnyRp(), events: [GEvent.GOODPACKAGE_UPDATE] },
        },
      ],
      { background: "offer_one_kill_jpg" },
    );
  }
}
