/*
 * Builds the college window from the tabs that openTabs returns, turning each number into a tab
 * with its own icon, red dot and page. When guild information arrives, the pager is refreshed.
 */
import { GEvent } from "@/core/events/GEvent";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { collegeTabIcon } from "../collegeArt";
import { COLLEGE_EVENTS, collegeChecks, openTabs } from "../redPoints";
import { FamilyCollegeView } from "./FamilyCollegeView";

/**
 * The one number serves as key, as the end of the label key, and as argument to the icon, the page
 * and the red-dot check.
 */
const tabOf = (tab: number): Tab => ({
  key: tab,
  label: `family_college_tab_${tab}`,
  title: "family_college",
  icon: (selected) => collegeTabIcon(tab, selected),
  page: () => new FamilyCollegeView(tab),
  redDot: { check: () => collegeChecks.checkFamilyCollegeUpgrade(tab), events: COLLEGE_EVENTS },
});

/** The guild's college, with a tab for each school that the guild has grown up to. */
export class FamilyCollegeFrame extends TabFrame {
  constructor(id: string) {
    // Handed over as a function, so the open tabs can be worked out afresh instead of being fixed
    // at construction.
    super(id, () => openTabs().map(tabOf), { background: sceneryName("college") });
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FAMILY_INFO], () => this.pager.refresh());
  }
}
