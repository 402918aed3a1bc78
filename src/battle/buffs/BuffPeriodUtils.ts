import { GApp } from "@/core/GApp";
import type { BattleAvo } from "../records/BattleAvo";
import { buffEffects } from "./BuffActiveUtils";
import type { BuffInfo } from "./BuffInfo";
import { BuffPeriod } from "./buffKinds";

/** How long buffs last. */
export const BuffPeriodUtils = {
  /** Starts the period, or starts it over. A `duration` in milliseconds replaces that of a timed row. */
  startPeriod(buff: BuffInfo, target: BattleAvo, duration?: number): void {
    const { periodType, periodValue = 0, periodTimes = 1 } = buff.temp ?? {};
    const longerBy = buff.temp?.longerBy ?? buffEffects.get(buff.type)?.longerBy;
    const added = longerBy ? target.attr.total(longerBy) : 0;
    buff.st = GApp.timer;
    buff.et = periodType === BuffPeriod.Timed ? buff.st + (duration ?? periodValue) + added : 0;
    if (periodType === BuffPeriod.Activations) buff.periodCount = buff.exeCount + periodTimes;
    if (periodType === BuffPeriod.Attacks) buff.periodCount = target.attr.atkCount + periodTimes;
  },

  /** Despite its name, true while the buff is still valid. */
  checkBuffInvalid(buff: BuffInfo): boolean {
    switch (buff.temp?.periodType) {
      case BuffPeriod.Timed:
        return GApp.timer < buff.et;
      case BuffPeriod.Activations:
        return buff.exeCount < buff.periodCount;
      case BuffPeriod.Attacks:
        return (buff.target?.attr.atkCount ?? 0) <= buff.periodCount;
      default:
        return buff.temp !== undefined;
    }
  },
};
