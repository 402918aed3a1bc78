/*
 * Fills the ladder page from the shared arena state and runs the search for matches. Info events
 * redraw the page through updateView, which goes on to the rewards and the row of boxes. A search
 * begins in startMatch, called either by a tap or by the timer that startNext sets in automatic
 * mode. The flags isAuto, matching and hasRival live on App.crossArena rather than here, so a page
 * opened anew carries on with the mode that the last one left.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { inPercent } from "@/core/utils/shares";
import type { Cancel } from "@/engine";
import { TaskBar } from "@/guide/task/views/TaskBar";
import { currentStep } from "@/pve/modes/steps/damageSteps";
import { bindPackButton } from "@/role/suits/views/bindPackButton";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { BuyType } from "@/widgets/buy/buyTypes";
import { popInSides } from "@/widgets/effects/popInSides";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { RED_DOT } from "@/widgets/theme";
import { addTries } from "../../shared/addTries";
import { tryOffer } from "../../shared/tries";
import { CrossArenaMsgProxy } from "../CrossArenaMsgProxy";
import { crossArt } from "../crossArt";
import { CROSS_ARENA_TICKET, CROSS_TARGETS, CrossOp, SeasonStatus } from "../protocol";
import {
  matchTries,
  promotionKey,
  stageCoins,
  stageOf,
  stageScores,
  targetScore,
  winBoxKey,
  winCounts,
} from "../rules";
import { type CrossHomeParts, crossHomeSkin } from "./CrossArenaHomeView.skin";

/**
 * The pause in milliseconds before an automatic search, during which the player can still untick
 * the box.
 */
const NEXT_MATCH_MS = 3000;
const FULL = 100;

/** The ladder: the player's stage, what the next one gives, and the way to a match. */
export class CrossArenaHomeView extends BaseUI<CrossHomeParts> {
  /**
   * Cancels the automatic search that was last scheduled; undefined until one has been.
   */
  private nextMatch: Cancel | undefined;
  /** The box that the row was last turned to. */
  private goal: number | undefined;

  constructor() {
    super("CrossArenaHomeView", crossHomeSkin);
  }

  /** Answers whether a search has begun. */
  startMatch(): boolean {
    const { crossArena } = App;
    if (!App.scene.isCanSwitc()) return false;
    // A running search or a rival already found rules out a second request.
    if (crossArena.matching || crossArena.hasRival) {
      showTip("crossarena44");
      return false;
    }
    if (crossArena.crossArenaVo.count <= 0) {
      // Automatic mode ends with the last try, in the model and in the checkbox alike. Left on, it
      // would bring up the purchase again whenever startNext had run its timer.
      crossArena.isAuto = this.parts.autoCheckBox.selected = false;
      this.buyMatches();
      return false;
    }
    // Has to be set before the popup opens, because CrossArenaMatchFrame closes itself at once
    // when no search is running.
    crossArena.matching = true;
    TaskBar.instance.autoTaskState = false;
    CrossArenaMsgProxy.crossArenaRequest(CrossOp.Search);
    void App.ui.showPopup("CrossArenaMatchFrame");
    return true;
  }

