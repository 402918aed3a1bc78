import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, row, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { TabButton } from "@/widgets/frame/TabButton";
import { iconView } from "@/widgets/items/BaseIconView";
import { claimList } from "@/widgets/kit/ClaimList";
import { ClaimState } from "@/widgets/kit/claimState";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { heading, page, spacing, subTabSkin } from "@/widgets/theme";
import { ActivityType } from "../../model/ActivityType";
import { dayPicture } from "../combinedArt";
import { COMBINED_DAYS } from "../rules";

const daySkin = skin("CombFPrePageItem", () => {
  const dayImg = iconView({ width: 56, height: 56 });
  const themeLab = heading({ wordWrap: false });
  const taskList = claimList();
  return {
    root: page(row({ gap: spacing.md, justify: "center" }, dayImg, themeLab), taskList),
    parts: { dayImg, themeLab, taskList },
  };
});

/** The tasks of one day. Those of today can be done. */
class CombFPrePageItem extends BaseUI<PartsOf<typeof daySkin>> {
  constructor(private readonly index: number) {
    super("CombFPrePageItem", daySkin);
  }

  protected override initData(): void {
    this.refreshOn([QVEvent.UPDATE_HOUR24], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { dayImg, themeLab, taskList } = this.parts;
    const today = App.cf.getFunnyDay();
    const reason = this.index === today ? "" : Language.getString(this.index < today ? "time_over" : "not_begun");
    const go = () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.CombinedTasks);
    dayImg.source = dayPicture(this.index);
    themeLab.text = Language.getString(`comb_day_${this.index}`);
    taskList.entries = taskRows(TaskType.Combined)
      .filter(({ p1 }) => p1 === this.index)
      .map(({ de = "", mv, reward }) => ({
        title: Language.getString("comb_task", de, mv),
        rewards: reward,
        state: ClaimState.Unreached,
        go,
        reason,
        claim: go,
      }));
  }
}

const dayTab = (day: number): Tab => {
  const label = Language.getString("red_envelopes14", StringUtil.getNumString(day));
  return {
    key: day,
    label: "comb_preview",
    button: () => new TabButton(subTabSkin).set({ label }),
    page: () => new CombFPrePageItem(day),
  };
};

/** What each day of the combined activity brings. */
export class CombFPrePageView extends SubTabView {
  constructor() {
    super("CombFPrePageView", sequence(COMBINED_DAYS, 1).map(dayTab));
  }

  /** A new day turns to its own page. */
  protected override initEvent(): void {
    this.addGevent(QVEvent.UPDATE_HOUR24, this.pageShown);
  }

  pageShown(): void {
    this.preData(App.cf.getFunnyDay());
  }
}
