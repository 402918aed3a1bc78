/*
 * Adds the title's own view to the inherited show of a new thing. The row's tid must be the
 * title's id, as AppellActivityAction makes it.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { CENTER } from "@/engine";
import { CardAndSkillActivityFarme } from "@/items/activation/views/CardAndSkillActivityFarme";
import { titleView } from "@/widgets/names/BaseAppellView";

/** The show of a new title. */
export class AppellActivityFrame extends CardAndSkillActivityFarme {
  constructor() {
    super("AppellActivityFrame");
  }

  protected override updateView(row: UpgradeTemp): void {
    super.updateView(row);
    this.parts.skillGroup.addChild(titleView(CENTER)).setData(row.tid);
  }
}
