/*
 * Draws one row of the trial boss list and sends what the player decides on it. A row is in one of
 * three conditions: an invitation to wake a boss, a living boss that can be fought, or a killed
 * one that pays its share. dataChanged derives the condition from isFake and h and sets every part
 * that depends on it, since a row may be given another boss later. Price and colour are kept apart
 * in showCost, which also runs when the player's goods change.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { escapeMarkup, type PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, RED_DOT } from "@/widgets/theme";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { type TrialBoss, TrialOp } from "../protocol";
import { TRIAL_EVENTS, trialsChecks } from "../redPoints";
import { CLAIM_ALL, campOfKind, challengeCost, kindRow, shareOf, trialIcon } from "../trialBosses";
import { FamilyTrialAwakePop, FamilyTrialPreviewPop } from "./FamilyTrialAwakePop";
import { trialBossSkin } from "./FamilyTrialBossItem.skin";

const CALL_PAUSE_MS = 5000;

/**
 * A function and not a constant, so the privilege is tested anew for each label and each claim.
 */
const canClaimAll = () => PrivilegeHelp.isReachByMasTypeAndSonType(CLAIM_ALL.masterType, CLAIM_ALL.sonType);

/** A trial boss that stands or pays, or the invitation to wake one. */
export class FamilyTrialBossItem extends BaseItemRenderer<TrialBoss, PartsOf<typeof trialBossSkin>> {
  private readonly motion = new BaseListTween();
  private readonly guard = new TapGuard();

  constructor() {
    super(trialBossSkin);
  }

  protected override initEvent(): void {
    const { previewBtn, awakeBtn, challengeBtn, helpBtn, getBtn } = this.parts;
    // The kind is read at the tap and not when the handler is bound, so the preview fits the boss
    // that the row holds by then.
    this.onTap(previewBtn, () => App.ui.popup(null, FamilyTrialPreviewPop, null, this.data?.bt));
    this.onTap(awakeBtn, () => App.ui.popup(null, FamilyTrialAwakePop, null));
    this.onTap(challengeBtn, this.challenge);
    this.onTap(helpBtn, this.callForHelp);
    // The claim is handed to the leaving motion as its callback and keeps the boss that was
    // tapped.
    this.onDecision(getBtn, (boss) => this.motion.leaveTween(() => claim(boss)));
    bindRedPoint(awakeBtn, trialsChecks.checkFTrailAwakeRP, TRIAL_EVENTS);
    this.refreshOn([GEvent.GOODS_UPDATE], this.showCost);
  }

  protected override dataChanged(boss: TrialBoss): void {
    const { parts } = this;
    const { u, bt, h, t, isFake = false } = boss;
    const isOwn = u === App.playerVo.uid;
    const isKilled = !isFake && h <= 0;
    const isAlive = !isFake && h > 0;
    // Rounded down, so a boss with a sliver of life left can read 0% and still count as alive,
    // because isAlive goes by h itself.
    const percent = Math.floor(h / PER_MILLE_IN_PERCENT);
    parts.headImg.source = IconManager.getBossHeadIconById(campOfKind(bt)?.icon ?? 1);
    parts.qualityImg.source = trialIcon(bt);
    parts.ownMark.visible = isOwn && !isFake;
    this.currentState = isOwn && !isFake ? "own" : "";
    parts.nameTxt.richText = nameOf(boss, isOwn);
    parts.timeTxt.set({ visible: isAlive, endSecond: t });
    parts.noteTxt.set({ visible: !isAlive, richText: Language.getString(isFake ? "southrelic49" : "familyboss109") });
    parts.lifeGroup.visible = isAlive;
    parts.bar.value = percent;
    parts.hpTxt.text = `${percent}%`;
    parts.rewards.visible = isKilled;
    // Emptied for other bosses, so no goods of a former one linger in the strip.
    parts.rewards.goods = isKilled ? shareOf(bt, isOwn) : [];
    parts.awakeBtn.visible = isFake;
    parts.challengeGroup.visible = isAlive;
    parts.getBtn.set({ visible: isKilled, label: Language.getString(canClaimAll() ? "elim5" : "104"), icon: RED_DOT });
    this.showCost();
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }

  private get cost() {
    return this.data && challengeCost(kindRow(this.data.bt));
  }

  private showCost(): void {
    const { cost } = this;
    const { costIcon, costTxt } = this.parts;
    // A change of goods can arrive before the row has any data; there is no cost to show then.
    if (!cost) return;
    costIcon.goodsTid = cost.tid;
    costTxt.text = String(cost.count);
    costTxt.textColor = App.goods.getCountByTId(cost.tid) >= cost.count ? colors.gain : colors.warning;
  }

  /**
   * Goods are checked first, then the time, then the scene. The guard stands last behind the &&,
   * so a tap refused for another reason does not use it up.
   */
  private challenge(): void {
    const { data, cost } = this;
    if (!data || !cost) return;
    if (App.goods.getCountByTId(cost.tid) < cost.count) OutputAlert.show(cost.tid);
    else if (data.t < App.clock.serverSecond) dropExpired(data);
    else if (App.scene.isCanSwitc() && this.guard.accept()) {
      // Set before the request goes out, so the kind is already known when an answer comes.
      App.familyboss.curBossType = data.bt;
      FamilyBossMsgProxy.sendFamilyTrail(TrialOp.Challenge, null, null, data.onId);
    }
  }

  /** The guild's members are asked at most once in a while, whichever row the player taps. */
  private callForHelp(): void {
    const { familyboss } = App;
    // The time of the last call lives on App.familyboss, which all rows share. After a call at
    // 10000 a tap at 14999 is refused and one at 15000 goes through; refused taps do not prolong
    // the pause.
    if (GApp.timer - familyboss.invite_time < CALL_PAUSE_MS) {
      showTip("familyboss61");
      return;
    }
    familyboss.invite_time = GApp.timer;
    FamilyBossMsgProxy.sendFamilyTrail(TrialOp.Help);
    showTip("familyboss60");
  }
}

/**
 * With the privilege, one tap claims for every boss in the list whose h is used up, otherwise for
 * the tapped one alone.
 */
function claim({ onId }: TrialBoss): void {
  const killed = App.familyboss.trailBossList.filter(({ h }) => h <= 0).map((boss) => boss.onId);
  if (canClaimAll()) FamilyBossMsgProxy.sendFamilyTrail(TrialOp.ClaimAll, null, null, killed);
  else FamilyBossMsgProxy.sendFamilyTrail(TrialOp.Claim, null, null, onId);
}

function nameOf({ pn, isFake }: TrialBoss, isOwn: boolean): string {
  if (isFake) return Language.getString("southrelic69");
  // The name goes into rich text, so its markup characters are escaped and appear as typed.
  return Language.getString(isOwn ? "familyboss62" : "southrelic14", escapeMarkup(pn));
}

/** The boss has left, and the server's word has yet to come. */
function dropExpired({ onId }: TrialBoss): void {
  const { familyboss } = App;
  // The list is replaced before the event is dispatched, so listeners that read it find the boss
  // gone.
  familyboss.trailBossList = familyboss.trailBossList.filter((boss) => boss.onId !== onId);
  showTip("familyboss52");
  DispatcherManager.dispatch(GEvent.FAMILYTRAIL_BOSSLIST);
}
