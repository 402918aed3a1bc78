import type { DamageTypes } from "@/core/utils/damageTypes";
import type { MirrorEntry } from "@/world/map/protocol";
import { RandomVo } from "../formulas/RandomVo";
import type { PlayerSkillQueue } from "../skills/PlayerSkillQueue";
import { BattleData } from "./BattleData";
import type { SkillAttackVO } from "./SkillAttackVO";
import { SkillType } from "./SkillType";
import type { UnitView } from "./UnitView";

export interface WayPoint {
  x: number;
  y: number;
  /** The unit may end up this far from the point, on each axis. */
  r?: number;
  /** The battle action that takes the unit there. */
  a?: number;
  /** The id of the node that the point belongs to. */
  n?: number;
}

/** The hit that a unit is dealing. Its next hit overwrites it. */
export interface DamageParam {
  dmType: DamageTypes;
  dmValue: number;
  atkSkill: SkillAttackVO | undefined;
  /** The damage that thorns return. */
  defDmg: number;
}

/** A fighting unit: what its handler drives and what the formulas take as attacker or defender. */
export class BattleAvo {
  id = 0;
  /** The owner's id. */
  oid = 0;
  /** Sent with hit reports; a companion's is its slot. */
  key: number | string | undefined;
  /** A `UnitType`. */
  type = 0;
  name = "";
  level = 0;
  nodeType = 0;
  isboss = false;
  /** A foe of the server's that stands for a player. */
  isRival = false;
  /** On the player's side, so that its hits are reported. */
  isplayer = false;
  /** For a companion, its owner. */
  master: BattleAvo | undefined;

  x = 0;
  y = 0;
  speed = 0;
  paths: WayPoint[] | undefined;
  model = "";
  /** 1 for a skeletal model. */
  restype = 0;
  view: UnitView | undefined;

  attr = new BattleData();
  readonly ranVo = new RandomVo();
  readonly damParam: DamageParam = { dmType: 0, dmValue: 0, atkSkill: undefined, defDmg: 0 };
  /** The `SkillType` of the current attack; it selects the formula. */
  attackType: number = SkillType.Plain;
  /** Reach in pixels. */
  atkdis = 0;

  // Start and end on the frame clock of a transformation, an avatar change, and the dark and the light summon
  henshin_st = 0;
  henshin_et = 0;
  henshin2_st = 0;
  henshin2_et = 0;
  ssummon_st = 0;
  ssummon_et = 0;
  lsummon_st = 0;
  lsummon_et = 0;
  /** The transformation gauge. */
  henshin_power = 0;
  /** Damage that was not shown; the next number that the unit shows includes it. */
  henshin_dmg = 0;
  soil_body_data: MirrorEntry | undefined;

  // Settings of companions and support units
  hide?: boolean | number;
  showeff?: string;
  showdelay?: number;
  stand?: boolean | number;
  /** Levels by skill id. */
  skill?: Readonly<Record<number, number>>;
  /** In which its skills take turns with those of its fellows. */
  queue?: PlayerSkillQueue;
  showName?: boolean;
  dir8?: number;

  /** Not a rival who is only shown as one. */
  get isTrueBoss(): boolean {
    return this.isboss && !this.isRival;
  }

  get is_henshin(): boolean {
    return this.attr.buffAttr.henshin_state > 0;
  }

  get is_changeAvatar(): boolean {
    return this.attr.buffAttr.henshin2_state > 0;
  }

  get is_ssummon(): boolean {
    return this.attr.buffAttr.ssummon_state > 0;
  }

  get is_lsummon(): boolean {
    return this.attr.buffAttr.lsummon_state > 0;
  }

  /** A stunned unit neither walks nor attacks. */
  get is_dizzy(): boolean {
    return this.attr.buffAttr.dizzy_state > 0;
  }
}
