/*
 * Shows the harmony boss on the shared boss page and lets the player fight it, buy challenges and
 * open its rankings and awards. Showing the page asks the server for the boss's state, and the two
 * harmony events then bring updateView. What is shown rests on the boss's life and on whether its
 * hour is running. Entering and buying check the counts again when tapped.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { tellSoldOut } from "@/widgets/buy/tellSoldOut";
import { type EntryCheck, enterCamp } from "../../modes/entry/enterCamp";
import { cooledDown, usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { DarkShadowMsgProxy } from "../DarkShadowMsgProxy";
import { HarmonyOp } from "../protocol";
import { HARMONY_EVENTS, HARMONY_RANKS, harmonyChecks, isHarmonyOut } from "../redPoints";
import { harmonyLimits } from "../rules";

/** An ancient boss that comes for one hour a day. */
export class HarmonyBossView extends BossPage {
  constructor() {
    super("HarmonyBossView", undefined, "HARMONY_BOSS");
    const { rankBtn, awardBtn } = this.parts;
    // The shared page's ranking and award buttons are switched on here, and initEvent gives them
    // their taps and red dots.
    rankBtn.visible = awardBtn.visible = true;
    this.addSeal();
  }

  pageShown(): void {
    DarkShadowMsgProxy.sendHmBossPanel(HarmonyOp.Info);
  }

  protected override initEvent(): void {
    super.initEvent();
    const { rankBtn, awardBtn, addBtn } = this.parts;
    this.refreshOn([GEvent.HARMONY_BOSS_INFO, GEvent.HARMONY_BOSS_COUNT], this.updateView);
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank(HARMONY_RANKS, 2));
    bindRanksDot(rankBtn, ...HARMONY_RANKS);
    this.onTap(awardBtn, () => void App.ui.showPopup("HmBossDamagePop"));
    this.onTap(addBtn, this.buyChallenge);
    // Bound to the award check alone, so this button stays dark when it is a possible fight that
    // lights the tab.
    bindRedPoint(awardBtn, harmonyChecks.checkHarmonyAward, HARMONY_EVENTS);
  }

  protected override initData(): void {
    this.showBoss(App.dsa.curHmBossCamp);
  }

  protected override updateView(): void {
    const { panelInfo, countInfo } = App.dsa.hmBossInfo;
    const { hp, time = 0, name, score } = panelInfo;
    this.showLeader("cboss_3", name, score);
    this.showCount(Language.getString("cboss_5", countInfo.hmbrc, harmonyLimits().challenges));
    const isOut = isHarmonyOut();
    this.showNote(isOut ? "" : Language.getString("harmony_boss_waits"));
    // The same time field serves two ends: for a living boss it is when it leaves, otherwise when
    // it comes, which showEntry gets below.
    this.showLeaving(hp > 0 ? time : undefined);
    // A living boss needs no countdown. With hp at 0 the text depends on the hour: during it the
    // boss was killed and its revival is awaited, outside it the next opening is.
    this.showEntry(
      hp > 0 ? undefined : { key: isOut ? "boss_revival_in" : "palace_boss_opens", until: time },
      countInfo.hmbrc > 0,
    );
  }

  protected override __challengeBtnHandler(): void {
    const { panelInfo, countInfo } = App.dsa.hmBossInfo;
    const hasChallenge: EntryCheck = { holds: () => countInfo.hmbrc > 0, tip: () => ["boss4"] };
    const isAlive: EntryCheck = { holds: () => panelInfo.hp > 0, tip: () => ["214"] };
    const { canSwitch, reached } = usualChecks;
    // The list holds the conditions for entering, each with its own tip, so a tap with no
    // challenges left is answered by boss4 and one on a dead boss by 214.
    enterCamp(this.currTemp, {
      checks: [canSwitch, hasChallenge, isAlive, reached, cooledDown],
      back: [UIConst.HARMONYBOSS],
    });
  }

  private buyChallenge(): void {
    const { purchases, price } = harmonyLimits();
    // Compares what has been bought with what may be bought: with 3 purchases allowed, a count of
    // 2 still leads to the question and 3 to the sold-out message.
    if (App.dsa.hmBossInfo.countInfo.hmbb >= purchases) {
      tellSoldOut(App.dsa.hmBossInfo.countInfo.hmbrc);
      return;
    }
    // The request is sent on confirmation only. The count shown changes with the next
    // HARMONY_BOSS_COUNT and not here.
    Alert.show(Language.getString("boss_buy_challenge", price), { confirm: DarkShadowMsgProxy.sendFmBossBuyCount });
  }
}
