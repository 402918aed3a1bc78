/*
 * Plugs the zodiac into the game: its frame, red point check, open helper, function entry, link
 * and its place among the Olympus modes. The link and the mode both go through the same open
 * helper, so the conditions for entry are stated once.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { ensureOlympus } from "../godsPlane/ensureOlympus";
import { OlympusMode, olympusModes } from "../godsPlane/olympusModes";
import { PlaneSwitch } from "../godsPlane/protocol";
import { ZODIAC_JUMP } from "./protocol";
import { ZODIAC_EVENTS, zodiacChecks } from "./redPoints";
import type { ZodiacFrame } from "./views/ZodiacFrame";

type ZodiacChecks = typeof zodiacChecks;

/**
 * Merges the type of the checks into the shared interface, so a check added to zodiacChecks is
 * typed there without a second list.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ZodiacChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openZodiacFrame(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ZodiacFrame: ZodiacFrame;
  }
}

const hasAthena = (): boolean => App.godsplane.checkGoddessAct(PlaneSwitch.Athena);

/**
 * Shows a tip when Athena is not active. The `closed` test below uses hasAthena instead, because
 * merely asking must not raise a tip.
 */
function ensureAthena(): boolean {
  if (!hasAthena()) showTip("zodiac_needs_athena");
  return hasAthena();
}

export default defineFeature({
  frames: { ZodiacFrame: () => import("./views/ZodiacFrame") },
  register() {
    addRedPointChecks(zodiacChecks);
    addOpenHelpers({
      openZodiacFrame: openHelper({
        screen: "ZodiacFrame",
        switches: [PlaneSwitch.Zodiac],
        // The order matters: when the first condition fails, the second is not run and adds no tip
        // of its own.
        allows: () => ensureOlympus() && ensureAthena(),
      }),
    });
    functionEntries.register(PlaneSwitch.Zodiac, () => SwitchHelps.openGodsPlaneByType());
    addJump(ZODIAC_JUMP, () => SwitchHelps.openZodiacFrame(), { openType: PlaneSwitch.Zodiac, page: "ZodiacFrame" });
    olympusModes.register(OlympusMode.Zodiac, {
      switchId: PlaneSwitch.Zodiac,
      open: () => SwitchHelps.openZodiacFrame(),
      closed: () => !isopen(PlaneSwitch.Zodiac, false) || !hasAthena(),
      redDot: { check: zodiacChecks.checkZodiacRp, events: ZODIAC_EVENTS },
    });
  },
});
