/*
 * Runs the mine's main screen. Opening it sends the Open option and draws what App.mine already
 * holds; later events redraw the floors, the leader and the times. Floor changes from the list,
 * from a search or from another view meet in selectFloor(), which keeps list, map and fellows in
 * step. A fight goes from showBattle() through the clash to endBattle(), with App.mine.battling
 * shared with the map so that it does not reveal the result early.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { NextPopupAction } from "@/core/ui/actions/NextPopupAction";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { powerText } from "@/social/people/powerText";
import { showClash, showSpoils } from "../../shared/showClash";
import { MineMsgProxy } from "../MineMsgProxy";
import { MineRewardAction } from "../MineRewardAction";
import { MINE_VISITED, type MineBattleResult, type MineNode, MineOption } from "../protocol";
import { MINE_EVENTS, mineChecks } from "../redPoints";
import { askToEndRest } from "./askToEndRest";
import { MineItemPop } from "./MineItemPop";
import { type MineParts, mineSkin } from "./MineView.skin";

const SCROLL_DELAY_MS = 50;

/** The mine: its floors, the nodes of one of them, and who leads. */
export class MineView extends BaseUI<MineParts> {
  private nodePop: MineItemPop | undefined;

  constructor() {
    super("MineView", mineSkin);
  }

  protected override initEvent(): void {
    const { parts } = this;
    this.onTap(parts.rankBtn, () => void App.ui.open(UIConst.MINE_RANK));
    this.onTap(parts.shopBtn, () => SwitchHelps.openExchangeShop(ExchangeTab.Mine));
    this.onTap(parts.helpBtn, () => void App.ui.showPopup("HelpDescFrame", "MINE"));
    this.onTap(parts.quickBtn, () => askToEndRest("mine_end_rest"));
    this.onTap(parts.findBtn, () => MineMsgProxy.sendMineOption(MineOption.Search));
    this.onTap(parts.listBtn, () => void App.ui.showPopup("MineListPop"));
    this.onTap(parts.reportBtn, () => void App.ui.showPopup("MineReportPop"));
    this.onTap(parts.ownBtn, this.__myMineHandler);
    this.addEnginEvent(parts.floorList, "change", () => this.selectFloor(parts.floorList.selectedItem ?? 1));
    bindRedPoint(parts.rankBtn, mineChecks.checkMineRankAward, MINE_EVENTS);
    bindRedPoint(parts.ownBtn, mineChecks.checkMineBoxes, MINE_EVENTS);
    // When the rest runs out, the cooldown is read again, so the rest line can go without waiting
    // for a message.
    this.addEnginEvent(parts.restTxt, "complete", this.updateAllTime);
    // The same event also requests the list below, whose answer updates the fellows' line.
    this.refreshOn([GEvent.MINE_INFO_UPDATE, GEvent.MINE_BATTLE_OVER], this.updateView);
    // Whoever takes or leaves a node counts among the fellows, or no longer.
    this.addGevent(GEvent.MINE_INFO_UPDATE, () => MineMsgProxy.sendMineOption(MineOption.List));
    this.addGevent(GEvent.MINE_LIST_UPDATE, this.updateFellows);
    this.addGevent(GEvent.MINE_FIND_RESULT, (nid) => this.showNode(nid));
    this.addGevent(GEvent.MINE_SELECT_AREA, (floor) => this.selectFloor(floor));
    this.addGevent(GEvent.MINE_BATTLE_RESU, this.showBattle);
    // Queued as an action instead of opened here, so rewards take their turn among other queued
    // pop-ups.
    this.addGevent(GEvent.MINE_REWARD_INFO, () => App.aqueue.addAction(MineRewardAction));
  }

  protected override initData(): void {
    App.funny.setClickFlag(MINE_VISITED);
    MineMsgProxy.sendMineOption(MineOption.Open);
    // Draws from the data at hand; the update of the mine's info draws it again.
    this.updateView();
  }

  protected override removeEvent(): void {
    // Leaving in the middle of a fight must not leave its state behind in the shared App.mine.
    App.mine.resetBattle();
  }

  private updateView(): void {
    this.updateFloorList();
    this.updateMvpInfo();
    this.updateAllTime();
  }

  private updateFloorList(): void {
    const { floorList, mapView } = this.parts;
    const floors = Object.keys(App.mine.areaInfo)
      .map(Number)
      .sort((a, b) => a - b);
    // Read before the items are replaced. The selection is kept by position, and none (-1) becomes
    // 0, so floors 1, 2 and 3 open on floor 1.
    const selected = Math.max(0, floorList.selectedIndex);
    floorList.items = floors;
    // Before any area info has arrived there is nothing to select, and the map keeps its floor.
    if (floors.length === 0) return;
    floorList.selectedIndex = selected;
    mapView.updateFloor(floors[selected] ?? 1);
  }

