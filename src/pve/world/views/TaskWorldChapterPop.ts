/*
 * Shows one world chapter and leads from there to the road or to a repeated boss fight. Everything
 * but the travellers is filled in at once from the chapter's data. The travellers are asked for
 * last and arrive through an event, which may also carry an answer for another chapter. Tapping
 * the main button closes the pop and opens the road page, provided the player has come far enough.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { mainBossId } from "@/guide/task/rules";
import { allPreviews } from "@/mainui/preview/previews";
import type { RankEntry } from "@/social/ranks/protocol";
import { enterMap } from "../../modes/entry/enterCamp";
import { WorldPage } from "../protocol";
import { buildingPicture } from "../roadLayout";
import { boxPreviewKey, type WorldChapter, worldChapterOf } from "../rules";
import { WorldMsgProxy } from "../WorldMsgProxy";
import { COMPARED_OUTPUT, outputCell } from "./outputCell";
import { taskWorldChapterPopSkin } from "./TaskWorldChapterPop.skin";

/** One world chapter: its range and output, the functions that open in it, and the foremost players who are there. */
export class TaskWorldChapterPop extends BasePopFrame<PartsOf<typeof taskWorldChapterPopSkin>> {
  /**
   * Starts as the player's own world chapter, which stays in place if preData isn't called.
   */
  private chapterData = worldChapterOf(App.playerVo.chapter);

  constructor() {
    super("TaskWorldChapterPop", taskWorldChapterPopSkin);
  }

  /**
   * Has to run before initData, which reads the chapter for its texts, its output and its request.
   */
  override preData(chapterData: WorldChapter): void {
    this.chapterData = chapterData;
  }

  protected override initData(): void {
    this.onTap(this.parts.joinBtn, this.join);
    // The replay needs isCanSwitc() to agree first. The boss is the one of the last road chapter
    // in the range.
    this.onTap(this.parts.replayBtn, () => App.scene.isCanSwitc() && enterMap(mainBossId(this.chapterData.max)));
    // The listener is in place before the request at the end, so that even an immediate answer
    // finds it.
    this.addGevent(GEvent.WORLD_TRAVELLERS, this.updateRoles);
    this.updateBaseInfo();
    this.offerReplay();
    this.updateOutput();
    WorldMsgProxy.askForTravellers(this.chapterData.chapter);
  }

  private updateBaseInfo(): void {
    const { frameGroup, buildImg, nameTxt, rangeTxt, descTxt, rewardList, funList, funGroup } = this.parts;
    const { chapter, name, min, max, desc } = this.chapterData;
    // Both ends count: in a range from 11 to 20, functions of chapters 11 and 20 are listed, and
    // one of 21 is not.
    const functions = allPreviews().filter((preview) => preview.chapter >= min && preview.chapter <= max);
    frameGroup.title = Language.getString("taskworld1", chapter);
    buildImg.source = buildingPicture(chapter);
    nameTxt.text = name;
    rangeTxt.text = Language.getString("taskworld3", min, max);
    descTxt.text = desc;
    rewardList.goods = App.goods.getGoodsListByPreId(boxPreviewKey(max));
    funList.items = functions;
    funGroup.visible = functions.length > 0;
  }

  /** Whoever has left the land behind may fight its ruler once more. */
  private offerReplay(): void {
    const { max } = this.chapterData;
    const ruler = TemplateManager.getRow("bosstemp", mainBossId(max));
    // Having reached the last chapter isn't enough. With a range up to 20 the button stays hidden
    // at chapter 20 and appears at 21. It also stays hidden when the boss has no row.
    if (!ruler || App.playerVo.chapter <= max) return;
    this.parts.replayBtn.set({ visible: true, label: Language.getString("replay_boss", ruler.name) });
  }

  private updateOutput(): void {
    const output = App.world.outputOf(this.chapterData.chapter);
    for (const { kind, tid } of COMPARED_OUTPUT) {
      this.parts.outputGroup.addChild(outputCell(tid, StringUtil.formatNumber_2(output[kind])));
    }
  }

  private updateRoles(worldChapter: number, people: readonly RankEntry[]): void {
    // Drops an answer that belongs to another world chapter, such as one asked for by a pop opened
    // earlier.
    if (worldChapter !== this.chapterData.chapter) return;
    // The loop runs over the places and not the people: a place without a person gets undefined
    // and hides, and surplus people are ignored.
    for (const [index, role] of this.parts.roleItems.entries()) role.rankVo = people[index];
  }

  private join(): void {
    const { min } = this.chapterData;
    // Just the lower end is checked, so a player who is already past this world chapter is let
    // through to the road as well.
    if (App.playerVo.chapter < min) {
      showTip("public044", min);
      return;
    }
    this.dispose();
    SwitchHelps.openTaskFrame(WorldPage.Road);
  }
}
