/*
 * Shows the lists of all servers on the page that RankView builds. RankView keeps the flow of
 * selecting, requesting and filling, and this class replaces the steps that differ: tabs, first
 * tab, request, title and score.
 */
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { StringUtil } from "@/core/utils/StringUtil";
import { RankMsgProxy } from "../RankMsgProxy";
import { crossRankTabs, type RankTab } from "../rankScreen";
import { RankView } from "./RankView";
import type { ScoreDisplay } from "./scoreDisplay";

const LIST_LASTS_MS = 120_000;

/** The same for the lists of all servers. */
export class CrossRankView extends RankView {
  constructor() {
    super("CrossRankView");
  }

  protected override getTabs(): RankTab[] {
    return crossRankTabs();
  }

  protected override firstTab(): number {
    return 0;
  }

  /**
   * Nothing is noted in reqDict here, so a list without a record is asked for at every call until
   * it has come.
   */
  protected override requestList({ rankType }: RankTab): void {
    const record = App.rank.getData(rankType);
    if (!record || GApp.timer - record.rtime > LIST_LASTS_MS) RankMsgProxy.getRankList(rankType);
  }

  protected override titleOf({ rankType }: RankTab): number {
    return App.rank.getCrossAppellIdByType(rankType);
  }

  protected override scoreOf({ index }: RankTab, score: number): ScoreDisplay {
    return { caption: `rank_json.rank_${index}_cap_png`, digits: StringUtil.formatNumber_7(score) };
  }

  protected override worshipChanged(): void {
    super.worshipChanged();
    // The base may have moved on to another tab by now, so this fetches the list then in view,
    // whatever its age.
    if (this.tab) RankMsgProxy.getRankList(this.tab.rankType);
  }
}
