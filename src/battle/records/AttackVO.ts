import { GObj } from "@/core/pools/GObj";
import type { BattleAvo } from "./BattleAvo";
import type { SkillAttackVO } from "./SkillAttackVO";
import { PLAIN_ATTACK_ID, type SkillShow } from "./skillTables";

/** One attack of one attacker. */
export class AttackVO {
  uid = 0;
  /** The attacker's whole record. */
  atkAttr: BattleAvo | undefined;
  /** From the player's side, and so reported. */
  isplayer = false;
  // Where the attacker stood and faced
  atkx = 0;
  atky = 0;
  direction8 = 1;

  skill: SkillAttackVO | undefined;
  skillaction: SkillShow | undefined;
  /** Which of the plain attacks it is. */
  atkIndex = 0;

  /** The most targets that it may hit. */
  count = 1;
  atkshape = 0;
  /** Other foes within this distance of the attacker are hit too. */
  atkrange = 0;
  atkrange2: readonly [number, number] = [0, 0];
  repel = 0;

  /** Milliseconds until the target shows the hit; with a maximum, a random time between the two. */
  bruiseDelay = 0;
  bruiseMaxDelay = 0;
  bruiseEff: string | undefined;
  /** Splits the number into pieces: the percent and the delay of each. */
  multirate: readonly number[] | undefined;
  multidelay: readonly number[] | undefined;

  get skillId(): number {
    return this.skill ? this.skill.tid : PLAIN_ATTACK_ID + this.atkIndex;
  }

  recycle(): void {
    Object.assign(this, DEFAULTS);
  }

  dispose(): void {
    GObj.release(this);
  }
}

const DEFAULTS = new AttackVO();
