/*
 * Makes the plane's achievements reachable as a frame, a jump and a mode of Olympus, and registers
 * their red point checks. The jump and the mode share one open helper, so the switch and
 * ensureOlympus apply to both ways in. The function entry for the same switch leads to the gods
 * plane instead.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { ensureOlympus } from "../godsPlane/ensureOlympus";
import { OlympusMode, olympusModes } from "../godsPlane/olympusModes";
import { PlaneSwitch } from "../godsPlane/protocol";
import { ACHIEVEMENTS_JUMP } from "./protocol";
import { ACHIEVEMENT_EVENTS, achievementChecks } from "./redPoints";
import type { PlanesAchvFrame } from "./views/PlanesAchvFrame";

type AchievementChecks = typeof achievementChecks;

/**
 * Tells the compiler about the checks that addRedPointChecks adds in register.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends AchievementChecks {}
}
/**
 * The frame is imported as a type alone, so this entry does not load its code; the dynamic import
 * under frames does.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    PlanesAchvFrame: PlanesAchvFrame;
  }
}

const open = openHelper({ screen: "PlanesAchvFrame", switches: [PlaneSwitch.Achievements], allows: ensureOlympus });

export default defineFeature({
  frames: { PlanesAchvFrame: () => import("./views/PlanesAchvFrame") },
  register() {
    addRedPointChecks(achievementChecks);
    functionEntries.register(PlaneSwitch.Achievements, () => SwitchHelps.openGodsPlaneByType());
    addJump(ACHIEVEMENTS_JUMP, open, { openType: PlaneSwitch.Achievements });
    olympusModes.register(OlympusMode.Achievements, {
      switchId: PlaneSwitch.Achievements,
      // The result of open is dropped on purpose, as the mode expects no value.
      open: () => void open(),
      redDot: { check: achievementChecks.checkPlanesAchvRp, events: ACHIEVEMENT_EVENTS },
    });
  },
});
