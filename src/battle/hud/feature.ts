/*
 * Declares an event type for the HUD, hands a pooled action to the feature, and hides both HUD
 * views whenever a scene is left.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { existing } from "@/core/utils/singleton";
import { HpLowerAction } from "./HpLowerAction";
import { NpcHpView } from "./NpcHpView";
import { SkillWarningView } from "./SkillWarningView";

declare module "@/core/events/GEvent" {
  // Merges with the interface in GEvent; the empty tuple means the event carries no total.
  interface GameEvents {
    /** The player's total damage to a boss that cannot die has changed. */
    PVE_TOTAL_DAMAGE: [];
  }
}

export default defineFeature({
  pools: [HpLowerAction],
  start() {
    DispatcherManager.addListener(GEvent.SCENE_LEAVE, () => {
      // Either view may be absent, and is then skipped.
      existing(NpcHpView)?.hide();
      existing(SkillWarningView)?.hide();
    });
  },
});
