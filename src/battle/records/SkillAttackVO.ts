import type { SkillTemp } from "@/core/config/rows";
import { BuffsByNode, type BuffTemps } from "./BuffsByNode";
import { SkillType } from "./SkillType";
import { skillBuffIds } from "./skillTables";

const DEFAULT_COOLDOWN = 2000;

const ROTATING = new Set<number>([SkillType.Plain, SkillType.Inlaid, SkillType.Rotation]);
const MANUAL = new Set<number>([SkillType.Big, SkillType.MagicBody, SkillType.PhantomGod]);
const OWN_BLOWS = new Set<number>([
  ...MANUAL,
  SkillType.Inlaid,
  SkillType.Couple,
  SkillType.Guild,
  SkillType.LargeDemon,
  SkillType.SkyPalaceWar,
  SkillType.PlainSkill,
  SkillType.MapSkill,
  SkillType.PhantomCard,
  SkillType.LegendWeapon,
  SkillType.Athena,
]);
const SPECIAL = new Set<number>([
  SkillType.Blade,
  SkillType.Fire,
  SkillType.Talisman,
  SkillType.Ride,
  SkillType.Artifact,
  SkillType.Pinion,
  SkillType.Child,
  SkillType.Enlivener,
]);
const SHIKIGAMI = new Set<number>([SkillType.Shikigami, SkillType.ShikigamiPlain, SkillType.ShikigamiSecret]);

/** One skill that a unit can cast, with its cooldown. */
export class SkillAttackVO {
  /** The id of its row. */
  tid = 0;
  /** The family key. */
  id = 0;
  /** A `SkillType`. */
  st = 0;
  grade = 0;
  /** The order among ready skills. */
  sort = 0;
  eff: string | undefined;
  cast: string | undefined;
  /** The family key of the skill that this one belongs to. */
  sadid = 0;
  /** The transformation power that it needs. */
  maxpoint = 0;
  /** Freezes the countdown on its button. */
  wait = false;
  /** A summon skill, from its cast until the summoned companion leaves. */
  calling = false;

  // The share of the attack that it deals, in per mille, and its two flat amounts
  p1 = 0;
  p2 = 0;
  p3 = 0;

  /** The cooldown in milliseconds. */
  atkcd = DEFAULT_COOLDOWN;
  atkTimeCallback: ((skill: SkillAttackVO) => void) | undefined;

  private readyAt = 0;
  private row: SkillTemp | undefined;
  private readonly buffs = new BuffsByNode();

  /** The time on the frame clock from which it may be cast. */
  get atkTime(): number {
    return this.readyAt;
  }

  set atkTime(time: number) {
    this.readyAt = time;
    this.atkTimeCallback?.(this);
  }

  get temp(): SkillTemp | undefined {
    return this.row;
  }

  set temp(temp: SkillTemp | undefined) {
    this.row = temp;
    this.updateBuffList();
  }

  /** Whether it waits in the skill queue; the others are drawn at random. */
  get firequeue(): boolean {
    return !ROTATING.has(this.st);
  }

  get autocast(): boolean {
    return !MANUAL.has(this.st);
  }

  /** Whether it takes the place of one of the caster's own blows. */
  get is_bigskill(): boolean {
    return OWN_BLOWS.has(this.st);
  }

  /** Whether it is cast beside the caster's own blows. */
  get is_special(): boolean {
    return SPECIAL.has(this.st);
  }

  get is_shikigami(): boolean {
    return SHIKIGAMI.has(this.st);
  }

  asSType(type: number): boolean {
    return this.st === type;
  }

  getBuffsByNode(node: number): BuffTemps | undefined {
    return this.buffs.at(node);
  }

  updateBuffList(): void {
    this.clearBuffList();
    this.buffs.add(skillBuffIds(this.row));
  }

  clearBuffList(): void {
    this.buffs.clear();
  }

  recycle(): void {
    Object.assign(this, new SkillAttackVO());
  }
}
