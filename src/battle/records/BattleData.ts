import { type AttrKey, isAttrKey } from "@/core/attributes/attributeKeys";
import type { UnitAttrs } from "@/world/map/protocol";
import type { BuffInfo } from "../buffs/BuffInfo";
import { milli } from "../formulas/milli";
import { AttributeTotals } from "./AttributeTotals";
import { BattleAttr, type StateKey } from "./BattleAttr";
import { BuffsByNode, type BuffTemps } from "./BuffsByNode";

/** The instances of one buff on a unit, by the key of their caster. */
export type BuffInstances = Map<string, BuffInfo>;

export type CounterKey = Extract<keyof BattleData, `${string}Count`>;

/** The battle state of one unit: attributes, life, buffs and counters. */
export class BattleData extends AttributeTotals {
  readonly milli = milli;
  /** Effect type, then buff id, then caster. Maps, because a dispel removes entries while they are walked. */
  readonly activeBuffs = new Map<number, Map<number, BuffInstances>>();
  /** When not empty, the only buffs that others can put on this unit. */
  buffWhilelist: readonly number[] = [];
  /** How many buffs of each class have been dispelled from this unit. */
  pnlInfo: Record<number, number> = {};
  /** For a companion, the state of its owner. */
  master: BattleData | undefined;
  anger = 0;
  /** The god force that a boss demands of the player. Unlike `god_force` it adds nothing to its blows. */
  attr_god_force = 0;

  /** What no blow takes. Above 0, the unit does not fall in this fight. */
  leastLife = 0;

  // Attacks: all of them, those with a skill and the plain ones
  atkCount = 0;
  skillCount = 0;
  commCount = 0;
  // Casts by source
  bigskillCount = 0;
  shikiCount = 0;
  bladeCount = 0;
  fireCount = 0;
  tailsmanCount = 0;
  rideCount = 0;
  artifactCount = 0;
  pinionCount = 0;
  marryCount = 0;
  familyCount = 0;
  magicbodyCount = 0;
  largedemonCount = 0;
  turnupCount = 0;
  // Hits taken, landed and dodged
  bruCount = 0;
  hitCount = 0;
  dodgeCount = 0;
  // Special outcomes
  critCount = 0;
  blockCount = 0;
  soulCount = 0;
  godslayCount = 0;
  wargodCount = 0;
  cudgelCount = 0;

  private readonly carriedBuffs = new BuffsByNode();
  /** Nothing while the unit is unhurt, so that its life follows its maximum. */
  private life: number | undefined;

  constructor(buffAttr = new BattleAttr()) {
    super(buffAttr);
  }

  /** A new state with these base attributes. */
  static of(attrs: UnitAttrs): BattleData {
    const data = new BattleData();
    data.toBaseAttr(attrs);
    return data;
  }

  /** Makes the unit ready for a new fight. Its base attributes and the buffs that it carries stay. */
  init(): void {
    this.clearActiveBuff();
    this.buffAttr.init();
    this.buffWhilelist = [];
    this.life = undefined;
    this.leastLife = 0;
    for (const key of Object.keys(this)) if (isCounterKey(key)) this[key] = 0;
    this.resetBuffRecords();
  }

  protected resetBuffRecords(): void {
    this.pnlInfo = {};
  }

  // Attributes

  toBaseAttr(values: UnitAttrs): void {
    for (const [key, value] of Object.entries(values)) if (isAttrKey(key)) this.baseAttr[key] = value ?? 0;
    this.attr_god_force = values.attr_god_force ?? this.attr_god_force;
    if (values.lefthp !== undefined) this.setLefthp(values.lefthp);
  }

  toBuffAttr(values: { [Key in AttrKey | StateKey]?: number }): void {
    Object.assign(this.buffAttr, values);
  }

  // Life

  get lefthp(): number {
    return this.life ?? this.t_hp;
  }

  get t_lefthp(): number {
    return this.lefthp;
  }

  /** The life that is left, from 0 to 1. */
  get lifeShare(): number {
    return this.t_hp > 0 ? Math.min(1, this.lefthp / this.t_hp) : 0;
  }

  setLefthp(value: number): void {
    this.life = Math.max(this.leastLife, value);
  }

  deducthp(value: number): void {
    this.setLefthp(this.lefthp - value);
  }

  /** Gives life back, up to the maximum. */
  heal(value: number): void {
    this.setLefthp(Math.min(this.t_hp, this.lefthp + value));
  }

  // Buffs

  /** Gives the unit buffs of its own, by id: they fire at their trigger nodes, as those of a skill do. */
  addBuffList(buffIds: readonly number[] = []): void {
    this.carriedBuffs.add(buffIds);
  }

  clearBuffList(): void {
    this.carriedBuffs.clear();
  }

  getBuffsByNode(node: number): BuffTemps | undefined {
    return this.carriedBuffs.at(node);
  }

  addActiveBuff(buff: BuffInfo): void {
    const ofType = this.activeBuffs.get(buff.type) ?? new Map<number, BuffInstances>();
    const instances: BuffInstances = ofType.get(buff.id) ?? new Map();
    instances.set(buff.casterKey ?? "", buff);
    this.activeBuffs.set(buff.type, ofType.set(buff.id, instances));
  }

  getActiveBuffByType(type: number): Map<number, BuffInstances> | undefined {
    return this.activeBuffs.get(type);
  }

  getActiveBuffByTid(tid: number): BuffInstances | undefined {
    for (const ofType of this.activeBuffs.values()) if (ofType.has(tid)) return ofType.get(tid);
    return undefined;
  }

  /** The instances that are in force, of all effect types or of one. */
  listActiveBuffs(type?: number): BuffInfo[] {
    const types = type === undefined ? [...this.activeBuffs.values()] : [this.activeBuffs.get(type)];
    return types
      .flatMap((ofType) => [...(ofType?.values() ?? [])])
      .flatMap((instances) => [...instances.values()])
      .filter((buff) => !buff.invalided);
  }

  /** Undoes the buff's effect and takes it off the unit. */
  destoyActiveBuffByInfo(buff: BuffInfo): void {
    buff.invalid();
    const instances = this.activeBuffs.get(buff.type)?.get(buff.id);
    const key = buff.casterKey ?? "";
    if (instances?.get(key) === buff) instances.delete(key);
  }

  clearActiveBuff(): void {
    for (const buff of this.listActiveBuffs()) this.destoyActiveBuffByInfo(buff);
    this.activeBuffs.clear();
  }
}

function isCounterKey(key: string): key is CounterKey {
  return key.endsWith("Count");
}