  protected override initEvent(): void {
    const { descBtn, rankBtn, historyBtn, vsBtn, targetBtn, hideBtn, buyCountBtn, startBtn, autoCheckBox } = this.parts;
    this.onTap(descBtn, () => Alert.show(Language.getString("cross_help"), { buttons: Alert.YES }));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.cross_arena_rank]));
    this.onTap(vsBtn, () => SwitchHelps.openWorldRank([RankType.cross_arena_final_rank]));
    this.onTap(historyBtn, () => void App.ui.showPopup("CrossArenaHistoryFrame"));
    this.onTap(hideBtn, this.toggleGrandPrize);
    bindPackButton(targetBtn, CROSS_TARGETS);
    this.onTap(buyCountBtn, this.buyMatches);
    this.onTap(startBtn, this.startMatch);
    autoCheckBox.on("change", this.__autoHandler, this);
    bindRanksDot(rankBtn, RankType.cross_arena_rank);
    bindRanksDot(vsBtn, RankType.cross_arena_final_rank);
    this.refreshOn([GEvent.CROSS_ARENA_INFO], this.updateView);
    this.addGevent(GEvent.CROSS_ARENA_MATCHED, this.goOn);
    // Without this a pending timer would outlive the page and start a search from one that is
    // gone.
    this.own(() => this.nextMatch?.());
  }

  protected override initData(): void {
    const { descBtn, hideBtn, rankBtn, historyBtn, vsBtn, targetBtn, rewards, autoCheckBox } = this.parts;
    // The mode may have been on before this page was made, so the checkbox starts from the model
    // and not from its own default.
    autoCheckBox.selected = App.crossArena.isAuto;
    this.showGrandPrize();
    this.updateView();
    popInSides([descBtn, hideBtn], [rankBtn, historyBtn, vsBtn, targetBtn]);
    TweenPlugin.showRewardTween(rewards);
    this.startNext();
  }

  /** The best that the victories of a week can bring. */
  private showGrandPrize(): void {
    const { itemView, bigRewardTxt } = this.parts;
    // Takes the last entry as the greatest, so winCounts has to run upwards. An empty list falls
    // back to 0.
    const wins = winCounts().at(-1) ?? 0;
    itemView.data = GoodsInfo.listOf(App.fairyroad.prizeOf(winBoxKey(wins)))[0];
    bigRewardTxt.text = Language.getString("cross_grand_wins", wins);
  }

  private toggleGrandPrize(): void {
    const { bigRewardGroup } = this.parts;
    bigRewardGroup.visible = !bigRewardGroup.visible;
  }

  private updateView(): void {
    const { stageImg, stageTxt, scoreBar, buffLab, winTxt, countTxt, startBtn, matchGroup, closedTxt } = this.parts;
    const { status, cro1v1_score: score, count, victory } = App.crossArena.crossArenaVo;
    const stage = stageOf(score);
    // May be undefined, in which case the label reads MAX and the bar stands full. Otherwise the
    // bar gets the share in whole percent, held at 100 at most: a score of 300 with a target of
    // 400 gives 75.
    const target = targetScore(score);
    stageImg.source = crossArt.getCrossarenaStepIcon(stage);
    stageTxt.text = Language.getString(`cross_stage_${stage}`);
    scoreBar.set({
      labelFunction: () => Language.getString("soaring06", `${score}/${target ?? "MAX"}`),
      value: target ? Math.min(FULL, Math.floor(inPercent(score, target))) : FULL,
    });
    const coins = stageCoins(stage);
    // A stage without coins clears the line instead of announcing a bonus of 0.
    buffLab.text = coins > 0 ? Language.getString("cross_stage_buff", coins) : "";
    winTxt.text = String(victory);
    const color = count > 0 ? Color.s41ff28 : Color.D;
    countTxt.richText = Language.getString("campaign20", color, count, matchTries().daily);
    startBtn.icon = count > 0 ? RED_DOT : undefined;
    matchGroup.visible = status === SeasonStatus.Ladder;
    closedTxt.visible = status !== SeasonStatus.Ladder;
    this.updateRewards(stage);
  }

  /** What the next stage gives, or has given: whoever falls back is not paid for it again. */
  private updateRewards(stage: number): void {
    const { rewards, rewardGetImg, boxDataGroup } = this.parts;
    // Stops at the last index, so the highest stage still has rewards to show. With six scores,
    // stage 3 gives step 3, and stage 6 gives step 5.
    const step = Math.min(stage, stageScores().length - 1);
    rewards.goods = App.fairyroad.prizeOf(promotionKey(step));
    // Compares the best stage and not the present one: a player who reached 4 and fell back to 3
    // sees step 3 as claimed.
    rewards.claimed = rewardGetImg.visible = App.crossArena.crossArenaVo.bestStage > step;
    const targets = winCounts();
    // Each box also gets the target before its own, from which its progress counts, and the first
    // starts from 0. Targets 1, 3 and 5 give the spans 0 to 1, 1 to 3 and 3 to 5.
    boxDataGroup.items = targets.map((curTarget, index) => ({ lastTarget: targets[index - 1] ?? 0, curTarget }));
    // Comes after the items are set, so that the scrolling applies to the new row.
    this.showGoal(currentStep(App.crossArena.crossArenaVo.boxes, targets.length));
  }

  /** Turns the row to the box that comes next, but only when that is another, as the player may have scrolled on. */
  private showGoal(box: number): void {
    if (box === this.goal) return;
    this.goal = box;
    this.parts.boxDataGroup.scrollToIndex(box, "start");
  }

  private buyMatches(): void {
    const { crossArenaVo } = App.crossArena;
    // Tries are offered only below the daily number: with 10 a day, a count of 10 brings the tip
    // and 9 brings the offer.
    if (crossArenaVo.count >= matchTries().daily) {
      showTip("Position15");
      return;
    }
    const offer = tryOffer(crossArenaVo, matchTries());
    addTries({ offer, ticket: CROSS_ARENA_TICKET, question: "fairyroad78", type: BuyType.CrossArena });
  }

  /** A match that somebody has declined leaves the page open. */
  private goOn(): void {
    // Here the model leads and the checkbox follows; in __autoHandler it is the other way round.
    this.parts.autoCheckBox.selected = App.crossArena.isAuto;
    this.startNext();
  }

  private __autoHandler(): void {
    // Written first, because startNext reads the model: a tick then schedules a search, and
    // unticking cancels the one pending.
    App.crossArena.isAuto = this.parts.autoCheckBox.selected;
    this.startNext();
  }

  /** After a match the page opens anew, and with it the next search begins. A match that has been found comes first. */
  private startNext(): void {
    // Dropping the earlier timer first keeps at most one search pending, however often the page,
    // the checkbox and the matched event call this.
    this.nextMatch?.();
    this.nextMatch = undefined;
    if (!App.crossArena.isAuto || App.crossArena.crossArenaVo.status !== SeasonStatus.Ladder) return;
    const start = () => {
      // The state is read again when the timer fires, since in the meantime the player may have
      // unticked the box or started a search by hand. Without this check startMatch would answer a
      // running search with a tip nobody asked for.
      const { isAuto, matching, hasRival } = App.crossArena;
      if (isAuto && !matching && !hasRival) this.startMatch();
    };
    this.nextMatch = ClockManager.setTimeout(start, this, NEXT_MATCH_MS);
  }
}
