import { singleton } from "@/core/utils/singleton";
import { SkillState } from "./SkillState";

/** The skills that the player has learned, and where they are worn (`App.skill`). */
export class SkillManager extends SkillState {
  /** The big skill that the player has chosen on the screens; a tap on a fight slot places it. */
  currSelectedSubType = 0;

  static get instance(): SkillManager {
    return singleton(SkillManager);
  }
}
