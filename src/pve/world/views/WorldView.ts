import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { checkByName } from "@/core/redpoint/RedPointUtils";
import { openByName, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PartsOf } from "@/engine";
import { mainBossId } from "@/guide/task/rules";
import { claimStateOf } from "@/widgets/kit/claimState";
import { RED_DOT } from "@/widgets/theme";
import { challengeBoss, waitingBoss } from "../bossChallenge";
import { CHAPTER_BOX } from "../protocol";
import { roadDot } from "../redPoints";
import { MARKER_PLACES, roadBackground } from "../roadLayout";
import { worldChapterOf } from "../rules";
import { BoxRewardPop } from "./BoxRewardPop";
import { TaskWorldChapterPop } from "./TaskWorldChapterPop";
import { WorldRankPopUI } from "./WorldRankPopUI";
import { worldViewSkin } from "./WorldView.skin";

/** The stretch of road that the player is on, the way to its next boss, and what waits by the wayside. */
export class WorldView extends BaseUI<PartsOf<typeof worldViewSkin>> {
  constructor() {
    super("WorldView", worldViewSkin);
  }

  pageShown(): void {
    App.guide.execute(GuideView.Offline, 1, this.parts.offlineBtn);
  }

  protected override initEvent(): void {
    const { nodes, smallNode, challengeBtn, offlineBtn, eventBtn, rankBtn, boxBtn } = this.parts;
    for (const [index, node] of nodes.entries()) this.onTap(node, () => this.openNode(index));
    this.onTap(smallNode, challengeBoss);
    this.onTap(challengeBtn, challengeBoss);
    this.onTap(offlineBtn, () => SwitchHelps.openOfflineRewardPop());
    this.onTap(eventBtn, () => openByName("openRoadEvent"));
    this.onTap(rankBtn, () => App.ui.popup("WorldFrame", WorldRankPopUI, null));
    this.onTap(boxBtn, this.openBox);
    this.refreshOn([GEvent.CHAPTER_CHANGE], this.updateRoad);
    this.refreshOn([GEvent.TASK_MAIN_UPDATE, GEvent.CHAPTER_CHANGE], this.showChallengeInfo);
    this.refreshOn(roadDot.events, this.updateEntries);
  }

  protected override initData(): void {
    this.updateRoad();
    this.showChallengeInfo();
    this.updateEntries();
  }

  private updateRoad(): void {
    const { bgImg, nodes, smallNode, worldTxt } = this.parts;
    const { world } = App;
    const chapter = world.getCurChapter();
    bgImg.source = roadBackground(world.getCurBigChapterIndex());
    worldTxt.text = worldChapterOf(chapter).name;
    for (const [index, node] of nodes.entries())
      node.update(world.getChapterByIndex(index), index === nodes.length - 1);

    const [position, isSmall] = world.getCurBigAndSmallChapter();
    const [x, y] = MARKER_PLACES[position] ?? [smallNode.x, smallNode.y];
    smallNode.set({ x, y, visible: isSmall, chapterStr: Language.getString("task53", chapter) });
  }

  private showChallengeInfo(): void {
    const { chapterTxt, descTxt, goodsList, taskProgress, challengeBtn, finishedImg } = this.parts;
    const chapter = App.world.getCurChapter();
    const task = App.task.taskVo;
    const isFinished = chapter > worldChapterOf(chapter).max;
    const tem = isFinished ? undefined : task?.tem;
    chapterTxt.text = Language.getString("39", Math.min(chapter, StaticData.MAX_CHAPTER));
    descTxt.richText = tem?.de ?? "";
    goodsList.goods = TemplateManager.getRow("bosstemp", mainBossId(chapter))?.reward;
    finishedImg.visible = isFinished;
    challengeBtn.visible = tem !== undefined && waitingBoss() !== undefined;
    taskProgress.visible = tem !== undefined && !challengeBtn.visible;
    if (task && tem) taskProgress.set({ maximum: tem.mv, value: Math.min(task.pro, tem.mv) });
  }

  private updateEntries(): void {
    const { offlineBtn, eventBtn, boxBtn } = this.parts;
    const { nextBox, canClaimBox } = App.world;
    offlineBtn.label = Language.getString("task63", DateUtil.formatDateBySec5_6(App.raid.elapsed));
    offlineBtn.icon = checkByName("checkOfflineRedPoint") ? RED_DOT : null;
    eventBtn.icon = checkByName("checkRoadEventRedPoint") ? RED_DOT : null;
    boxBtn.visible = nextBox !== undefined;
    boxBtn.set({ label: Language.getString("39", nextBox ?? 0), state: claimStateOf(canClaimBox, false) });
  }

  private openNode(index: number): void {
    const { chapter } = App.world.getChapterByIndex(index);
    if (chapter === App.world.getCurChapter() && waitingBoss()) challengeBoss();
    else App.ui.popup("WorldFrame", TaskWorldChapterPop, null, worldChapterOf(chapter));
  }

  private openBox(): void {
    const { nextBox } = App.world;
    if (nextBox) App.ui.popup("WorldFrame", BoxRewardPop, null, CHAPTER_BOX, nextBox, App.world.getCurChapter());
  }
}
