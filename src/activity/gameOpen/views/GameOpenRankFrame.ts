/*
 * Builds the race frame from the tab numbers that the activity lists. Each number is looked up in
 * PAGES and becomes one tab or none, with the ranks before the packs and tasks. The tab list is a
 * function, so it reflects the activity at the time it is called, and a race step makes the pager
 * refresh.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RACE_SCENERY } from "../../races/views/RaceRankView";
import { GAME_OPEN_SWITCH, GameOpenTab } from "../protocol";
import { GAME_OPEN_EVENTS, tabsOf } from "../redPoints";
import { GameOpenBuyView } from "./GameOpenBuyView";
import { GameOpenRankView } from "./GameOpenRankView";
import { GameOpenTaskView } from "./GameOpenTaskView";
import { LastRacesView } from "./LastRacesView";

/**
 * The page numbers must agree with the shift in checkGameOpenRankBuyTogRed, where tab 5 becomes
 * task page 3. Otherwise a dot would tell of other tasks than its page shows.
 */
const PAGES: Readonly<Record<number, Tab["page"]>> = {
  [GameOpenTab.Packs1]: () => new GameOpenBuyView(1),
  [GameOpenTab.Packs2]: () => new GameOpenBuyView(2),
  [GameOpenTab.Tasks1]: () => new GameOpenTaskView(1),
  [GameOpenTab.Tasks2]: () => new GameOpenTaskView(2),
  [GameOpenTab.Tasks3]: () => new GameOpenTaskView(3),
  [GameOpenTab.Rank]: () => new GameOpenRankView(),
  [GameOpenTab.LastRanks]: () => new LastRacesView(),
};

function tab(key: number, check: () => boolean, switchId?: number): Tab[] {
  const page = PAGES[key];
  const redDot = { check, events: GAME_OPEN_EVENTS };
  // After the last race, only the results are left.
  const shown = () => key === GameOpenTab.LastRanks || App.gor.race !== undefined;
  // A number without a page gives an empty array, which flatMap drops, so an unknown number in p4
  // simply has no tab.
  return page
    ? [{ key, label: `gor_tab_${key}`, title: "gor_title", name: `gor_${key}`, switchId, shown, page, redDot }]
    : [];
}

/** The rank races of a new server. Its tabs are those that the activity lists. */
export class GameOpenRankFrame extends TabFrame {
  constructor(id: string) {
    const tabs = () => {
      const { ranks, packs } = tabsOf(App.funny.gameOpenRank);
      return [
        ...ranks.flatMap((key) => tab(key, () => RedPointUtils.checkGameOpenRankTogRed(key))),
        ...packs.flatMap((key) => tab(key, () => RedPointUtils.checkGameOpenRankBuyTogRed(key), GAME_OPEN_SWITCH)),
      ];
    };
    super(id, tabs, { background: sceneryName(RACE_SCENERY) });
  }

  protected override initData(): void {
    // Records the visit that checkGameOpenEnter looks for through checkHasClick; until then the
    // entry keeps its dot.
    App.funny.setClickFlag(App.funny.gameOpenRank?.type ?? 0);
    this.refreshOn([GEvent.GAME_OPEN_RANK_STEP], () => this.pager.refresh());
    this.addGevent(GEvent.FUNNY_TEMP_UPDATE, () => {
      // Updates that leave the activity in place must not close the frame.
      if (!App.funny.gameOpenRank) App.ui.close(this.id);
    });
  }
}
