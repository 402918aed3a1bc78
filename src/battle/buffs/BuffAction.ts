/*
 * On every fifteenth update, puts missing standing buffs on the unit, executes each active buff,
 * drops those that have ended and passes the chosen tint and aura to the handler. Instances are
 * pooled: `create` binds one to a unit and `dispose` gives it back.
 */
import { GObj } from "@/core/pools/GObj";
import type { BattleAvo } from "../records/BattleAvo";
import type { BuffInstances } from "../records/BattleData";
import type { UnitView } from "../records/UnitView";
import type { BuffInfo } from "./BuffInfo";
import { BuffUtils } from "./BuffUtils";

const UPDATES_PER_PASS = 15;

/** Runs the buffs of one unit, and chooses its tint and its aura: those of the buff that started last. */
export class BuffAction {
  private unit: BattleAvo | undefined;
  private updates = 0;
  private filter = 0;
  private filterTime = 0;
  private filterStart = 0;
  private aura: string | undefined;
  private auraStart = 0;

  static create(unit: BattleAvo): BuffAction {
    const action = GObj.create(BuffAction);
    action.data = unit;
    return action;
  }

  set data(unit: BattleAvo | undefined) {
    this.unit = unit;
  }

  update(handler?: Pick<UnitView, "updateBuffFilter" | "updateBuffAura">): void {
    const { unit } = this;
    if (!unit || ++this.updates % UPDATES_PER_PASS !== 0) return;
    this.filter = 0;
    this.filterTime = 0;
    this.aura = undefined;
    // Starting below every possible time lets any buff win the first comparison, even one that
    // started at 0.
    this.filterStart = this.auraStart = Number.NEGATIVE_INFINITY;
    // Standing buffs go on first, so that one added now can already count for the look in this
    // pass.
    BuffUtils.checkStanding(unit);
    for (const ofType of unit.attr.activeBuffs.values()) {
      for (const instances of ofType.values()) this.run(instances);
    }
    // A tick may have killed the unit and disposed of its handler.
    if (this.unit !== unit) return;
    handler?.updateBuffFilter(this.filter, this.filterTime);
    handler?.updateBuffAura(this.aura);
  }

  private run(instances: BuffInstances): void {
    for (const [key, buff] of instances) {
      buff.execute();
      if (buff.invalided) {
        // A tick may already have had the entry removed; checking the result of `delete` keeps the
        // same buff from being released twice.
        if (instances.delete(key)) GObj.release(buff);
      } else {
        this.chooseLook(buff);
      }
    }
  }

  private chooseLook({ filter, filterTime, st, temp }: BuffInfo): void {
    // Of two tints started at 500 and 900, the later wins in whichever order they come. On a tie
    // the first one visited stays.
    if (filter && st > this.filterStart) {
      this.filter = filter;
      this.filterTime = filterTime;
      this.filterStart = st;
    }
    if (temp?.ani_effect && st > this.auraStart) {
      this.aura = temp.ani_effect;
      this.auraStart = st;
    }
  }

  recycle(): void {
    // Also tells an `update` still under way that its unit is gone, so it stops before calling the
    // handler.
    this.unit = undefined;
    this.updates = 0;
  }

  dispose(): void {
    GObj.release(this);
  }
}
