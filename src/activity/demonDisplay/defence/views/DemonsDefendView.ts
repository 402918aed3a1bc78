/*
 * Adds a track of nodes, a chapter title and a button for tasks to the shared view of an edition's
 * camp. The base view gets the defence as its event, while the track reads chapter and round from
 * App.dd. A display event redraws the title and the nodes together, so both speak of the same
 * chapter.
 */
import { EditionCampView } from "@/activity/editions/views/EditionCampView";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { column } from "@/engine";
import { colors, ONE_LINE, outlinedText, roundButton, spacing } from "@/widgets/theme";
import { DemonDisplayMsgProxy } from "../../DemonDisplayMsgProxy";
import { defencePicture } from "../../demonArt";
import { hasDefenceTask } from "../../redPoints";
import { CHAPTER_NODES, DEFENCE_REWARDS } from "../rules";
import { DemonsDCNodeItem } from "./DemonsDCNodeItem";
import { DemonsDCTaskPop } from "./DemonsDCTaskPop";

/** The track of the chapter's nodes, and the fight for the next. */
export class DemonsDefendView extends EditionCampView {
  /**
   * One item for each place in a chapter, numbered from 1 to 6. The same items serve all chapters,
   * and showNodes gives them their new look.
   */
  private readonly nodes = sequence(CHAPTER_NODES, 1).map((number) => ({ number, item: new DemonsDCNodeItem() }));
  /** The nodes are counted anew in each chapter, so this tells which one it is. */
  private readonly chapterTxt = outlinedText({ ...ONE_LINE, size: 17, textColor: colors.textGold });

  constructor() {
    super("DemonsDefendView", {
      ...DEFENCE_REWARDS,
      event: App.dd.defence,
      changed: GEvent.DEMON_DISPLAY,
      back: ["DemonsDefendFrame"],
      // The sweep request names the map of the floor and goes out through the proxy of the
      // display.
      sweep: ({ mapid }) => DemonDisplayMsgProxy.sweepFloor(mapid),
    });
  }

  protected override initView(): void {
    const tasksBtn = roundButton(defencePicture("tasks"), "flg_93", { name: "tasksBtn", right: 46, top: 210 });
    const track = this.nodes.map(({ item }) => item);
    this.addChild(column({ left: 20, top: 12, gap: spacing.sm, align: "center" }, this.chapterTxt, ...track));
    this.addChild(tasksBtn);
    this.onTap(tasksBtn, () => App.ui.popup("DemonsDefendFrame", DemonsDCTaskPop));
    // The dot listens to the task event, as the popup does, while the track below follows the
    // display event.
    bindRedPoint(tasksBtn, hasDefenceTask, [GEvent.DEMONS_DEFEND_TASK]);
    this.refreshOn([GEvent.DEMON_DISPLAY], this.showNodes);
    this.showNodes();
  }

  /**
   * The items get their place within the chapter, not a running count; they add the chapter
   * themselves. When the chapter goes from 1 to 2, the item with number 1 moves from position 1001
   * to 2001.
   */
  private showNodes(): void {
    this.chapterTxt.text = Language.getString("dd_defence_chapter", App.dd.curDefendChapter);
    for (const { number, item } of this.nodes) item.setData(number);
  }
}
