import { singleton } from "@/core/utils/singleton";
import { FairyGrowth } from "./growth/FairyGrowth";
import { type FindFairyRecord, isHarmony } from "./protocol";
import { stepOf } from "./rules/fairies";

/** The fairies (`App.ff`): how they are found, and all that their pages hold. */
export class FindFairyManager extends FairyGrowth {
  readonly serverInfo: FindFairyRecord = {};

  static get instance(): FindFairyManager {
    return singleton(FindFairyManager);
  }

  /** 0 while the fairy is not gained. */
  getStarGrade(fairy: number): number {
    return this.serverInfo.fairies?.[fairy]?.star ?? 0;
  }

  getTotalExp(fairy: number): number {
    return this.serverInfo.fairies?.[fairy]?.exp ?? 0;
  }

  getStep(fairy: number): number {
    return stepOf(this.getStarGrade(fairy));
  }

  checkHarmony(fairy: number): boolean {
    return isHarmony(fairy);
  }

  getCurDrawSub(): number {
    return this.serverInfo.cur ?? 0;
  }
}
