/*
 * Supplies the star skill window with a body's star count and the attributes it gives.
 */
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { BODY_EVENTS } from "../../soulEvents";
import { StarSkillPop } from "../StarSkillPop";

export class SoulBodySkillPop extends StarSkillPop {
  constructor() {
    super("SoulBodySkillPop");
  }

  protected override eventsOf() {
    return BODY_EVENTS;
  }

  protected override skillOf(body: UpgradeTemp) {
    const star = App.soul.getSoulBodyStar(body.sonType);
    // A body with star 0 shows the attributes of star 1, as a preview of what activating it gives.
    return { icon: body.p2, star, effect: attrText(levelAttrs(body, Math.max(1, star))) };
  }
}
