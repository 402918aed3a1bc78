/*
 * Draws one family's chapters as a list, with details of the chosen chapter: next floor, its
 * guard, rewards and power needed. Data comes in through refresh(), which rebuilds the chapters
 * from the family, and updateView() then draws the one selected. Both a change in the list and the
 * challenge events lead back to updateView(). Taps go out as a camp entry, a knock-out request, a
 * reward claim or a popup. Subclasses supply the warning threshold and say where the chosen index
 * is kept before a camp is entered.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { inPercent } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { ClaimState } from "@/widgets/kit/claimState";
import { BaseSweepView, SweepFoe } from "@/widgets/reward/BaseSweepView";
import { RED_DOT } from "@/widgets/theme";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { CampTab } from "../../camps/protocol";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { guardNumber, guardOf, templatePower } from "../../modes/floors/rules";
import { type Chapter, chaptersOf, hasMissedReward } from "../chapters";
import type { ChallengeFamily } from "../families";
import { ChallengeCampRequest } from "../protocol";
import { CHALLENGE_EVENTS, canKnockOutNext, canWipeFree, hasReward } from "../redPoints";
import { CampWipePop } from "./CampWipePop";
import { challengeCampSkin } from "./ChallengeCampView.skin";
import { ShigamiRewardPop } from "./ShigamiRewardPop";

/** Chapters of ten floors, each with a reward for the whole. What tells the families apart is in their descriptors. */
export abstract class ChallengeCampView extends BaseUI<PartsOf<typeof challengeCampSkin>> {
  /**
   * Must hold the same chapters in the same order as the list's items, since the selected index
   * looks up a chapter here. refresh() replaces both together.
   */
  private chapters: Chapter[] = [];

  constructor(
    id: string,
    protected readonly family: ChallengeFamily,
  ) {
    super(id, challengeCampSkin);
  }

  /** From this power on, a stronger floor is warned of. */
  protected abstract readonly warnsFrom: number;

  /** Hook: whether to lead a player on to more power, who needs it for the next floor or chapter. */
  protected canGrow({ isOpen, cleared, top }: Chapter): boolean {
    return isOpen && cleared < top;
  }

  /** Hook: leaves the chosen chapter to the map's controller. */
  protected abstract recordIndex(index: number): void;

  /**
   * Undefined while there are no chapters, so the handlers and updateView() return early on it.
   */
  protected get chapter(): Chapter | undefined {
    return this.chapters[this.selectedIndex];
  }

  /**
   * A list without a selection reports a negative index, which is read here as the first chapter.
   */
  protected get selectedIndex(): number {
    return Math.max(0, this.parts.chapterList.selectedIndex);
  }

  protected override initEvent(): void {
    const { chapterList, challengeBtn, wipeBtn, growBtn, rewardItem } = this.parts;
    chapterList.on("change", this.updateView, this);
    this.onTap(challengeBtn, this.__challengeHandler);
    this.onTap(rewardItem, this.__rewardHandler);
    this.onTap(growBtn, () => void App.ui.showPopup("UpCapPop"));
    this.onTap(wipeBtn, () => App.ui.popup(UIConst.CAMPAIGN, CampWipePop, null, this.family));
    this.refreshOn(CHALLENGE_EVENTS, this.refresh);
  }

  protected override initData(): void {
    this.refresh();
    const { chapterList } = this.parts;
    // The default can be found only after refresh() has filled the chapters. refresh() drew the
    // earlier selection, so updateView() runs again below for this one.
    chapterList.selectedIndex = this.defaultIndex();
    chapterList.scrollToIndex(chapterList.selectedIndex);
    this.updateView();
    TweenPlugin.showTopToBtmTween(this.parts.rewardGroup);
  }

  /** The first chapter with a reward to claim, or else the first that is not done. */
  protected defaultIndex(): number {
    // A waiting reward goes before progress: if the chapter at index 1 has a reward and the one at
    // index 2 is under way, 1 is chosen. When neither search finds anything both give -1, and the
    // result is 0.
    const waiting = this.chapters.findIndex(hasReward);
    const current = this.chapters.findIndex(({ isOpen, cleared, top }) => isOpen && cleared < top);
    return Math.max(0, waiting >= 0 ? waiting : current);
  }

  private refresh(): void {
    // Read before the list gets its new items and set again afterwards, so that an event from the
    // server does not move the player to another chapter.
    const { selectedIndex } = this;
    this.chapters = chaptersOf(this.family);
    this.parts.chapterList.items = this.chapters;
    this.parts.chapterList.selectedIndex = selectedIndex;
    this.updateView();
  }

