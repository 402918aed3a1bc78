/*
 * Lists the chapter boxes of the defence with the player's progress towards each. Boxes come from
 * the defence's camp, and progress is the number of nodes held, counted through all chapters. The
 * rows are rebuilt on each display event, which also follows a push of the defence.
 */
import { floorBoxes } from "@/activity/editions/rules";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { ClaimState } from "@/widgets/kit/claimState";
import { hint, page } from "@/widgets/theme";
import { DEFENCE_REWARDS } from "../rules";

const awardSkin = skin("DemonsDefendAwardView", () => {
  const awardList = claimList();
  return { root: page(hint("dd_defence_hint", { textAlign: "center" }), awardList), parts: { awardList } };
});

/** What the last node of each chapter gives besides its own reward. */
export class DemonsDefendAwardView extends BaseUI<PartsOf<typeof awardSkin>> {
  constructor() {
    super("DemonsDefendAwardView", awardSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.DEMON_DISPLAY], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { defence } = App.dd;
    // The defence has a single edition, and its own lookups ignore the number passed.
    const camp = defence.getCurrCampTemp(1);
    const held = defence.getCurrChapter(1);
    const boxes = camp ? floorBoxes(DEFENCE_REWARDS, camp) : [];
    // A box is either claimed or unreached, with no claimable state between. With 8 nodes held, a
    // box at floor 6 shows 6 of 6 as claimed, and one at floor 12 shows 8 of 12. Progress is
    // capped so that it does not run past the floor.
    this.parts.awardList.entries = boxes.map(({ floor, goods }, index) => ({
      title: Language.getString("dd_defence_award", index + 1),
      rewards: goods,
      progress: [Math.min(held, floor), floor],
      state: held >= floor ? ClaimState.Claimed : ClaimState.Unreached,
      // It comes with the node.
      claim: () => {},
    }));
  }
}
