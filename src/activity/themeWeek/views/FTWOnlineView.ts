import { OnlineBagItem } from "../../bags/views/OnlineBagItem";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** The theme weeks' gifts for time online, in their order. */
export class FTWOnlineView extends FunnyBagView {
  constructor() {
    super("FTWOnlineView", OnlineBagItem);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList;
  }
}