  protected updateView(): void {
    const { chapter } = this;
    if (!chapter) return;
    const { cleared, top, isOpen } = chapter;
    const { floorTxt, stage, previewTxt, goodsList, capView, challengeBtn, doneImg, growBtn, wipeBtn } = this.parts;
    // With 3 of 10 floors cleared this is floor 4. With all 10 cleared it stays at 10, as there is
    // no floor 11 to show.
    const floor = Math.min(cleared + 1, top);
    const isDone = cleared >= top;
    floorTxt.text = Language.getString("godcamp14", floor, top);
    stage.show(guardNumber(chapter.camp, floor));
    const preview = isDone
      ? this.family.done(chapter.chapter)
      : { rewards: this.family.floorKey(chapter.chapter, floor), heading: "challenge55" };
    previewTxt.text = Language.getString(preview.heading);
    goodsList.goods = previewGoods(preview.rewards);
    capView.visible = challengeBtn.visible = isOpen && !isDone;
    doneImg.visible = isDone;
    capView.cap = this.neededPower(chapter);
    growBtn.visible = this.canGrow(chapter);
    // The same test decides in the challenge handler what a tap does, so label and dot must go on
    // using it to match the action.
    const canRoll = canKnockOutNext(chapter);
    challengeBtn.label = Language.getString(canRoll ? "campaign56" : "37");
    challengeBtn.icon = canRoll ? RED_DOT : undefined;
    wipeBtn.icon = canWipeFree(this.family) ? RED_DOT : undefined;
    this.showCondition(chapter);
    this.showReward(chapter);
  }

  /**
   * Power for the next floor, held at the top floor once the chapter is done. The display, the
   * entry warning and the knock-out popup share this figure.
   */
  protected neededPower({ camp, cleared, top }: Chapter): number {
    return templatePower(camp, Math.min(cleared + 1, top));
  }

  /** What opens a chapter that is still closed. */
  private showCondition({ camp, isOpen }: Chapter): void {
    const { openTxt } = this.parts;
    openTxt.visible = !isOpen;
    // A chapter with a power requirement shows the player's own power beside it, and power equal
    // to the requirement already gets the colour for enough. Without one, or with 0, the text
    // comes from the camp's general condition.
    if (camp.opencap) {
      const { totalCap } = App.player;
      const color = totalCap >= camp.opencap ? Color.s41ff28 : Color.sff2d2d;
      const needed = Language.getString("godcamp3", NumberUtil.toString(camp.opencap));
      openTxt.richText = `${needed}  ${Language.getString("godcamp4", color, NumberUtil.toString(totalCap))}`;
    } else {
      openTxt.richText = CondHelp.getCondText(camp.con, camp.conval);
    }
  }

  private showReward({ chapter, cleared, top, reward, isOpen, endSecond }: Chapter): void {
    const { rewardGroup, rewardItem, prizeItem, claimEff, progressBar, progressTxt, timeTxt } = this.parts;
    rewardGroup.visible = reward !== ClaimState.Claimed;
    rewardItem.state = reward;
    claimEff.key = reward === ClaimState.Claimable ? EffectData.ui_lingqutishi : undefined;
    prizeItem.data = previewGoods(this.family.chapterKey(chapter)).map(GoodsInfo.of)[0];
    progressBar.value = Math.floor(inPercent(cleared, top));
    progressTxt.text = Language.getString("public022", cleared, top);
    // The countdown shows only while the reward can still be earned: the chapter is open, has an
    // end, and its reward is not yet reached.
    timeTxt.visible = isOpen && endSecond !== undefined && reward === ClaimState.Unreached;
    timeTxt.endSecond = endSecond;
  }

  private readonly __challengeHandler = (): void => {
    const { chapter, family } = this;
    if (!chapter) return;
    const needed = this.neededPower(chapter);
    // A floor that can be knocked out is settled in a popup, without entering the camp, so none of
    // the entry checks below apply to it.
    if (canKnockOutNext(chapter)) {
      this.knockOut(chapter, needed);
      return;
    }
    // The strength check is given 0 for floors below warnsFrom, and the real figure from there on.
    // The index is handed to the subclass in prepare. The way back to this tab is left out only
    // when the family's kind is truthy and a guide is present.
    enterCamp(chapter.camp, {
      checks: [usualChecks.canSwitch, usualChecks.strong(() => (needed >= this.warnsFrom ? needed : 0), "godcamp16")],
      prepare: () => this.recordIndex(this.selectedIndex),
      back: family.kind && App.guide.hasGuide ? undefined : [UIConst.CAMPAIGN, CampTab.Challenge, family.kind],
    });
  };

  private knockOut({ camp, cleared }: Chapter, cap: number): void {
    const name = Language.getString("godcamp17", cleared + 1, camp.title ?? camp.name);
    // Head 1 stands in when the floor has no guard or the guard has no head.
    const foe = { type: SweepFoe.Monster, name, cap, head: guardOf(guardNumber(camp, cleared + 1))?.head ?? 1 };
    // Runs when the popup calls it, not when it opens. The request names the camp alone, without
    // the floor.
    const strike = () => App.socket.sendArgs(ChallengeCampRequest.knockOut, camp.mapid);
    App.ui.popup(UIConst.CAMPAIGN, BaseSweepView, null, foe, strike);
  }

  private __rewardHandler(): void {
    const { chapter } = this;
    if (!chapter) return;
    const { camp, cleared, top } = chapter;
    // A claimable reward is requested at once. Otherwise a popup shows the goods, with a line that
    // tells either the progress or that the reward was missed.
    if (hasReward(chapter)) {
      CampaignMsgProxy.getGodCampReward(camp.mapid);
      return;
    }
    const progress = hasMissedReward(chapter)
      ? Language.getString("challenge_reward_late")
      : Language.getString("godcamp13", camp.name, cleared, top);
    App.ui.popup(
      UIConst.CAMPAIGN,
      ShigamiRewardPop,
      null,
      previewGoods(this.family.chapterKey(chapter.chapter)),
      progress,
    );
  }
}
