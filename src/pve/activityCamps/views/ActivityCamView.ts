/*
 * Shows a chapter's next camp and takes the player into it, by fight or by sweep. Info, step,
 * currSelected, temp and cap are getters that build on one another and read App.campaign anew, so
 * updateView needs only to run again after a story event. Info is undefined until the chapter has
 * begun, and the step counts the camps cleared, which together decide between the condition, the
 * entry button and the done mark.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { inPercent } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import { CampReward } from "@/pve/campaign/protocol";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { claimStateOf } from "@/widgets/kit/claimState";
import { BaseSweepView, SweepFoe } from "@/widgets/reward/BaseSweepView";
import { RED_DOT } from "@/widgets/theme";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import type { CampTemp } from "../../campaign/camps";
import { ensureBagRoom } from "../../campaign/InfCampManager";
import { ShigamiRewardPop } from "../../challenges/views/ShigamiRewardPop";
import { type EntryCheck, enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { guardNumber, guardOf } from "../../modes/floors/rules";
import { ActivityCampRequest, chapterKey } from "../protocol";
import { STORY_EVENTS, storyChecks, timeLeft } from "../stories";
import { activityCamSkin } from "./ActivityCamView.skin";

/** A chapter's next camp, and how much time is left for the chapter. */
export class ActivityCamView extends BaseUI<PartsOf<typeof activityCamSkin>> {
  /**
   * Read once in the constructor; only the progress is looked up again.
   */
  private readonly camArr: readonly CampTemp[];

  constructor(private readonly _chapter: number) {
    super("ActivityCamView", activityCamSkin);
    this.camArr = App.campaign.getCamTempByChapter(_chapter);
  }

  private get info() {
    return App.campaign.plotCamInfo[this._chapter];
  }

  private get step(): number {
    return this.info?.c ?? 0;
  }

  /** The last camp stays. */
  private get currSelected(): number {
    // Of 10 camps, a step of 3 gives index 3, shown as camp 4. A step of 10 would run past the end
    // and is held at index 9. Without camps the result is -1, which makes temp undefined.
    return Math.min(this.step, this.camArr.length - 1);
  }

  private get temp(): CampTemp | undefined {
    return this.camArr[this.currSelected];
  }

  private get cap(): number {
    return Number(this.temp?.npcp3 ?? 0);
  }

