/*
 * Decides when the altar deserves a red dot: draws are left today and the guild coins cover all
 * that the larger button would draw. The guarded check adds the switch and guild membership.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ALTAR_SWITCH } from "./protocol";
import { altarPrice } from "./rules";

/** All the draws of the larger button can be paid. */
function CheckSectAltarTenRP(): boolean {
  const { manyDraws, step } = App.sectAltar;
  // With 3 draws left this is the price of three single draws; the cheaper price applies only at
  // ten.
  const price = altarPrice(step, manyDraws);
  return manyDraws > 0 && price !== undefined && App.family.fShopCion >= price;
}

export const altarChecks = {
  CheckSectAltarTenRP,
  CheckSectAltarRP: whileOpen(ALTAR_SWITCH, () => App.family.isJoin && CheckSectAltarTenRP()),
};

export const altarDot: RedDot = {
  check: altarChecks.CheckSectAltarRP,
  events: [GEvent.SECT_ALTAR_INFO, GEvent.FAMILY_INFO, GEvent.FAMILY_COST],
};
