import { rideSystem } from "@/advance/ride/rideSystem";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { isPackBought } from "@/shop/packs/isPackBought";
import { type AuraRecord, AuraType, type Egg, type HatchRecord, isEgg } from "./protocol";
import { activationPack, type BigReward, bigRewards, nextReward, type ShownReward } from "./rules";

/** The aura of the hero, and the eggs in it (`App.ra`). */
export class RoleAuraManager {
  readonly serverInfo: AuraRecord = {};
  readonly hatchInfo: Record<number, HatchRecord> = {};

  static get instance(): RoleAuraManager {
    return singleton(RoleAuraManager);
  }

  /** What has been collected. */
  getExp(type: AuraType = AuraType.Aura): number {
    return (isEgg(type) ? this.serverInfo[`exp${type}`] : this.serverInfo.exp) ?? 0;
  }

  isGetDailyReward(type: AuraType = AuraType.Aura): boolean {
    return Boolean(isEgg(type) ? this.serverInfo[`gcds${type}`] : this.serverInfo.gcds);
  }

  /** Whether the type's activation pack is bought. */
  checkAct(type: AuraType = AuraType.Aura): boolean {
    const pack = activationPack(type);
    return pack !== undefined && isPackBought(pack);
  }

  /** The big reward that hatching the egg leads to now. */
  getBigRewCfg(egg: Egg): BigReward | undefined {
    const goods = this.hatchInfo[egg]?.itemid;
    return goods ? bigRewards(egg).find(({ tid }) => tid === goods) : undefined;
  }

  getCurDrawExp(egg: Egg): number {
    return this.hatchInfo[egg]?.score ?? 0;
  }

  /** Yuan paid today. */
  getDailyRmb(egg: Egg): number {
    return this.hatchInfo[egg]?.drmb ?? 0;
  }

  getShowBigRewTemp(egg: Egg): ShownReward | undefined {
    return nextReward(egg, (mount) => App.tool.getUpStarGrade(rideSystem.types.card, mount));
  }
}
