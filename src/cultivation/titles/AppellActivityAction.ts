import type { AppellTemp, UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import { titlePower } from "./rules";

/** What the activation show calls a title. */
const TITLE_SHOW = 9999;

/** The title in the form that the show of new things reads. */
function showRowOf(title: AppellTemp): UpgradeTemp {
  const desc = Language.getString("appell16", titlePower(title, title.grade));
  return { tid: title.tid, masType: TITLE_SHOW, sonType: title.tid, maxgrade: 1, name: title.name, desc };
}

/** Presents a title that the player has just won, when it is its turn. */
export class AppellActivityAction extends PopupAction<[title: AppellTemp]> {
  protected override execute(): void {
    const [title] = this.paramData;
    this.showPopup("AppellActivityFrame", [showRowOf(title), TITLE_SHOW]);
  }
}
