/*
 * Shows the sword pool as a frame with a single tab, whose page is made by a factory.
 */
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { SwordPoolView } from "./SwordPoolView";

export class SwordPoolFrame extends TabFrame {
  constructor(id: string) {
    // The check reads the pool, the points and the rank lists, so the dot listens to an event for
    // each.
    const redDot = {
      check: () => RedPointUtils.checkSwordPoolRP(),
      events: [GEvent.SWORD_POOL_UPDATE, GEvent.POINT_CHANGE, GEvent.RANK_LAST_PLACES],
    };
    super(id, [{ key: 0, label: "family_sword_pool", name: "swordPoolBtn", page: () => new SwordPoolView(), redDot }], {
      background: sceneryName("sword_pool"),
    });
  }
}
