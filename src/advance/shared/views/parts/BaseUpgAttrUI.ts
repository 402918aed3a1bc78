import type { UpgradeTemp } from "@/core/config/rows";
import { builder } from "@/widgets/builder";
import { BaseAIDescView } from "./BaseAIDescView";

/** The special effect of the card that a screen shows. It hides for a card without one; `mpTween` pops it in. */
export class BaseUpgAttrUI extends BaseAIDescView {
  set upgradeTemp(card: UpgradeTemp | undefined) {
    this.setTemp(card ?? "", false);
  }
}

export const specialAttrPanel = builder(BaseUpgAttrUI);