  protected override initEvent(): void {
    const { goBtn, capBtn, vipBtn, itemView, timeTxt } = this.parts;
    this.onTap(goBtn, this.__goBtnHandler);
    this.onTap(capBtn, () => void App.ui.showPopup("UpCapPop"));
    this.onTap(vipBtn, () => SwitchHelps.openVip());
    this.onTap(itemView, this.__itemHandler);
    // When the countdown ends, showTime runs again, so that the text changes colour without
    // waiting for an event.
    timeTxt.on("complete", this.showTime, this);
    this.refreshOn(STORY_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { temp } = this;
    // A chapter without camps leaves the page untouched.
    if (!temp) return;
    const { nameTxt, stepTxt, stage, goodsList, capView, capGroup, capBtn, vipTxt, vipGroup, goBtn, doneImg } =
      this.parts;
    const count = this.camArr.length;
    // Taken from the step and not from currSelected, which never reaches the count.
    const isDone = this.step >= count;
    const hasBegun = this.info !== undefined;
    nameTxt.text = temp.name;
    stepTxt.text = Language.getString("campaign23_1", this.currSelected + 1, count);
    stage.show(guardNumber(temp, this.currSelected + 1));
    goodsList.goods = previewGoods(temp.pre);
    capView.cap = this.cap;
    capGroup.visible = hasBegun && !isDone;
    capBtn.visible = isChargingOpen();
    const canSweep = storyChecks.checkActivityWipeByTemp(temp);
    // The note invites to a VIP level that would allow sweeping, so it goes once the player can
    // sweep, and also where charging is closed.
    vipGroup.visible = hasBegun && !isDone && !canSweep && isChargingOpen();
    vipTxt.text = Language.getString("campaign21", `VIP${temp.npcp2}`);
    doneImg.visible = isDone;
    goBtn.visible = hasBegun && !isDone;
    // Assigning undefined takes the dot away again once the camp is out of reach or the time is
    // up.
    goBtn.icon = storyChecks.checkActivityFight(this._chapter) ? RED_DOT : undefined;
    this.showCondition(temp, hasBegun);
    this.showReward(count);
    this.showTime();
  }

  private showCondition({ conval = 0 }: CampTemp, hasBegun: boolean): void {
    const own = Language.getString("campaign61", App.playerVo.chapter);
    // The condition stands in for the entry button, which updateView shows only after the chapter
    // has begun.
    this.parts.conditionTxt.visible = !hasBegun;
    this.parts.conditionTxt.richText = `${Language.getString("campaign60", conval)}　${own}`;
  }

  private showReward(count: number): void {
    const { itemView, proBar, proLab } = this.parts;
    // Before the chapter begins, lxs is undefined and both comparisons are false, so the reward is
    // neither reached nor claimed.
    itemView.state = claimStateOf(this.info?.lxs === CampReward.Claimable, this.info?.lxs === CampReward.Claimed);
    // Rounded down, so that the bar doesn't run ahead of the progress: 2 of 3 camps gives 66, not
    // 67.
    proBar.value = Math.floor(inPercent(this.step, count));
    proLab.text = Language.getString("public022", this.step, count);
  }

  private showTime(): void {
    const { timeTxt } = this.parts;
    // Hidden before the chapter begins and after its last camp, when the time no longer matters.
    timeTxt.visible = this.info !== undefined && this.step < this.camArr.length;
    timeTxt.textColor = timeLeft(this._chapter) > 0 ? Color.C : Color.D;
    timeTxt.endSecond = this.info?.xs;
  }

  private __goBtnHandler(): void {
    const { temp } = this;
    if (!temp || !ensureBagRoom()) return;
    // The time is asked for when the check runs, not when the page was drawn, since a chapter can
    // close while its page is open.
    const isRunning: EntryCheck = { holds: () => timeLeft(this._chapter) > 0, tip: () => ["task18"] };
    // Fails on purpose for a player who may sweep: otherwise then opens the sweep in place of the
    // fight.
    const mustFight: EntryCheck = {
      holds: () => !storyChecks.checkActivityWipeByTemp(temp),
      otherwise: () => this.sweep(temp),
    };
    // A camp before the last passes the frame and this chapter as the way back, so the player can
    // go on with the next one. The last has none to go on to.
    const isLast = this.currSelected === this.camArr.length - 1;
    enterCamp(temp, {
      checks: [isRunning, mustFight, usualChecks.strong(() => this.cap), usualChecks.canSwitch, usualChecks.reached],
      back: isLast ? undefined : [UIConst.ACTIVITY_CAM, this._chapter],
    });
  }

  /**
   * Nothing is sent yet: the request goes out from the callback given to the sweep view. The tid
   * is taken beforehand, so it stays that of the camp shown.
   */
  private sweep(camp: CampTemp): void {
    const { tid, name } = camp;
    // A guard that isn't found, or has no head, falls back to head 1.
    const head = guardOf(guardNumber(camp, this.currSelected + 1))?.head ?? 1;
    const foe = { type: SweepFoe.Monster, name, cap: this.cap, head };
    App.ui.popup(UIConst.ACTIVITY_CAM, BaseSweepView, null, foe, () =>
      App.socket.sendArgs(ActivityCampRequest.sweep, tid),
    );
  }

  /**
   * A tap claims the reward when it is ready, and otherwise shows what the whole chapter earns
   * along with the progress so far.
   */
  private __itemHandler(): void {
    if (this.info?.lxs === CampReward.Claimable && this.temp) {
      // The request names the camp shown. With every camp cleared that is the last one, because
      // currSelected stops there.
      CampaignMsgProxy.getActivityCamReward(this.temp.tid);
      return;
    }
    const name = Language.getString(`challenge33_${this._chapter}`);
    const progress = Language.getString("challenge32", name, this.step, this.camArr.length);
    App.ui.popup(UIConst.ACTIVITY_CAM, ShigamiRewardPop, null, previewGoods(chapterKey(this._chapter)), progress);
  }
}
