/*
 * Shows the bracket of the finals and the way into the player's own fight. New info runs
 * updateTabs, which goes on to updateSlots and then updateStatus; a change of tab enters at
 * updateSlots, and the heartbeat at updateStatus alone. The field group holds the chosen tab
 * between these calls.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { ToggleButtonGroup } from "@/engine";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { popInSides } from "@/widgets/effects/popInSides";
import { HelpType } from "@/widgets/tips/HelpType";
import { CrossArenaMsgProxy } from "../CrossArenaMsgProxy";
import { supportsNote } from "../finalsClock";
import { CrossOp, SeasonStatus } from "../protocol";
import { ALL_GROUPS, FINAL_STAGE, roundTime } from "../rules";
import { type CrossFinalsParts, crossFinalsSkin } from "./CrossArenaFinalsView.skin";

const LISTS = [RankType.cross_arena_final_rank, RankType.cross_arena_rank];

/** The bracket of the finals: a tab for each group, and then one for the winners of the groups. */
export class CrossArenaFinalsView extends BaseUI<CrossFinalsParts> {
  /**
   * Field values are set once super() has returned, when parts exists. initEvent uses this group,
   * so it must not run inside the base constructor.
   */
  private readonly tabGroup = new ToggleButtonGroup(this.parts.tabs);
  private group = 0;

  constructor() {
    super("CrossArenaFinalsView", crossFinalsSkin);
  }

  protected override initEvent(): void {
    const { rewardBtn, recordBtn, helpBtn, enterBtn } = this.parts;
    this.tabGroup.on("change", this.__tabHandler, this);
    this.own(() => this.tabGroup.dispose());
    this.onTap(rewardBtn, () => SwitchHelps.openWorldRank(LISTS));
    this.onTap(recordBtn, this.openRecords);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", HelpType.CROSSARENA_FINAL));
    this.onTap(enterBtn, this.enterFight);
    bindRanksDot(rewardBtn, ...LISTS);
    this.refreshOn([GEvent.CROSS_ARENA_INFO], this.updateTabs);
    this.refreshOn([GEvent.CROSS_ARENA_INFO], this.showResult);
    // The start of a round passes without new info, so the texts that depend on the time need the
    // heartbeat.
    this.addGevent(QVEvent.HEARTBEAT, this.updateStatus);
  }

  protected override initData(): void {
    const { helpBtn, rewardBtn, recordBtn } = this.parts;
    // Opening the page counts as having looked at the finals, which puts out that part of
    // checkCrossArenaFinRed.
    App.crossArena.finLoginRed = false;
    this.updateTabs();
    this.showResult();
    popInSides([helpBtn], [rewardBtn, recordBtn]);
  }

  /** Once: whoever closes the list comes back to this page. */
  private showResult(): void {
    const { crossArena } = App;
    if (crossArena.hasRank || crossArena.crossArenaVo.status !== SeasonStatus.Over) return;
    // Set before the list opens, so that info arriving meanwhile doesn't open it twice. The
    // manager keeps it, so it outlasts this view.
    crossArena.hasRank = true;
    SwitchHelps.openWorldRank(LISTS);
  }

  private get isFinalStage(): boolean {
    // Rounds count from 0: 0 and 1 are fought within the groups, and from 2 on the winners of the
    // groups meet.
    return App.crossArena.crossArenaVo.round >= FINAL_STAGE;
  }

  private updateTabs(): void {
    const { tabs } = this.parts;
    const { isFinalStage } = this;
    // Only the first tab stays visible in the final stage, so a choice of another one must not
    // survive.
    if (isFinalStage) this.group = 0;
    for (const [index, tab] of tabs.entries()) {
      tab.visible = index === 0 || !isFinalStage;
      // In the final stage the remaining tab takes the fifth label, otherwise the tabs have 1 to
      // 4.
      tab.label = Language.getString(`crossarena97_${isFinalStage ? ALL_GROUPS + 1 : index + 1}`);
    }
    // The slots are redrawn below in either case, so new info shows even if the tab stays the
    // same.
    if (this.tabGroup.selectedIndex !== this.group) this.tabGroup.selectedIndex = this.group;
    this.updateSlots();
  }

  private __tabHandler(): void {
    this.group = this.tabGroup.selectedIndex;
    this.updateSlots();
  }

  private updateSlots(): void {
    // Here group 0 gives way to ALL_GROUPS, so the picture's number runs from 1 to 4 for the
    // groups and is 5 for the final stage.
    const team = this.isFinalStage ? ALL_GROUPS : this.group;
    this.parts.appellImg.source = `cross_arena_json.cross_ap_${team + 1}_png`;
    for (const item of this.parts.slots) item.show(App.crossArena.getPlayerInfo(item.slot, team));
    this.updateStatus();
  }

  private updateStatus(): void {
    const { supportTxt, timeTxt, countTxt, enterBtn } = this.parts;
    const { crossArena } = App;
    const { status, round, toFight, time } = crossArena.crossArenaVo;
    const isOver = status === SeasonStatus.Over;
    // The same comparison as in supportObstacle, so the hint turns at the very second from which
    // supports are refused.
    const hasBegun = App.clock.serverSecond >= time;
    supportTxt.text = Language.getString(hasBegun ? "cross_support_late" : "cross_tap_support");
    supportTxt.visible = countTxt.visible = !isOver;
    enterBtn.visible = !isOver && toFight;
    timeTxt.text = isOver
      ? Language.getString("crossarena40")
      : Language.getString("crossarena18", roundTime(round) ?? "");
    countTxt.richText = supportsNote();
  }

  private openRecords(): void {
    // With no supports yet, a tip takes the place of an empty list.
    if (App.crossArena.crossArenaVo.supports.length === 0) showTip("crossarena76");
    else void App.ui.showPopup("CrossArenaRecordFrame");
  }

  private enterFight(): void {
    const { time } = App.crossArena.crossArenaVo;
    // Measured in server time: with 90 seconds to go the tap only shows the wait, and from 0 on it
    // asks to enter, provided that the scene may be left.
    const wait = time - App.clock.serverSecond;
    if (wait > 0) showTip("crossarena105", DateUtil.formatDateBySec5_3(wait));
    else if (App.scene.isCanSwitc()) CrossArenaMsgProxy.crossArenaRequest(CrossOp.EnterFinals);
  }
}
