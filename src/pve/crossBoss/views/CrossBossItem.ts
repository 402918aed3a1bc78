/*
 * Labels a boss in the list with its range of rebirth stages, and marks it as reached when the
 * player's grade lies within its band.
 */
import { App } from "@/core/App";
import { ORDINARY_STAGES } from "@/core/player/rebirth";
import { Language } from "@/core/text/Language";
import type { CampTemp } from "@/pve/campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";
import { bandOf, holdsGrade } from "../rules";

/** A boss with the stages of rebirth that it is for. */
export class CrossBossItem extends BossCampItem {
  protected override noteOf(camp: CampTemp): string {
    // Stages from ORDINARY_STAGES on are counted anew: ORDINARY_STAGES + 2 is shown as 2. The
    // first stage alone picks the wording.
    const [first = 0, last = 0] = bandOf(camp)?.stages ?? [];
    return first < ORDINARY_STAGES
      ? Language.getString("cboss_1", first, last)
      : Language.getString("cboss_2", first - ORDINARY_STAGES, last - ORDINARY_STAGES);
  }

  protected override isReached(camp: CampTemp): boolean {
    return holdsGrade(camp, App.player.revolveLifeInfo.grade);
  }
}
