/*
 * Rebuilds the skills that the base class works with whenever the placed treasures change. Two
 * maps share the same records: the inherited `_skillDict` holds those of the treasures now placed,
 * while `_svoDict` remembers the earlier ones too.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import type { SkillSet } from "@/battle/skills/BaseSkillAI";
import { BaseTreaSkillAI, type Companions } from "@/battle/skills/BaseTreaSkillAI";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SkgmType } from "../model/protocol";
import { skillTempOf } from "./CompanionSkillAI";

/** `App.treaSkillAi`: the skills of the treasures that the player has placed in the fight. */
export class TreasureSkillAI extends BaseTreaSkillAI {
  /** Every record ever made, by family key, so that swapping treasures does not cut a cooldown short. */
  private readonly _svoDict: SkillSet = new Map();

  constructor() {
    super();
    this.attack.isplayer = true;
    DispatcherManager.addListener(GEvent.SKG_TREASURE_USE, this.rebuild, this);
  }

  /**
   * A getter, so that `App.skgmfollow` is looked up at each use and need not exist when this model
   * is built.
   */
  protected get companions(): Companions | undefined {
    return App.skgmfollow;
  }

  private rebuild(): void {
    this._skillDict.clear();
    for (const treasure of App.companions.getSkgTAllFightSub()) {
      const row = rowOf(SkgmType.Treasure, treasure);
      const temp = skillTempOf(row?.skillid);
      if (!temp?.mtype) continue;
      const family = SkillUtils.getSonTypeByTemp(temp);
      // Treasures of one family share a single skill, and the first in the list decides its row.
      if (this._skillDict.has(family)) continue;
      const skill = this._svoDict.get(family) ?? new SkillAttackVO();
      // Refilled even when it is known, as the family may return with another row.
      SkillUtils.computeSkgmSkill(skill, temp, 0);
      // Has to come before the record is stored below, since absence from the map is what marks it
      // as new.
      if (!this._svoDict.has(family)) SkillUtils.startCooldown(skill);
      skill.eff = row?.modulstr;
      this._svoDict.set(family, skill);
      this._skillDict.set(family, skill);
    }
  }
}
