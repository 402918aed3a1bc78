import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { MARRIAGE_PACKS } from "./rules";

const allPacks = (): GiftPackTemp[] => IndulgenceGiftCate.instance.getMasTypeTempByMas(MARRIAGE_PACKS);

/** The packs for those who want to marry. */
export class MarriageManager {
  static get instance(): MarriageManager {
    return singleton(MarriageManager);
  }

  /** Without those for money, where paying is not allowed. */
  get packs(): GiftPackTemp[] {
    return allPacks().filter((pack) => App.directBuy.isListed(pack));
  }

  /** The place of a pack among all, which its picture goes by. */
  placeOf(pack: GiftPackTemp): number {
    return allPacks().indexOf(pack);
  }

  /** Whether the player has bought the pack. */
  checkPackStatus(packId: number): boolean {
    return App.directBuy.getGoodPackageStatus(MARRIAGE_PACKS, packId);
  }

  /** The first pack that the player has not bought; once there is none, the first. */
  getTogIndex(): number {
    return Math.max(
      0,
      this.packs.findIndex(({ tid }) => !this.checkPackStatus(tid)),
    );
  }
}