  /** Who of the guild digs on the shown floor, and what that adds. */
  private updateFellows(): void {
    const { fellowsTxt, mapView } = this.parts;
    const entry = Object.values(App.mine.mineList).find(({ aid }) => aid === mapView.floor);
    // The line needs both an entry for this floor and a guild; without an entry the old text
    // stays, but hidden.
    fellowsTxt.visible = entry !== undefined && App.family.isJoin;
    if (!entry) return;
    // markup is in per mille; a missing one counts as 0, and fractions of a percent are dropped.
    const percent = Math.floor((entry.markup ?? 0) / PER_MILLE_IN_PERCENT);
    fellowsTxt.text = Language.getString("mine_fellows_here", entry.fnum ?? 0, percent);
  }

  private updateMvpInfo(): void {
    const { mvpHead, mvpNameTxt, mvpGuildTxt, mvpScoreTxt, mvpGroup, noMvpTxt } = this.parts;
    const mvp = App.mine.getMvpInfo();
    // A leader without a name counts as none: the hint then takes the place of the group.
    const hasMvp = Boolean(mvp?.name);
    mvpGroup.visible = hasMvp;
    noMvpTxt.visible = !hasMvp;
    mvpHead.player = mvp ?? {};
    if (!mvp) return;
    mvpNameTxt.text = mvp.name;
    mvpGuildTxt.text = Language.getString("chat60", mvp.familyn || Language.getString("public030"));
    mvpScoreTxt.text = `${Language.getString("mine52", mvp.score)}　${powerText(mvp.cap)}`;
  }

  private updateAllTime(): void {
    const { openTxt, rankTxt, restTxt, restGroup, workGroup, closedGroup, preView, findBtn, listBtn } = this.parts;
    const { open, time, rtime, rest } = App.mine.mineInfo;
    const isOpen = open === 1;
    openTxt.set({ endSecond: time, visible: isOpen });
    rankTxt.endSecond = rtime;
    restTxt.endSecond = rest;
    // Goes by the remaining cooldown and not by whether the mine is open.
    restGroup.visible = App.mine.coolDown > 0;
    workGroup.visible = findBtn.visible = listBtn.visible = isOpen;
    closedGroup.visible = !isOpen;
    // The preview has no listeners of its own and relies on this call.
    preView.updateView();
  }

  /** Answers whether there is such a floor. */
  private selectFloor(floor: number): boolean {
    const { floorList, mapView } = this.parts;
    const index = floorList.items.indexOf(floor);
    // An unknown floor changes nothing, and the false keeps showNode() from opening a pop-up for
    // it.
    if (index < 0) return false;
    floorList.selectedIndex = index;
    // The list is already right, and drawing or requesting the same floor again is spared.
    if (mapView.floor === floor) return true;
    // Has to come before updateFellows(), which looks up the floor that the map is showing.
    mapView.updateFloor(floor);
    this.updateFellows();
    MineMsgProxy.sendMineOption(MineOption.List);
    ClockManager.setTimeout(() => floorList.scrollToIndex(index), this, SCROLL_DELAY_MS);
    return true;
  }

  private showNode(nid: number | undefined): void {
    // A search without a result has no nid; it is looked up as 0 and ends in the tip if there is
    // no such node.
    const node = App.mine.getNodeInfoByNid(nid ?? 0);
    if (!node) showTip("mine32");
    else if (this.selectFloor(node.aid)) {
      node.pretime = GApp.timer;
      // What a second search has found takes the place of the first.
      this.nodePop?.dispose();
      this.nodePop = App.ui.popup(UIConst.MINE, MineItemPop, null, node);
    }
  }

  private __myMineHandler(): void {
    const { myMine } = App.mine;
    if (myMine) this.showNode(myMine.nid);
    else showTip("mine_none");
  }

  private showBattle(result: MineBattleResult): void {
    const { foe, won } = result;
    // Without a foe there is no clash to show, so the result is dealt with at once.
    if (!foe) {
      this.endBattle(result);
      return;
    }
    // Set before the clash starts: while it is true, the map ignores updates of the player's own
    // node.
    App.mine.battling = true;
    showClash(UIConst.MINE, foe, won, () => this.endBattle(result));
  }

  /** A lost fight ends once its pop-up is closed. */
  private endBattle({ nid, won, offered, item = {} }: MineBattleResult): void {
    // The clash may finish after the view has been closed; nothing more is shown then.
    if (this.disposed) return;
    // Returns without resetBattle(), so battling stays set while the pop-up of the lost fight is
    // up.
    if (!won) {
      void App.ui.showPopup("MineFailPop");
      return;
    }
    App.mine.resetBattle();
    showSpoils(item);
    const node: MineNode | undefined = App.mine.getNodeInfoByNid(nid);
    // Queued, so the choice comes up in its turn; it needs a node that is still known, as the
    // pop-up compares it with the present one.
    if (offered && node) App.aqueue.addAction(NextPopupAction, "MineSelectPop", node);
  }
}
