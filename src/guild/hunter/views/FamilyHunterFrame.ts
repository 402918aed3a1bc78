/*
 * Opens the guild hunt as a tab frame with a single page. The page is given as a factory, so its
 * view is built when the frame calls for it.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { HUNTER_EVENTS, hunterChecks } from "../redPoints";
import { FamilyHunterView } from "./FamilyHunterView";

export class FamilyHunterFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: hunterChecks.checkFamilyHunter, events: HUNTER_EVENTS };
    super(id, [{ key: 0, label: "family_hunter", page: () => new FamilyHunterView(), redDot }], {
      background: sceneryName("guild_hunt"),
    });
  }
}
