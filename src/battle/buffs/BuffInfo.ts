import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { BuffTemp } from "@/core/config/rows";
import { GApp } from "@/core/GApp";
import type { BattleAvo } from "../records/BattleAvo";
import { BuffActiveUtils } from "./BuffActiveUtils";
import { BuffPeriodUtils } from "./BuffPeriodUtils";
import { BuffPeriod } from "./buffKinds";

const DEFAULT_FILTER_TIME = 1000;

/** One buff on one unit. */
export class BuffInfo {
  id = 0;
  /** The effect type. */
  type = 0;
  temp: BuffTemp | undefined;
  caster: BattleAvo | undefined;
  casterKey: string | undefined;
  /** Stacks, by which attribute and damage effects scale. */
  pileCount = 1;
  /** A roll from 0 to 1,000 that decides its critical ticks; 0 leaves them to chance. */
  buffRan = 0;
  dispelled = false;

  // Start, end and last activation (at first the start), on the frame clock
  st = 0;
  et = 0;
  preTime = 0;

  /** Executions that found it valid. */
  checkPeriod = 0;
  /** Executions at which it was due. */
  checkActCon = 0;
  /** Activations that took effect. */
  exeCount = 0;
  /** The count, of activations or of the carrier's attacks, at which a counted period ends. */
  periodCount = 0;
  /** The activations that have come due. */
  actconCount = 0;

  /** The damage of its last tick. */
  dmgValue = 0;
  /** The caster's value as it was at activation. */
  buffValue = 0;
  /** What its activation added, so that its removal takes off exactly that. */
  upValueDir: AttrValues | undefined;

  private status: "new" | "active" | "invalid" = "new";
  private carrier: BattleAvo | undefined;

  get target(): BattleAvo | undefined {
    return this.carrier;
  }

  get invalided(): boolean {
    return this.status === "invalid";
  }

  /** The tint that it asks for; 0 for none. */
  get filter(): number {
    if (!this.temp || this.invalided || this.temp.periodType === BuffPeriod.Lasting) return 0;
    return this.temp.mask_effect ?? 0;
  }

  get filterTime(): number {
    return this.temp ? this.temp.periodValue || DEFAULT_FILTER_TIME : 0;
  }

  active(target: BattleAvo | undefined): void {
    if (!target || this.status === "active") return;
    this.status = "active";
    this.carrier = target;
    this.execute();
  }

  execute(): void {
    if (this.status !== "active") return;
    if (!BuffPeriodUtils.checkBuffInvalid(this)) {
      this.invalid();
      return;
    }
    this.checkPeriod++;
    if (!BuffActiveUtils.checkActiveCon(this)) return;
    this.checkActCon++;
    if (!BuffActiveUtils.buffActive(this)) return;
    this.preTime = GApp.timer;
    this.exeCount++;
  }

  /** Ends the buff and undoes its effect. */
  invalid(): void {
    if (this.status !== "active") return;
    this.status = "invalid";
    BuffActiveUtils.buffInvalid(this);
  }

  recycle(): void {
    Object.assign(this, DEFAULTS);
  }
}

const DEFAULTS = new BuffInfo();
