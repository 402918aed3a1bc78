/*
 * Collects the red point checks of the hub, the souls and the reward packs. Soul checks ask
 * `App.trump` for a verdict on each call, so they keep no state.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { SOUL_SWITCH, SoulType } from "./protocol";
import { trumpDot } from "./trumpEntries";
import { checkTrumpRewardRp } from "./trumpRewards";

/**
 * Tests the very step an automatic raise would try. With a soul at 2 and parts at 3, 2 and 3, that
 * is the second part, at three times its base cost.
 */
const canGrow = whileOpen(SOUL_SWITCH, (soul: number) => App.trump.raise(App.trump.nextOf(soul)).ok);

export const trumpChecks = {
  checkTrumpRedPoint: trumpDot.check,
  checkTrumpSoulRed: (): boolean => App.trump.souls().some(({ sonType }) => canGrow(sonType)),
  checkTrumpRewardRp,
  getTrumpSoulCardRed: canGrow,
  // Judges this part by itself, even when another one lags behind it.
  getTrumpSoulPartRed: (part: number): boolean => App.trump.raise(rowOf(SoulType.Part, part)).ok,
};

type TrumpChecks = typeof trumpChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TrumpChecks {}
}
