/*
 * Lists the guild's applicants, or a note when there are none. Both come from
 * App.family.applicants, read again at each FAMILY_APPLICANTS.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { hint, page, spacing } from "@/widgets/theme";
import { FamilyApplyItem } from "./FamilyApplyItem";

const applySkin = skin("FamilyApplyView", () => {
  const applicantList = list({ renderer: FamilyApplyItem, gap: spacing.xs });
  const tipView = emptyListTip("family_no_applicants", { visible: false });
  // List and note share the space left below the hint, so either can fill it.
  const root = page(hint("family_apply_hint"), group({ flex: 1 }, scroller(FILL, applicantList), tipView));
  return { root, parts: { applicantList, tipView } };
});

/** Those who want to join. */
export class FamilyApplyView extends BaseUI<PartsOf<typeof applySkin>> {
  constructor() {
    super("FamilyApplyView", applySkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FAMILY_APPLICANTS], this.updateView);
    // The event tells of later changes only, so what is already known must be drawn here.
    this.updateView();
  }

  private updateView(): void {
    const { applicants } = App.family;
    this.parts.applicantList.items = applicants;
    // Set on every update, so the note goes away again when the first applicant arrives.
    this.parts.tipView.visible = applicants.length === 0;
  }
}
