import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import type { RankTab } from "../rankScreen";
import { hasRankTask, RANK_EVENTS } from "../redPoints";

/** A list of the rank screen. Its dot says that there is a first place to worship, or a deed to claim. */
export class RankBtnListItem extends ToggleBtnItem2<RankTab> {
  override readonly checkRedPoint = bindRedPoint(this, () => this.data && hasRankTask(this.data.rankType), RANK_EVENTS);

  override refreshView(): void {
    if (!this.data) return;
    this.parts.labelDisplay.text = Language.getString(`ranks${this.data.index}`);
    this.checkRedPoint();
  }
}
