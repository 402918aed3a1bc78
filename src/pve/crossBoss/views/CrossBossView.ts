/*
 * Page of the boss hall for the cross-server boss. Showing it asks the server for the state, and
 * the panel, count and hour events redraw it from what is stored in App.campaign. initData() picks
 * the player's own boss and stores it there, where the list handler, the ranks and the rewards
 * look it up. Fighting and buying go through checks first.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { RankType } from "@/social/ranks/RankType";
import { tellSoldOut } from "@/widgets/buy/tellSoldOut";
import { BossTab } from "../../bossHall/protocol";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { type EntryCheck, enterCamp } from "../../modes/entry/enterCamp";
import { cooledDown, usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { CrossBossOp } from "../protocol";
import { CROSS_EVENTS, crossBossChecks, isCrossBossOut } from "../redPoints";
import { bandOf, crossLimits, holdsGrade, listedCamps, openHours, ownCamp } from "../rules";
import { CrossBossItem } from "./CrossBossItem";

/** The boss that the players of several servers fight together. */
export class CrossBossView extends BossPage {
  constructor() {
    super("CrossBossView", { bosses: CrossBossItem }, "CROSS_BOSS");
    const { rankBtn, awardBtn } = this.parts;
    rankBtn.visible = awardBtn.visible = true;
  }

  pageShown(): void {
    CampaignMsgProxy.reqCrossBossInfo(CrossBossOp.Info, App.player.revolveLifeInfo.grade);
  }

  protected override initEvent(): void {
    super.initEvent();
    const { rankBtn, awardBtn, addBtn, bossList } = this.parts;
    this.refreshOn([GEvent.CROSS_BOSS_PANEL, GEvent.CROSS_BOSS_COUNT, QVEvent.UPDATE_HOUR1], this.updateView);
    this.onTap(rankBtn, () =>
      SwitchHelps.openWorldRank([RankType.CROSS_BOSS_RANK_FAMILY, RankType.CROSS_BOSS_RANK_SELF], 2),
    );
    // The list shows other bands' bosses, but only the player's own can be selected. Cancelling
    // the change keeps the selection where it was.
    bossList.on("changing", (event) => {
      if (bossList.items[event.index] === App.campaign.curCrBossCamp) return;
      event.preventDefault();
      showTip("cross_boss_others");
    });
    this.onTap(awardBtn, () => void App.ui.showPopup("CrBossDamagePop"));
    this.onTap(addBtn, this.buyChallenge);
    bindRedPoint(awardBtn, crossBossChecks.checkCrossBossAward, CROSS_EVENTS);
  }

  protected override initData(): void {
    const { grade } = App.player.revolveLifeInfo;
    const camps = listedCamps(grade);
    const own = ownCamp(grade);
    // A boss that is merely the fallback, with no band for this grade, leaves the stored stage
    // untouched, so the rank rewards do not switch to a band that is not the player's.
    if (own && holdsGrade(own, grade)) App.campaign.crBossMinStep = bandOf(own)?.stages[0] ?? 1;
    // Stored before the bosses are listed, since the handler above compares each selection with
    // it.
    App.campaign.curCrBossCamp = own;
    this.listBosses(camps, own ? camps.indexOf(own) : 0);
  }

  protected override updateView(): void {
    const { panelInfo, countInfo } = App.campaign.crBossInfo;
    const { hp, mhp, time, name, score } = panelInfo;
    const isOut = isCrossBossOut();
    this.showLeader("cboss_3", name, score);
    this.showCount(Language.getString("cboss_5", countInfo.cbrc, crossLimits().challenges));
    // Outside the opening hours the life bar is drawn empty, whatever life the last panel info
    // holds.
    this.showLife(isOut ? hp : 0, mhp);
    this.showNote(isOut ? "" : Language.getString("cboss_6", ...openHours()));
    // Three cases: null outside the hours, undefined while the boss lives, and a countdown to its
    // revival while it is dead. The last argument tells whether a challenge is left.
    if (!isOut) this.showEntry(null);
    else this.showEntry(hp > 0 ? undefined : { key: "boss_revival_in", until: time }, countInfo.cbrc > 0);
  }

  protected override __challengeBtnHandler(): void {
    const { reached, canSwitch } = usualChecks;
    const { countInfo, panelInfo } = App.campaign.crBossInfo;
    // The conditions read the counts when they are run, and not when the list of checks is put
    // together.
    const hasChallenge: EntryCheck = { holds: () => countInfo.cbrc > 0, tip: () => ["boss4"] };
    const isAlive: EntryCheck = { holds: () => panelInfo.hp > 0, tip: () => ["214"] };
    enterCamp(this.currTemp, {
      checks: [hasChallenge, isAlive, canSwitch, reached, cooledDown],
      back: [UIConst.BOSS, BossTab.Cross],
    });
  }

  private buyChallenge(): void {
    const { purchases, price } = crossLimits();
    // With 3 purchases allowed, a player who has bought 3 gets the sold-out notice and no question
    // about the price. The challenges still left are passed on to it.
    if (App.campaign.crBossInfo.countInfo.cbb >= purchases) {
      tellSoldOut(App.campaign.crBossInfo.countInfo.cbrc);
      return;
    }
    Alert.show(Language.getString("boss_buy_challenge", price), {
      // The request goes out only once the player confirms. Buying has no step to name, so 0 is
      // sent in its place.
      confirm: () => CampaignMsgProxy.reqCrossBossInfo(CrossBossOp.Buy, 0),
    });
  }
}
