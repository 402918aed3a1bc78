import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { MARRIAGE_PACKS } from "./rules";

/** The packs for those who want to marry. */
export class MarriageManager {
  static get instance(): MarriageManager {
    return singleton(MarriageManager);
  }

  get packs(): GiftPackTemp[] {
    return IndulgenceGiftCate.instance.getMasTypeTempByMas(MARRIAGE_PACKS);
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
