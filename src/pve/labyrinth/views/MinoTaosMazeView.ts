/*
 * Presents the next labyrinth floor with its guard, rewards and entry cost, and handles challenge,
 * sweep, reset, pet and ranking. Progress is read afresh from App.godsplane.mazeInfo and the pet's
 * rate from App.directBuy.gle. Data events lead to updateView, which ends in updateSweep; pet and
 * bag events lead to updatePet, which calls updateView itself because the rate also changes the
 * rewards. The sole state kept between draws is the last step shown.
 */
import { getMinoTaozMazeIncome } from "@/advance/formulas/mazeIncome";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { auraEntry } from "@/cultivation/aura/auraEntry";
import type { PartsOf } from "@/engine";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { campPetLabel, hasWayToCampPet, openCampPet } from "@/pve/camps/openCampPet";
import { resourceCampSkin, showEntry, showNeed } from "@/pve/camps/views/ResourceCampView.skin";
import { enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { FloorRequest } from "@/pve/modes/floors/protocol";
import { guardNumber } from "@/pve/modes/floors/rules";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { glowBehind } from "@/widgets/effects/glowBehind";
import { LABYRINTH_PET } from "../protocol";
import { LABYRINTH_EVENTS, labyrinthChecks, labyrinthPetDot } from "../redPoints";
import { labyrinthBonus, labyrinthPower, labyrinthRewards, labyrinthSweep } from "../rules";

/**
 * The reward is in per mille: 500 gives 50 for the label, and without a bonus row it is 0.
 */
const bonusLabel = () => Language.getString("turnup080", Math.floor((labyrinthBonus()?.reward ?? 0) / 10));

/** The labyrinth: the floor that comes next, who guards it and what it gives. */
export class MinoTaosMazeView extends BaseUI<PartsOf<typeof resourceCampSkin>> {
  private readonly camp = App.campaign.getCampsByType(CampType.Maze)[0];
  private readonly rankEntry = this.addChild(new NewRankEnterView().set({ right: 14, top: 12 }));
  /**
   * Field initialisers run right after super(), so the base constructor must already have built
   * the parts, and initEvent, which uses rankEntry, has to run later than that.
   */
  private readonly auraEntry = this.parts.scene.addChild(
    auraEntry({ right: 12, bottom: 64 }, { direction: "up", label: bonusLabel }),
  );
  /** The floor at the last look. */
  private shownStep = -1;

  constructor() {
    super("MinoTaosMazeView", resourceCampSkin);
  }

  protected override initEvent(): void {
    const { cost, challengeBtn, sweepBtn, resetBtn, petBtn, growBtn } = this.parts;
    // Wrapped in an arrow function to keep this, which the handler needs for the camp.
    cost.bind(challengeBtn, () => this.__challengeHandler(), { redDot: labyrinthChecks.checkMinoTaosMazeChlgRp });
    bindRedPoint(sweepBtn, labyrinthChecks.checkMinoTaosMazeSweepRp, LABYRINTH_EVENTS);
    bindRedPoint(resetBtn, labyrinthChecks.checkMinoTaosMazeResetRp, LABYRINTH_EVENTS);
    this.onTap(sweepBtn, this.__sweepHandler);
    this.onTap(resetBtn, this.__resetHandler);
    this.onTap(growBtn, () => void App.ui.showPopup("UpCapPop"));
    glowBehind(petBtn);
    this.onTap(petBtn, () => openCampPet(LABYRINTH_PET));
    bindRedPoint(petBtn, labyrinthPetDot.check, labyrinthPetDot.events);
    this.rankEntry.rankFunc = () => SwitchHelps.openWorldRank([RankType.MAZE_RANK]);
    this.refreshOn([GEvent.RANK_UPDATE_DATA], this.updateRank);
    this.refreshOn(
      [GEvent.MINOTAOS_MAZE_UPDATE, GEvent.TOTAL_FIGHT_CHANGE, GEvent.ROLE_AURA, GEvent.VIP_INFO_UPDATE],
      this.updateView,
    );
    // These events can change the pet or its rate, so they take the longer path that also redraws
    // the button, the bonus text and the aura entry.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.CAMP_EXP_GOLD_ADD], this.updatePet);
  }

  protected override initData(): void {
    RankMsgProxy.getRankList(RankType.MAZE_RANK);
    // Draws what is already held; the list just requested shows when RANK_UPDATE_DATA arrives.
    this.updateRank();
    this.updatePet();
  }

  private updateView(): void {
    const { camp } = this;
    // The camp list may be empty, which leaves camp undefined; the floor details then stay as they
    // were.
    if (!camp) return;
    const { l_: floor, hl_: best, returns } = App.godsplane.mazeInfo;
    const { stepTxt, bestTxt, scene, goodsList } = this.parts;
    const top = App.campaign.getMinoTaosMazeMaxFloor();
    // The step is the floor to fight next, capped at the top: floor 12 gives 13, and floor 50 of
    // 50 stays at 50. A top of 0 means no cap.
    const step = top > 0 ? Math.min(floor + 1, top) : floor + 1;
    stepTxt.text = Language.getString("camp_floor", step);
    bestTxt.richText = Language.getString("camp_best", best);
    scene.show(guardNumber(camp, step));
    const { gle } = App.directBuy;
    // Without the pet the aura adds nothing, also where the pet is not for sale.
    goodsList.goods = labyrinthRewards(camp, step, gle, (income) => (gle > 0 ? getMinoTaozMazeIncome(income) : income));
    showEntry(this.parts, { ticket: camp.ticket, floor, top, returns });
    // A step lower than the last one shown means the climb began anew: from 40 back to 1 with a
    // best of 39 shows the tip. The initial -1 keeps the first draw silent, and the comparison
    // needs the old value, so shownStep is set afterwards.
    if (this.shownStep > step && step < best) showTip("southrelic42");
    this.shownStep = step;
    this.updateSweep(camp, step, top);
  }

  /** Whoever may sweep may also begin anew. */
  private updateSweep(camp: CampTemp, step: number, top: number): void {
    const { privilegeTxt, sweepBtn, resetBtn } = this.parts;
    const { l_: floor, hl_: best } = App.godsplane.mazeInfo;
    const row = labyrinthSweep();
    // Without a privilege row nobody may sweep: both buttons hide, and the privilege text is
    // visible but empty.
    const maySweep = row !== undefined && PrivilegeHelp.isReachByTemp(row);
    privilegeTxt.set({ visible: !maySweep, richText: row?.desc ?? "" });
    // At floor 0 there is no climb to give up, so the button stays hidden.
    resetBtn.visible = maySweep && floor > 0;
    sweepBtn.visible = maySweep && step <= best;
    const hasNext = top === 0 || best < top;
    // The power shown belongs to the floor after the best one, not to the current step: with a
    // best of 20 it is that of floor 21. Once the best reaches the top, undefined is passed
    // instead.
    showNeed(this.parts, best, hasNext ? labyrinthPower(camp, best + 1) : undefined);
  }

  /** Who has climbed highest. */
  private updateRank(): void {
    this.rankEntry.firstPlayerInfo = App.rank.getData(RankType.MAZE_RANK)?.list[0];
  }

  private updatePet(): void {
    const { gle } = App.directBuy;
    // Reads the same rate as the lines below, so rewards and bonus text agree; a rate of 300 per
    // mille appears as 30.
    this.updateView();
    this.parts.bonusTxt.richText = gle
      ? Language.getString("campaign10", Math.floor(gle / 10))
      : Language.getString("campaign12");
    // The aura helps whoever has the pet.
    this.auraEntry.visible = gle > 0;
    // Visibility and label are asked again at each update, as both may change once the pet is had.
    this.parts.petBtn.set({
      visible: hasWayToCampPet(LABYRINTH_PET),
      label: campPetLabel(LABYRINTH_PET),
    });
  }

  private __challengeHandler(): void {
    const { reached, canSwitch, bagRoom } = usualChecks;
    enterCamp(this.camp, { checks: [reached, canSwitch, bagRoom], back: [UIConst.MINOTAOS_MAZE] });
  }

  private __sweepHandler(): void {
    // Copied out at the tap, so the request carries the floor and best of that moment.
    const { l_, hl_ } = App.godsplane.mazeInfo;
    App.infCamp.reqInfCampSweep(this.camp, { l_, hl_ });
  }

  private __resetHandler(): void {
    const ticket = this.camp?.ticket ?? 0;
    // Without a ticket the player is shown OutputAlert for one, and the question is not asked.
    if (App.goods.getCountByTId(ticket) === 0) {
      OutputAlert.show(ticket, 1);
      return;
    }
    // Sent from the confirm callback, so closing the question any other way leaves the climb as it
    // is.
    const confirm = () => App.socket.sendArgs(FloorRequest.reset, CampType.Maze);
    Alert.show(Language.getString("labyrinth_reset_ask"), { confirm });
  }
}
