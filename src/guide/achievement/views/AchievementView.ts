/*
 * Shows the player's realm, the unfinished achievements and the featured reward pack, and sends
 * the requests to advance, claim or buy. Every refresh goes through updateView, which reads the
 * state afresh from App and leaves bigReward and canSubmit behind for the tap handlers. Advancing
 * takes two steps: the tap notes the present grade and sends the request, and a later grade event
 * plays the effect once the grade has really risen.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { ConfigConst } from "@/core/config/ConfigConst";
import type { GiftPackTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { VIEW_CLOSED } from "@/core/guide/GuideReport";
import { GuideView } from "@/core/guide/GuideView";
import { PlayerMsgProxy } from "@/core/player/PlayerMsgProxy";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TipsManager } from "@/widgets/items/TipsManager";
import { TaskType } from "../../task/protocol";
import { TaskMsgProxy } from "../../task/TaskMsgProxy";
import { isComplete, type TaskRecord } from "../../task/TaskRecord";
import { taskEntry } from "../../task/taskEntry";
import { ACHIEVEMENT_SWITCH, ADVANCE_ONE, REALM_PACKS_SWITCH } from "../protocol";
import { ACHIEVEMENT_EVENTS, isPackTaken } from "../redPoints";
import { featuredPack, realmProgress, realmRows } from "../rules";
import { achievementSkin } from "./AchievementView.skin";
import { AchieveRewardPop } from "./AchieveRewardPop";

const ADVANCED_EFFECT = 3;
const RIPPLES = 3;

/** The realm, the achievements whose cultivation raises it, and its rewards. */
export class AchievementView extends BaseUI<PartsOf<typeof achievementSkin>> {
  private bigReward: GiftPackTemp | undefined;
  /**
   * Set by __gradeBtnRP at each refresh; the one-key handler relies on it instead of looking at
   * the tasks again.
   */
  private canSubmit = false;
  /** The grade from which the player has asked to advance. */
  private advancingFrom: number | undefined;

  constructor() {
    super("AchievementView", achievementSkin);
  }

  private get grade(): number {
    return App.player.turnupInfo.grade;
  }

  protected override initView(): void {
    const { descLab, condLab } = this.parts;
    descLab.richText = Language.getString("td_4");
    // The hub has this tab from its first day, which may come before the achievements open.
    if (isopen(ACHIEVEMENT_SWITCH, false)) App.openfeatures.unveil(ACHIEVEMENT_SWITCH);
    else condLab.richText = PrivilegeHelp.getCondDescByType(ACHIEVEMENT_SWITCH);
    TweenPlugin.showLogoTweenWithDiffusion(this.parts.realmImg, 0, 0, RIPPLES);
  }

