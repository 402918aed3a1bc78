/*
 * Draws the world page from the player, the road and the main task, and turns taps into a boss
 * challenge or a popup. Drawing is split into three methods that do not depend on each other: the
 * player's head and name, the road, and the challenge panel. initData runs each of them once, and
 * initEvent ties each to the events that change what it reads. No state is kept here between
 * draws; every method asks App afresh.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { mainBossId } from "@/guide/task/rules";
import { challengeBoss, unclaimedTask, waitingBoss } from "../bossChallenge";
import { MARKER_PLACES, roadBackground } from "../roadLayout";
import { challengeProgress, worldChapterOf } from "../rules";
import { WorldEffect } from "../worldEffects";
import { TaskWorldChapterPop } from "./TaskWorldChapterPop";
import { worldViewSkin } from "./WorldView.skin";

const SPOILS_SHOWN = 4;
/**
 * Kept out of the button's layout, so the effect does not push the label aside.
 */
const SWORDS_PLACE = { x: 6, y: 2, includeInLayout: false };

/**
 * Finds the chapter's main boss and parses the reward in its row. A boss without a row passes
 * undefined on to the parser.
 */
function spoilsOf(chapter: number): GoodsInfo[] {
  const reward = TemplateManager.getRow("bosstemp", mainBossId(chapter))?.reward;
  return GoodsInfo.listOf(parseGoodsList(reward));
}

/** The stretch of road that the player is on, the way to its next boss, and what waits by the wayside. */
export class WorldView extends BaseUI<PartsOf<typeof worldViewSkin>> {
  constructor() {
    super("WorldView", worldViewSkin);
  }

  pageShown(): void {
    App.guide.execute(GuideView.Offline, 1, this.parts.entries.parts.offlineBtn);
  }

  protected override initView(): void {
    const swords = App.uiEffFactory.getUIEffect(WorldEffect.TIAOZHAN_MC);
    this.parts.challengeBtn.addChild(swords.set(SWORDS_PLACE));
  }

  protected override initEvent(): void {
    const { nodes, smallNode, challengeBtn, playerHead } = this.parts;
    // The closure holds only the index. openNode looks up the chapter at the moment of the tap, so
    // the handlers stay right when the road moves on.
    for (const [index, node] of nodes.entries()) this.onTap(node, () => this.openNode(index));
    this.onTap(smallNode, challengeBoss);
    this.onTap(challengeBtn, challengeBoss);
    this.onTap(playerHead, () => App.ui.open(UIConst.GAMESET));
    this.refreshOn([GEvent.VIP_INFO_UPDATE], this.showPlayer);
    this.refreshOn([GEvent.CHAPTER_CHANGE], this.updateRoad);
    // A chapter change redraws the panel as well as the road, since both are drawn from the
    // current chapter; a task update touches the panel alone.
    this.refreshOn([GEvent.TASK_MAIN_UPDATE, GEvent.CHAPTER_CHANGE], this.showChallengeInfo);
  }

  protected override initData(): void {
    this.showPlayer();
    this.updateRoad();
    this.showChallengeInfo();
  }

  private showPlayer(): void {
    const { sex, currentFrame, currentHead, vip, svip, name } = App.playerVo;
    this.parts.playerHead.setData(sex, currentFrame, currentHead, vip, svip);
    this.parts.nameTxt.text = name;
  }

  private updateRoad(): void {
    const { bgImg, nodes, smallNode, worldTxt, bossReward } = this.parts;
    const { world } = App;
    const chapter = world.getCurChapter();
    bgImg.source = roadBackground(world.getCurBigChapterIndex());
    worldTxt.text = worldChapterOf(chapter).name;
    for (const [index, node] of nodes.entries())
      node.update(world.getChapterByIndex(index), index === nodes.length - 1);

    // The chapter of the last node on this stretch is the one whose boss reward is advertised.
    const last = world.getChapterByIndex(nodes.length - 1).chapter;
    bossReward.title = Language.getString("world_boss_reward", last);
    // With 10 as the last chapter, a player at 10 still sees its spoils, while one at 11 has
    // passed it and the list is emptied.
    bossReward.setGoodsInfo(chapter <= last ? spoilsOf(last) : []);

    const [position, isSmall] = world.getCurBigAndSmallChapter();
    // A position without an entry leaves the marker where it stands.
    const [x, y] = MARKER_PLACES[position] ?? [smallNode.x, smallNode.y];
    smallNode.set({ x, y, visible: isSmall, chapterStr: Language.getString("task53", chapter) });
  }

  private showChallengeInfo(): void {
    const { chapterTxt, descTxt, goodsList, taskProgress, challengeBtn, finishedImg } = this.parts;
    const chapter = App.world.getCurChapter();
    // The maximum itself still counts as unfinished: with a maximum of 50, chapter 50 is open and
    // 51 is finished. Dropping the task row then hides both the button and the progress bar,
    // leaving the stamp.
    const isFinished = chapter > worldChapterOf(chapter).max;
    const tem = isFinished ? undefined : App.task.taskVo?.tem;
    const { done, goal, rest } = challengeProgress(tem ?? {});
    // The title stops at the highest chapter, even when the player's chapter number runs past it.
    chapterTxt.text = Language.getString("39", Math.min(chapter, StaticData.MAX_CHAPTER));
    goodsList.goods = spoilsOf(chapter).slice(0, SPOILS_SHOWN);
    finishedImg.visible = isFinished;
    challengeBtn.visible = tem !== undefined && rest === 0;
    challengeBtn.label = Language.getString(unclaimedTask() ? "104" : "37");
    taskProgress.set({ visible: tem !== undefined && rest > 0, maximum: goal, value: done });
    // Reads the visibility set just above, so it has to come after it. While something remains the
    // text tells how much; otherwise it is the task's own description, or blank without a task.
    descTxt.richText = taskProgress.visible ? Language.getString("task6", rest) : (tem?.de ?? "");
  }

  /**
   * Tapping the node of the current chapter while its boss waits starts the fight. Any other tap
   * opens the popup for the world chapter to which the node's chapter belongs.
   */
  private openNode(index: number): void {
    const { chapter } = App.world.getChapterByIndex(index);
    if (chapter === App.world.getCurChapter() && waitingBoss()) challengeBoss();
    else App.ui.popup("WorldFrame", TaskWorldChapterPop, null, worldChapterOf(chapter));
  }
}
