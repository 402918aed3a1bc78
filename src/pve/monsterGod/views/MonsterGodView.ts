/*
 * Shows the monster god's page with its leader, life, note and entry button, and sends the request
 * to fight. Opening the page asks the server for fresh info, and MONSTER_GOD_INFO then brings the
 * answer to the view. The boss on display must match the current round, so both that event and the
 * heartbeat compare roundCamp with currTemp.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { enterStatus } from "@/social/chat/campLinks";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { type CampTemp, CampType } from "../../campaign/camps";
import { MonsterGodState } from "../../campaign/protocol";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { GOD_RANKS, openGodRanks } from "../MonsterGodObiter";
import { MonsterGodOp } from "../protocol";

/** The boss that the guilds compete for, in two rounds a day. */
export class MonsterGodView extends BossPage {
  constructor() {
    super("MonsterGodView", undefined, "MONSTER_GOD");
    this.parts.rankBtn.visible = true;
    this.addSeal();
  }

  pageShown(): void {
    CampaignMsgProxy.sendMonsterGod(MonsterGodOp.Info);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.MONSTER_GOD_INFO, this.__monsterGodInfoHandler);
    // The news that a round is over comes in its last second.
    this.addGevent(QVEvent.HEARTBEAT, () => this.roundCamp !== this.currTemp && this.showBoss(this.roundCamp));
    this.onTap(this.parts.rankBtn, openGodRanks);
    bindRanksDot(this.parts.rankBtn, ...GOD_RANKS);
  }

  /**
   * Draws from the info already held, without waiting for the answer to pageShown's request.
   */
  protected override initData(): void {
    this.__monsterGodInfoHandler();
  }

  /**
   * Life counts as 0 unless the god is up, even if the last info still holds a figure. While it is
   * away the page shows the note and a countdown to time; while it is up both give way to the
   * entry.
   */
  protected override updateView(): void {
    const { state, time = 0, mhp, nhp = 0, nm, score } = App.campaign.monsterGodInfo;
    const isOut = state === MonsterGodState.Up;
    this.showLeader("monster_god_leader", nm, score);
    this.showLife(isOut ? nhp : 0, mhp);
    this.showNote(isOut ? "" : Language.getString("monster_god_comes"));
    this.showEntry(isOut ? undefined : { key: "palace_boss_opens", until: time }, isOut);
  }

  protected override __challengeBtnHandler(): void {
    enterCamp(this.currTemp, {
      checks: [usualChecks.canSwitch],
      // The camp type is noted before the request leaves, so it is already in place when an answer
      // comes.
      request: () => {
        enterStatus.add(CampType.MonsterGod);
        CampaignMsgProxy.sendMonsterGod(MonsterGodOp.Enter);
      },
    });
  }

  /** Each round has a boss of its own. */
  private get roundCamp(): CampTemp | undefined {
    // The round is an index into the camps of this type: round 1 picks the second one. With no
    // round known the first camp stands in, and with no camps the result is undefined.
    return App.campaign.getCampsByType(CampType.MonsterGod)[App.campaign.getMGodCurrRound() ?? 0];
  }

  /**
   * New info on the same boss needs a redraw, while a change of round needs the other boss shown.
   */
  private __monsterGodInfoHandler(): void {
    if (this.roundCamp === this.currTemp) this.updateView();
    else this.showBoss(this.roundCamp);
  }
}
