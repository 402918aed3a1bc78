/*
 * Runs the camp's main page: `updateView` turns the activity into floors for the list, and
 * `showFloor` puts the selected one on the stage and sets the buttons for it. The first item of
 * the list is the floor to fight now, and `current` and `greatFloor` read it from there, so the
 * items must be set before either is used. Sweeps and challenges both pass `canFight` before
 * anything is sent or entered.
 */
import { BaseSweepGodForceView } from "@/advance/shared/views/popups/BaseSweepGodForceView";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { StringUtil } from "@/core/utils/StringUtil";
import { Ease, type PartsOf, Tween } from "@/engine";
import { enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { SweepFoe } from "@/widgets/reward/BaseSweepView";
import { activityRedPoint } from "../../frame/activityRedPoint";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { type ChaosFloor, chaosFloors, FloorState, hasTicket } from "../chaosFloors";
import { CHAOS_GROUP, ChaosOp, campOfFloor, chaosCamps, chaosGuard, nextGreatFloor } from "../rules";
import { sendChaos } from "../sendChaos";
import { FunnyChaosBoxPop } from "./FunnyChaosBoxPop";
import { ROW_HEIGHT } from "./FunnyChaosMainItem";
import { chaosMainSkin } from "./FunnyChaosMainView.skin";

const ADVANCE_MS = 800;

const jumpTo = (type: number) => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, type);
/**
 * A function and not a constant, so that the player's force is read anew at each comparison.
 */
const ownGodForce = () => App.player.playerAttrsInfo.god_force;

/** The chaos camp: the floor to fight now, and those after it. */
export class FunnyChaosMainView extends ActivityView<PartsOf<typeof chaosMainSkin>> {
  /**
   * 0 means that no floor has been shown yet, which keeps `advance` from sliding the list when the
   * page first opens.
   */
  private shownFloor = 0;

  constructor() {
    super("FunnyChaosMainView", chaosMainSkin);
  }

