/*
 * Runs the arena page from two independent sources. The arena's data fills the opponents, the
 * fights left and the countdown, while the weekly ranking fills the leader and the player's own
 * line. Showing the page asks the server for both, and each answer redraws its own half through
 * its event, so they may come in either order. Until then the page shows what the client already
 * holds.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { placeTexts } from "@/social/ranks/kit/placeTexts";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { renewWithPeriod } from "@/social/ranks/renewWithPeriod";
import { BuyType } from "@/widgets/buy/buyTypes";
import { addTries } from "../../shared/addTries";
import { tryOffer } from "../../shared/tries";
import { ARENA_UI_DATA } from "../protocol";
import { ARENA_EVENTS, arenaChecks } from "../redPoints";
import { arenaTries } from "../rules";
import { type ArenaParts, arenaSkin } from "./ArenaView.skin";

/** The arena: whom the player may challenge, who leads, and where the player stands. */
export class ArenaView extends BaseUI<ArenaParts> {
  constructor() {
    super("ArenaView", arenaSkin);
  }

  /** A fight has changed the places, and the opponents grow. */
  pageShown(): void {
    CommonMsgProxy.getUiData(ARENA_UI_DATA);
    RankMsgProxy.getRankList(RankType.arena_week);
  }

  protected override initEvent(): void {
    const { rankBtn, rewardBtn, addBtn } = this.parts;
    const { arenaVo } = App.arena;
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.arena_week]));
    this.onTap(rewardBtn, () => void App.ui.showPopup("ArenaRankRewardPopUI"));
    // The offer is worked out at the tap and not when the page is built.
    this.onTap(addBtn, () => addTries({ offer: tryOffer(arenaVo, arenaTries()), type: BuyType.Arena }));
    bindRanksDot(rankBtn, RankType.arena_week);
    bindRedPoint(rewardBtn, arenaChecks.checkArenaTierRP, ARENA_EVENTS);
    this.refreshOn([GEvent.ARENA_INFO], this.updateView);
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.updateRank);
    renewWithPeriod(this, RankType.arena_week);
  }

  protected override initData(): void {
    this.updateView();
    this.updateRank();
  }

  private updateView(): void {
    const { opponents, countTxt, timeTxt } = this.parts;
    const { list, count, etime } = App.arena.arenaVo;
    for (const [place, card] of opponents.entries()) {
      // A list with fewer than four opponents yields undefined for the last cards; with three,
      // card 3 gets no opponent.
      card.show(list[place]);
      // The dots depend on the fights alone, so they appear or vanish on all cards together.
      showRedPoint(card.challengeBtn, count > 0);
    }
    timeTxt.endSecond = Math.floor(etime / 1000);
    // The colour changes at zero, the same limit that stops a card from sending a challenge.
    const color = count > 0 ? Color.s4eff28 : Color.sff2d2d;
    countTxt.richText = Language.getString("yunyou07", color, count, arenaTries().daily);
  }

  private updateRank(): void {
    const { firstHead, firstTxt, firstScoreTxt, own } = this.parts;
    const record = App.rank.getData(RankType.arena_week);
    // Both a ranking that hasn't arrived and an empty one leave no leader. The second argument of
    // placeTexts tells these two cases apart.
    const [first] = record?.list ?? [];
    // An empty object replaces a missing leader, so that the head of an earlier one doesn't stay.
    firstHead.player = first ?? {};
    firstTxt.text = placeTexts(first, record !== undefined).name;
    firstScoreTxt.text = first ? Language.getString("arena_points", first.score) : "";
    own.show(RankType.arena_week, record);
  }
}
