/*
 * Shows how far the guild is built up and lists the donations that add to it. initData fills the
 * list once and registers for guild information; updateView then repaints the two grades and the
 * bar from App.family.familyInfo, which is the only source it reads. The rows look after
 * themselves, so a donation reaches the grades here through the FAMILY_INFO event.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { arrowRight, insetPanel, progressBar, spacing } from "@/widgets/theme";
import { showBuilt } from "../../model/showBuilt";
import { DONATION_KINDS } from "../rules";
import { FamilyDonateItem } from "./FamilyDonateItem";
import { gradeGroup } from "./FamilyGradeGruop";

const donateSkin = skin("FamilyDonatePop", () => {
  // Two groups of equal flex, so the present and the next grade share the width on either side of
  // the arrow.
  const presentGrade = gradeGroup({ flex: 1 });
  const nextGrade = gradeGroup({ flex: 1 });
  const builtBar = progressBar({ labelled: true });
  const donations = list({ renderer: FamilyDonateItem, gap: spacing.sm });
  const frameGroup = popGroup(
    "family_donate",
    insetPanel(row({ gap: spacing.sm }, presentGrade, arrowRight(), nextGrade), builtBar),
    donations,
  );
  return { root: frameGroup, parts: { frameGroup, presentGrade, nextGrade, builtBar, donations } };
});

/** Builds the guild up: what it has reached, and what members can hand in. */
export class FamilyDonatePop extends BasePopFrame<PartsOf<typeof donateSkin>> {
  constructor() {
    super("FamilyDonatePop", donateSkin);
  }

  protected override initData(): void {
    // The kinds are a constant, so the list is set once and left out of updateView.
    this.parts.donations.items = DONATION_KINDS;
    this.refreshOn([GEvent.FAMILY_INFO], this.updateView);
    // A link opens it over any page, which stays as the player leaves the guild.
    this.addGevent(GEvent.FAMILY_CLEARED, this.dispose);
    // The event only reports later changes, so the first painting has to be asked for.
    this.updateView();
  }

  private updateView(): void {
    const { presentGrade, nextGrade, builtBar } = this.parts;
    // The defaults stand in while the guild's information lacks these fields: grade 1 with nothing
    // built, shown as 1 and 2.
    const { g = 1, built = 0 } = App.family.familyInfo;
    presentGrade.grade = g;
    nextGrade.grade = g + 1;
    // Takes the present grade along with the amount, since the bar measures progress within that
    // grade.
    showBuilt(builtBar, g, built);
  }
}
