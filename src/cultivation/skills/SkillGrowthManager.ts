/*
 * Connects the skill growth rules to the running game by handing them the skill state, the count
 * of goods, the condition tests and the phantom's progress.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { stepOf } from "@/advance/shared/rules/curves";
import { SkillManager } from "@/battle/skills/SkillManager";
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { isopen } from "@/core/switches/switchTests";
import { singleton } from "@/core/utils/singleton";
import { Fairy } from "@/fairy/finding/protocol";
import { SkillGrowth } from "./rules/SkillGrowth";

/** `App.skillGrowth`: what the player's skills can grow by. `App.skill` holds their records. */
export class SkillGrowthManager extends SkillGrowth {
  constructor() {
    super({
      state: SkillManager.instance,
      countOf: countHeld,
      test: checkReachByCondType,
      isOpen: (switchId) => isopen(switchId, false),
      knowsGenerals: () => App.ff.getStarGrade(Fairy.TianJiang) > 0,
      // Worked out at each call, so it follows the phantom as it grows. Without a track row the
      // step is 0, which fails any shentong condition that asks for a step above 0.
      phantom() {
        const track = App.phd.trackRow();
        return { cards: App.phd.god.getActCount(), step: track ? stepOf(track, App.phd.getGrade()) : 0 };
      },
    });
  }

  static get instance(): SkillGrowthManager {
    return singleton(SkillGrowthManager);
  }
}
