/*
 * Adds a speaking guard and guide steps to the shared chapter view, for the companion camps. Each
 * updateView() first lets the base class draw the chapter, then settles the guard's bubble and
 * runs the guide. The bubble depends on the words for the chapter and on who spoke last, so both
 * are remembered between updates.
 */
import { App } from "@/core/App";
import { GuideId } from "@/core/guide/GuideId";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { TipsShowView2 } from "@/widgets/tips/TipsShowView";
import { WARNS_FROM } from "../../modes/entry/warnOfPower";
import type { Chapter } from "../chapters";
import { COMPANION_CAMPS } from "../families";
import { hasReward } from "../redPoints";
import { ChallengeCampView } from "./ChallengeCampView";

const FLOORS_TO_CHEER = 2;

/** The companion camps. */
export class ChallengeShikigamiView extends ChallengeCampView {
  protected override readonly warnsFrom = WARNS_FROM;
  private tips: TipsShowView2 | undefined;
  /** The chapter whose guard has spoken. */
  private speaker = 0;
  /**
   * Keeps the guide to the reward from starting again on later updates of the same view.
   */
  private isGuided = false;

  constructor() {
    super("ChallengeShikigamiView", COMPANION_CAMPS);
    this.parts.stage.addSeal();
    reportClosing(this, GuideView.ShikigamiTrial);
    reportClosing(this, GuideView.ShikigamiChallenge);
  }

  protected override recordIndex(index: number): void {
    App.campaign.godCampIndex = index;
  }

  /** The next chapter, which is still closed, opens by power alone. */
  protected override canGrow(chapter: Chapter): boolean {
    // If getGodCampChapter() gives 2, chapter 3 is the next one and may show the button though it
    // is closed. Either way charging has to be open.
    const isNext = chapter.chapter === App.campaign.getGodCampChapter() + 1;
    return isChargingOpen() && (isNext || super.canGrow(chapter));
  }

  protected override updateView(): void {
    super.updateView();
    const { chapter } = this;
    if (!chapter) return;
    this.showTips(chapter);
    App.guide.execute(GuideView.ShikigamiTrial, 1, this.parts.challengeBtn);
    // The reward guide runs for the first chapter in the list alone, and only while its reward can
    // be claimed.
    if (this.isGuided || this.selectedIndex > 0 || !hasReward(chapter)) return;
    this.isGuided = true;
    App.guide.do({ gid: GuideId.CampReward });
    App.guide.execute(GuideView.ShikigamiChallenge, 1, this.parts.rewardItem);
  }

  /**
   * The camp's guard speaks up at the beginning, near the end, and when there is something to fetch. His words stay while
   * the player is too weak for the next floor.
   */
  private showTips(chapter: Chapter): void {
    const words = this.wordsFor(chapter);
    // Compares with the previous speaker, so it has to be worked out before the next line
    // overwrites him.
    const goesOn = this.speaker === chapter.chapter && this.neededPower(chapter) > App.player.totalCap;
    this.speaker = chapter.chapter;
    // Unchanged words leave the bubble as it is, which also covers no words and no bubble. Without
    // new words the old bubble stays only for the same chapter and a player below the needed
    // power.
    if (words === this.tips?.word || (!words && goesOn)) return;
    this.tips?.dispose();
    this.tips = undefined;
    if (!words) return;
    this.tips = this.parts.bubbleGroup.addChild(new TipsShowView2().set({ x: 40 }));
    this.tips.show(words);
  }

  private wordsFor(chapter: Chapter): string | undefined {
    const { cleared, top } = chapter;
    if (!chapter.isOpen) return undefined;
    if (cleared === 0) return Language.getString("godcamp19", chapter.camp.name, 1);
    if (cleared >= top) return hasReward(chapter) ? Language.getString("godcamp21") : undefined;
    // With 10 floors, 8 cleared leaves 2 and brings the words, while 7 cleared leaves 3 and brings
    // none.
    return top - cleared <= FLOORS_TO_CHEER ? Language.getString("godcamp20", top - cleared) : undefined;
  }
}
