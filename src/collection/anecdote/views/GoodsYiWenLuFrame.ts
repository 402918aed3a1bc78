import { GoodsAwardAvatarFrame } from "@/advance/show/views/GoodsAwardAvatarFrame";
import type { UpgradeTemp } from "@/core/config/rows";

/** The show of a card that tells a tale, which is what it says. */
export class GoodsYiWenLuFrame extends GoodsAwardAvatarFrame {
  constructor() {
    super("GoodsYiWenLuFrame");
  }

  protected override speechOf({ desc = "" }: UpgradeTemp): string {
    return desc;
  }
}
