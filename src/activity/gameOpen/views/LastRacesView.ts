/*
 * Lists the finished races of `App.gor` as claim rows, with a tip in their place when there are
 * none. Leaders come from `stepInfo`: each refresh asks through `GameOpenMsgProxy` for the steps
 * still missing there and draws the rows with what is known. The two events given to `refreshOn`
 * run `updateView` again, so a row gains its winner once the entry has arrived. Rewards and claim
 * state are read from `App.rank`.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, skin } from "@/engine";
import type { RankEntry } from "@/social/ranks/protocol";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { page } from "@/widgets/theme";
import { GameOpenMsgProxy } from "../GameOpenMsgProxy";
import { LAST_RACES_BANNER } from "../protocol";
import type { GameOpenRace } from "../rules";

const lastRacesSkin = skin("LastRacesView", () => {
  const itemGroup = claimList(FILL);
  const tipView = emptyListTip("gor_none_yet");
  const banner = bannerView({ alignSelf: "center", type: LAST_RACES_BANNER });
  return { root: page(banner, group({ flex: 1 }, itemGroup, tipView)), parts: { itemGroup, tipView } };
});

/** The finished races: who has won each, and what the player's own place brings, or else what the winner's has brought. */
export class LastRacesView extends BaseUI<PartsOf<typeof lastRacesSkin>> {
  constructor() {
    super("LastRacesView", lastRacesSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.GAME_OPEN_RANK_STEP, GEvent.RANK_LAST_PLACES], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { finishedRaces, stepInfo } = App.gor;
    // A step without an entry is asked for again on the next refresh; one that is present costs no
    // request.
    for (const { step } of finishedRaces) if (!stepInfo[step]) GameOpenMsgProxy.sendGameOpenStep(step);
    // Rows are rebuilt whole, and `stepInfo[step]` may still be undefined here, which `entryOf`
    // allows for.
    this.parts.itemGroup.entries = finishedRaces.map(({ step, race }) => entryOf(race, stepInfo[step]));
    this.parts.tipView.visible = finishedRaces.length === 0;
  }
}

/**
 * No leader yet leaves the winner blank, while a leader without a name gets the text `rank10`. The
 * player's own last rewards win over those of place 1, which stand in when the own list is empty.
 */
function entryOf({ type, list }: GameOpenRace, leader: RankEntry | undefined): ClaimEntry {
  const { rank } = App;
  const winner = leader ? (leader.name ?? Language.getString("rank10")) : "";
  const own = rank.getLastRewards(list);
  return {
    title: Language.getString("gor_winner", Language.getString(`gor_list_${type}`), winner),
    rewards: own.length > 0 ? own : rank.getRewardList(list, 1),
    state: claimStateOf(rank.getIsNeedOpen(list), false),
    claim: () => RankMsgProxy.claimLast(list),
    goKey: "rank_places",
    go: () => void App.ui.showPopup("GameOpenLastRankPop", list),
  };
}
