/*
 * Extends the shared fetter page with a gift button for the group on show. The group in currTemp
 * drives both halves: updateView decides from it whether the button is seen and dotted, and a tap
 * opens the gift pop-up for the same sonType.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { BaseFetterView } from "@/advance/shared/views/fetters/BaseFetterView";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { roundButton } from "@/widgets/theme";
import { SkgmGiftPop } from "../../frame/views/SkgmGiftPop";
import { giftsOf } from "../../growth/gifts";
import { GiftKind } from "../../model/protocol";
import { cardRow, slotOf } from "../../model/rules";
import { CompanionGroups } from "../CompanionGroups";
import { groupChecks } from "../redPoints";

/** The groups of companions: lighting up and awakening their members, and the gifts that their grades bring. */
export class ShikigamiGroupPop extends BaseFetterView {
  private readonly giftBtn = roundButton(advanceArt("pack"), "skgm_gifts", { name: "giftBtn" });

  constructor() {
    // giftBtn is created only after super returns, so code that runs inside the base constructor
    // cannot use it yet.
    super(CompanionGroups.instance, "ShikigamiGroupPop");
    this.parts.linkGroup.addChild(this.giftBtn);
  }

  /** Turns to a group with a companion of that slot. */
  preData(slot?: unknown): void {
    // Anything but a number leaves the page on the group it would show anyway.
    if (typeof slot !== "number") return;
    const isOfSlot = (card: number) => {
      const row = cardRow(card);
      return row !== undefined && slotOf(row) === slot;
    };
    // One fitting companion is enough for a group to match. Members without a card are skipped,
    // and so are cards without a row.
    this.turnTo(({ sonType }) =>
      Boolean(this.cards.rules.fetterProgress(sonType)?.members.some(({ card }) => card && isOfSlot(card.sonType))),
    );
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.giftBtn, () => {
      // Without a current group the tap has no effect.
      if (this.currTemp) App.ui.popup("FettersFrame", SkgmGiftPop, null, GiftKind.Group, this.currTemp.sonType);
    });
  }

  protected override updateView(): void {
    super.updateView();
    // With no group chosen, 0 is looked up; giftsOf returns an empty list when no row is found,
    // and that hides the button.
    const group = this.currTemp?.sonType ?? 0;
    this.giftBtn.visible = giftsOf(GiftKind.Group, group).length > 0;
    showRedPoint(this.giftBtn, groupChecks.checkSkgmFetterGift(group));
  }
}