  protected override initEvent(): void {
    const { bigRewardItem, rewardsBtn, packsBtn, upgradeBtn, oneKeyBtn } = this.parts;
    this.onTap(bigRewardItem, this.__buyBtnHandler);
    this.onTap(rewardsBtn, () => App.ui.popup(null, AchieveRewardPop, null));
    this.onTap(packsBtn, () => SwitchHelps.openTurnupPackage());
    bindRedPoint(packsBtn, () => RedPointUtils.checkTurnPackRedPoint(), [GEvent.GOODPACKAGE_UPDATE]);
    this.onTap(upgradeBtn, this.__upgradeBtnHandler);
    this.onTap(oneKeyBtn, this.__oneKeyBtnHandler);
    this.addGevent(GEvent.TURNUP_GRADE_UPDATE, this.celebrateAdvance);
    this.refreshOn(ACHIEVEMENT_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    // Tasks with fin set are dropped. The sort works in place, but on the fresh array from filter,
    // so the task store keeps its order. __gradeBtnRP needs this sorted order.
    const tasks = Object.values(App.task.getTasksByType(TaskType.Achievement))
      .filter(({ fin }) => !fin)
      .sort(App.task.taskCompareFun2);
    this.parts.taskList.entries = tasks.map((task) => taskEntry(task));
    const isOpen = isopen(ACHIEVEMENT_SWITCH, false);
    // An empty list counts as all done only while the achievements are open; before that condLab
    // explains the condition, so the two never show together.
    this.parts.doneTip.visible = isOpen && tasks.length === 0;
    this.parts.condLab.visible = !isOpen;
    this.parts.packsBtn.visible = isopen(REALM_PACKS_SWITCH, false);
    this.updateGradeInfo();
    this.__updateDegree();
    this.__gradeBtnRP(tasks);
  }

  private updateGradeInfo(): void {
    const { gradeLab, bigRewardItem, rewardDot } = this.parts;
    // With packs for grades 2, 4 and 6 and the player at grade 3, this is pack 2 while it is
    // untaken, then pack 4.
    this.bigReward = featuredPack(this.grade, isPackTaken);
    const [goods] = previewGoods(this.bigReward?.preview);
    gradeLab.text = Language.getString("achievement_realm", this.grade, realmRows(this.grade).current?.name ?? "");
    bigRewardItem.data = goods && GoodsInfo.of(goods);
    // The dot is also state: __buyBtnHandler reads its visibility to choose between buying and
    // showing the item's tips.
    rewardDot.visible = RedPointUtils.checkTurnRewardRedPoint();
  }

  private __updateDegree(): void {
    const progress = realmProgress(this.grade, App.playerVo.fcul);
    // At the top grade there is no progress, and 1 of 1 fills the bar. Otherwise both numbers
    // count from the current grade's needgp: with 100 for this grade, 300 for the next and 150
    // points, the label reads 50/200. Surplus points are not capped, so 350 points give 250/200.
    const [gained, needed] = progress ?? [1, 1];
    this.parts.degreeLab.text = progress ? progress.join("/") : Language.getString("public014");
    this.parts.degreeBar.value = Math.floor(inPercent(gained, needed));
  }

  private __gradeBtnRP([first, second]: readonly TaskRecord[]): void {
    const { oneKeyBtn, upgradeBtn, actions } = this.parts;
    // Only the first two sorted tasks matter here. A heading task (st 1) that is still incomplete
    // is passed over for the second, so it does not block the claim. If it is the only task,
    // examined is undefined, which hides the button and clears canSubmit.
    const examined = first?.tem?.st === 1 && !isComplete(first) ? second : first;
    // Without a configured chapter the limit is 0, so the chapter does not hold the button back.
    const fromChapter = App.config.getDataByName(ConfigConst.TURNUP_ONEKEY_CHAPTER) ?? 0;
    this.canSubmit = examined !== undefined && isComplete(examined);
    oneKeyBtn.visible = examined !== undefined && App.playerVo.chapter >= fromChapter;
    showRedPoint(oneKeyBtn, this.canSubmit);
    upgradeBtn.visible = RedPointUtils.checkCanDuJie();
    actions.visible = oneKeyBtn.visible || upgradeBtn.visible;
  }

  private __upgradeBtnHandler(): void {
    // Checked again at the tap, since the button's visibility dates from the last refresh.
    if (!RedPointUtils.checkCanDuJie()) {
      showTip("challenge18");
      return;
    }
    // Noted before sending, so that celebrateAdvance has a grade to compare with when the update
    // arrives.
    this.advancingFrom = this.grade;
    PlayerMsgProxy.sendUpHandler(ADVANCE_ONE);
  }

  private celebrateAdvance(): void {
    // A grade event without a request from this view, or without a higher grade, plays nothing.
    // After a rise from 3 to 4 the mark is cleared, so further events at grade 4 do not repeat the
    // effect.
    if (this.advancingFrom === undefined || this.grade <= this.advancingFrom) return;
    this.advancingFrom = undefined;
    App.tool.playSuccessEff(ADVANCED_EFFECT);
  }

  private __oneKeyBtnHandler(): void {
    if (!this.canSubmit) {
      showTip("task27");
      return;
    }
    DispatcherManager.dispatch(GEvent.TASK_ONEKEY_SUBMIT);
    TaskMsgProxy.onekeySumit(TaskType.Achievement);
  }

  private __buyBtnHandler(): void {
    // Without a waiting reward the tap only shows the item's tips. With the dot on, featuredPack
    // has put a reached, untaken pack first, and that is the one bought.
    if (!this.bigReward || !this.parts.rewardDot.visible) {
      TipsManager.instance.show(this.parts.bigRewardItem.data);
      return;
    }
    App.directBuy.buy(this.bigReward.tid);
    App.guide.execute(GuideView.TurnupPackage, VIEW_CLOSED);
  }
}
