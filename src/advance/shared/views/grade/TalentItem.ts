/*
 * Shows one talent of a card system as a slot button. It draws itself on creation and again on the
 * system's events, and a tap opens the talent's tips.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { CardManager } from "../../CardManager";
import { cardSystemIcons } from "../../icons";
import { SlotButton } from "../parts/SlotButton";
import { popOver } from "../popOver";
import { TalentTips } from "../popups/TalentTips";

/** One talent beside the figure: grey until it is learnt. */
export class TalentItem extends SlotButton {
  constructor(
    private readonly cards: CardManager,
    private readonly talent: UpgradeTemp,
  ) {
    super();
    this.name = "TalentItem";
    this.on("tap", () => popOver(TalentTips, cards, talent));
    listenWhileAlive(this, cards.events, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { cards } = this;
    const { sonType, icon = 0, name = "" } = this.talent;
    // A grade above 0 counts as learnt and lights the slot. The red dot follows the rule's verdict
    // instead, so an unlearnt talent can carry one too.
    this.show(cardSystemIcons.getTalentIcon(cards.system.types.card, icon), name, cards.getTalentGrade(sonType) > 0);
    showRedPoint(this, cards.rules.talent(sonType).ok);
  }
}
