/*
 * Notes hits for later inspection. The feature adds the one instance to hitLogs, and log turns
 * each hit into new objects that hold plain values. Entries therefore keep what was true at the
 * moment of the hit, however the units change afterwards.
 */
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { isAttrKey } from "@/core/attributes/attributeKeys";
import { singleton } from "@/core/utils/singleton";
import type { HitLog } from "../formulas/fightSlots";
import type { BattleAvo } from "../records/BattleAvo";
import type { DamageVO } from "../records/DamageVO";
import type { SkillAttackVO } from "../records/SkillAttackVO";

const KEPT_FROM_THE_START = 5000;

interface LoggedUnit extends Pick<BattleAvo, "name" | "key"> {
  /** "own | from buffs", by the attribute's shown name. */
  attr: Record<string, string | boolean>;
}

export interface BattleLogEntry {
  damage: Pick<DamageVO, "id" | "k" | "v" | "l" | "c" | "isbuff" | "buffid">;
  atk: LoggedUnit;
  def: LoggedUnit;
  skill?: { id?: number; name?: string; skilltype: number; p1: number; p2: number; p3: number };
}

/** While it is enabled, records every hit with both sides' attributes: the first 5,000 and the latest. */
export class BattleLogManager implements HitLog {
  /**
   * While this is off, log returns before it describes anything. Switching it does not clear the
   * entries.
   */
  enable = false;
  readonly entries: BattleLogEntry[] = [];

  static get instance(): BattleLogManager {
    return singleton(BattleLogManager);
  }

  get length(): number {
    return this.entries.length;
  }

  log(hit: DamageVO, attacker: BattleAvo, defender: BattleAvo, skill?: SkillAttackVO): void {
    if (!this.enable) return;
    // Up to 5,001 entries pile up; from then on the last one makes room for the new one. Hit 5,002
    // replaces 5,001, and 5,003 replaces 5,002, so the first 5,000 never move.
    if (this.length > KEPT_FROM_THE_START) this.entries.pop();
    const { id, k, v, l, c, isbuff, buffid } = hit;
    this.entries.push({
      damage: { id, k, v, l, c, isbuff, buffid },
      atk: describeUnit(attacker),
      def: describeUnit(defender),
      skill: skill && describeSkill(skill),
    });
  }
}

function describeUnit({ name, key, attr: data, is_henshin }: BattleAvo): LoggedUnit {
  const attr: LoggedUnit["attr"] = { is_henshin };
  for (const [attribute, shownName] of Object.entries(AttributeUtil.ATTR_NAME)) {
    // Attributes whose total is not above 0 are left out, which keeps an entry short.
    if (!isAttrKey(attribute) || data[`t_${attribute}`] <= 0) continue;
    // An attack of 1200 with 300 more from buffs reads "1200 | 300".
    attr[shownName] = `${data[attribute] || 0} | ${data.buffAttr[attribute] || 0}`;
  }
  return { name, key, attr };
}

function describeSkill({ temp, st, p1, p2, p3 }: SkillAttackVO): BattleLogEntry["skill"] {
  return { id: temp?.id, name: temp?.name, skilltype: st, p1, p2, p3 };
}