  protected override initEvent(): void {
    const { helpBtn, rankEnter, boxBtn, huntBtn, getBtn, itemGroup, sweepBtn, challengeBtn } = this.parts;
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "CHAOS_CAMP"));
    this.onTap(boxBtn, this.showGreatFloor);
    this.onTap(huntBtn, () => jumpTo(ActivityType.ChaosHunt));
    this.onTap(getBtn, () => jumpTo(ActivityType.ChaosTasks));
    this.onTap(sweepBtn, this.__sweepHandler);
    this.onTap(challengeBtn, this.__challengeHandler);
    rankEnter.rankFunc = () => SwitchHelps.openWorldRank([RankType.CHAOS_CAMP_RANK]);
    itemGroup.on("change", this.showFloor, this);
    this.refreshOn([GEvent.RANK_UPDATE_DATA], this.updateRank);
    // The red points depend on `hasTicket`, so a change in held goods has to draw the page again.
    this.refreshOn(HELD_COUNT_EVENTS, this.redraw);
  }

  protected override initData(): void {
    // Asks for fresh ranks; meanwhile `updateRank` shows what `App.rank` already holds, and runs
    // again on `RANK_UPDATE_DATA`.
    RankMsgProxy.getRankList(RankType.CHAOS_CAMP_RANK);
    this.updateRank();
  }

  protected updateView(activity: FunnyVo): void {
    const { timeLab, boxBtn, huntBtn, getBtn, itemGroup, damageGroup, damageTxt } = this.parts;
    const floors = chaosFloors(activity);
    const { best = 0 } = activity.actData.p5.boss ?? {};
    const hunt = App.funny.getExistFunnyVoByType(ActivityType.ChaosHunt);
    const tasks = App.funny.getExistFunnyVoByType(ActivityType.ChaosTasks);
    showTimeLeft(timeLab, activity);
    huntBtn.visible = hunt !== undefined;
    getBtn.visible = tasks !== undefined;
    showRedPoint(huntBtn, hunt !== undefined && activityRedPoint(hunt));
    showRedPoint(getBtn, tasks !== undefined && activityRedPoint(tasks));
    damageGroup.visible = best > 0;
    damageTxt.text = StringUtil.formatNumber(best);
    // Must come before the box button is set, because `greatFloor` reads the first item of this
    // list.
    itemGroup.items = floors;
    // The floors without a row of their own are like the last, and so have no chests.
    boxBtn.set({
      label: Language.getString("chaos_box", this.greatFloor),
      visible: this.greatFloor <= chaosCamps().length,
    });
    this.advance(floors[0]?.floor ?? 1);
    // Called directly because the floor's health or state may have changed while the selection
    // stayed the same.
    this.showFloor();
  }

  /** The list rises by one row when a floor is behind the player. */
  private advance(floor: number): void {
    const { itemGroup } = this.parts;
    // Going from floor 4 to 5 slides the list; the first showing and a repeated update of the same
    // floor do not.
    if (this.shownFloor && floor > this.shownFloor) {
      itemGroup.selectedIndex = 0;
      // A slide still under way is dropped first, or two tweens would pull at `scrollV` together.
      Tween.removeTweens(itemGroup);
      // At a scroll of -112 the rows lie one row too low; easing to 0 makes them rise into place.
      Tween.get(itemGroup.set({ scrollV: -ROW_HEIGHT })).to({ scrollV: 0 }, ADVANCE_MS, Ease.quadOut);
    }
    this.shownFloor = floor;
  }

  private get current(): ChaosFloor | undefined {
    // The floor to fight, whichever row the player has selected.
    return this.parts.itemGroup.items[0];
  }

  private get greatFloor(): number {
    return nextGreatFloor(this.current?.floor ?? 1);
  }

  private showGreatFloor(): void {
    App.ui.popup(null, FunnyChaosBoxPop, null, previewGoods(campOfFloor(this.greatFloor)?.pre));
  }

  private showFloor(): void {
    const { itemGroup, stage, forceTxt, forcePill, sweepBtn, challengeBtn } = this.parts;
    // Without a selection the index is -1, which becomes 0 and so picks the first floor. With an
    // empty list nothing is found and the stage is left as it was.
    const selected = itemGroup.items[Math.max(0, itemGroup.selectedIndex)];
    if (!selected) return;
    const { floor, state, curHp, maxHp, godForce } = selected;
    const isWounded = state === FloorState.Current && curHp < maxHp;
    const isReady = this.funnyData?.isProcessing === true && hasTicket() && state === FloorState.Current;
    stage.show(chaosGuard(floor));
    const isOverwhelming = ownGodForce() >= godForce;
    forceTxt.text = Language.getString("chaos_force", godForce);
    // Shown as a warning while the player is too weak: 500 against 800 shows it, 800 against 800
    // does not, as equal force is enough.
    forcePill.visible = !isOverwhelming;
    // A sweep needs a current boss that has lost health and a best damage above 0.
    sweepBtn.visible = isWounded && (this.funnyData?.actData.p5.boss?.best ?? 0) > 0;
    challengeBtn.label = Language.getString(isOverwhelming ? "campaign56" : "213");
    // The buttons stay enabled without a ticket or on a later floor, so that a tap reaches
    // `canFight`, which gives the reason.
    sweepBtn.enabled = challengeBtn.enabled = this.funnyData?.isProcessing === true;
    showRedPoint(sweepBtn, isReady);
    showRedPoint(challengeBtn, isReady);
  }

  private updateRank(): void {
    const { rankEnter } = this.parts;
    rankEnter.visible = App.funny.getExistFunnyVoByType(ActivityType.ChaosCampRank) !== undefined;
    rankEnter.firstPlayerInfo = App.rank.getData(RankType.CHAOS_CAMP_RANK)?.list?.[0];
  }

  /** Whether the floor's boss can be taken on; the player learns why not. */
  private canFight(): boolean {
    // The first check that fails decides what the player sees. A missing ticket comes last and
    // opens the tasks page instead of showing a tip.
    if (!this.funnyData?.isProcessing) showTip("public035");
    else if (this.parts.itemGroup.selectedIndex > 0) showTip("chaos_first");
    else if (this.current?.state === FloorState.Beaten) showTip("campaign138");
    else if (!hasTicket()) jumpTo(ActivityType.ChaosTasks);
    else return true;
    return false;
  }

  private __sweepHandler(): void {
    if (this.canFight()) sendChaos(ChaosOp.Sweep);
  }

  private __challengeHandler(): void {
    const { current } = this;
    // `canFight` is asked last because it may show a tip or change the page, which should not
    // happen if the tap is dropped for another reason.
    if (!current || !App.scene.isCanSwitc() || !this.canFight()) return;
    const { floor, godForce, name, head } = current;
    // With enough force the floor is settled in a popup, without `enterCamp`. The op is sent from
    // the popup's callback, so opening it sends nothing.
    if (ownGodForce() >= godForce) {
      const foe = { type: SweepFoe.Monster, name, head, cap: 0, god_force: godForce };
      App.ui.popup(null, BaseSweepGodForceView, null, foe, () => sendChaos(ChaosOp.Overpower));
      return;
    }
    enterCamp(campOfFloor(floor), {
      checks: [usualChecks.bagRoom],
      back: [UIConst.FUNNY, CHAOS_GROUP, ActivityType.ChaosCamp],
    });
  }
}
