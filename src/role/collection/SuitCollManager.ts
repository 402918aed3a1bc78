import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { isPackBought } from "@/shop/packs/isPackBought";
import { SUIT_PACK_TYPE } from "./protocol";

const tabOf = ({ p1 }: GiftPackTemp): number => p1 ?? 0;

export const isUnlocked = ({ value1 = 0 }: GiftPackTemp): boolean => App.vip.svipGrade >= value1;
export const canTake = (pack: GiftPackTemp): boolean => isUnlocked(pack) && !isPackBought(pack);

/** The suit packs that the super-VIP grade unlocks, by tab (`App.suitColl`). It keeps no state. */
export class SuitCollManager {
  static get instance(): SuitCollManager {
    return singleton(SuitCollManager);
  }

  private get packs(): GiftPackTemp[] {
    return IndulgenceGiftCate.instance.getMasTypeTempByMas(SUIT_PACK_TYPE);
  }

  /** The tab numbers, in the order of their first packs. */
  getAllTogs(): number[] {
    return [...new Set(this.packs.map(tabOf))];
  }

  getIndulTempByType(tab: number): GiftPackTemp[] {
    return this.packs.filter((pack) => tabOf(pack) === tab);
  }

  hasPackToTake(tab: number): boolean {
    return this.getIndulTempByType(tab).some(canTake);
  }

  isAllGet(): boolean {
    return this.packs.every(isPackBought);
  }

  /** The position of the first tab with a pack to take, or else of the tab with the first pack that is left. */
  getDefaultIndex(): number {
    const tabs = this.getAllTogs();
    const ready = tabs.findIndex((tab) => this.hasPackToTake(tab));
    if (ready >= 0) return ready;
    const left = this.packs.find((pack) => !isPackBought(pack));
    return left ? tabs.indexOf(tabOf(left)) : 0;
  }
}
