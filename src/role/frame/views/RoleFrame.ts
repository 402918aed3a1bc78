/*
 * Opens the character screen with the equipment tab as its first page and reports its tabs and
 * close button to the guide. The tab's dot and races are gathered from the registered entries.
 */
import { mergeRaces } from "@/activity/races/raceTypes";
import { raceTabButton } from "@/activity/races/views/raceTabButton";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RoleTab } from "../RoleTab";
import { equipmentTabDot } from "../redPoints";
import { roleEntries } from "../roleEntries";
import { RoleEquipView } from "./RoleEquipView";

/** The character screen: the equipment, and the tabs that the decorations add. */
export class RoleFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: RoleTab.Equipment,
        name: "equipBtn",
        label: "role_tab",
        // Merged when the button is built, so that entries registered after this module loads
        // still count. Quiet entries are included here, unlike in the dot.
        button: () => raceTabButton("role_tab", mergeRaces(roleEntries.values().map(({ races }) => races))),
        page: () => new RoleEquipView(),
        redDot: equipmentTabDot,
      },
    ]);
    reportClosing(this, GuideView.Role);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Role, 1, this.btnGroup, this.closeButton);
  }
}
