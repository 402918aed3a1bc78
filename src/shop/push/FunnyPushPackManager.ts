import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { TierStatus } from "@/activity/model/protocol";
import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { singleton } from "@/core/utils/singleton";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { GIFT_PACKS_SWITCH } from "../packs/rules";

/** The packs that activities push. Each pops up once in a round. */
export class FunnyPushPackManager {
  static get instance(): FunnyPushPackManager {
    return singleton(FunnyPushPackManager);
  }

  /** Those that the player has not had yet. */
  getOffers(): FunnyVo[] {
    if (!isChargingOpen() || !isopen(GIFT_PACKS_SWITCH, false)) return [];
    return App.funny.getPushedPackFunny().filter(({ bagList: [bag] }) => bag && bag.status !== TierStatus.Claimed);
  }

  getEndTime(bag: FunnyBagVo): number {
    return this.getOffers().find(({ bagList }) => bagList.includes(bag))?.endTime ?? 0;
  }

  /** The first that the player has not been shown yet. */
  getNeedShow(): FunnyVo | undefined {
    return this.getOffers().find(({ bagList: [bag] }) => bag && !App.funny.checkHasClick(bag.id));
  }

  setViewPop(bag: FunnyBagVo): void {
    App.funny.setClickFlag(bag.id);
  }
}
