import { singleton } from "@/core/utils/singleton";
import { DrawEventModel } from "../drawEvent/DrawEventModel";
import { DRAGON_WISH, type WishRecord } from "./protocol";

/** The dragon that grants wishes (`App.dragonwish`). */
export class DragonWishManager extends DrawEventModel {
  /** What players have drawn lately, the latest first. */
  records: readonly WishRecord[] = [];

  static get instance(): DragonWishManager {
    return singleton(DragonWishManager);
  }

  constructor() {
    super(DRAGON_WISH);
  }

  override get isDrawDue(): boolean {
    return super.isDrawDue || (this.activityOf("draw")?.actData.p2 ?? 0) > 0;
  }
}
