/*
 * Shows one tower's next floor and lets the player fight it, knock it out or sweep the tower. On
 * opening, initData asks for the boss info and the standings and draws once from what is known;
 * after that the tower events redraw the page and the rank event redraws the leader. A tap on
 * challenge goes either to a knock-out or through a power warning into the map. The tower's rules
 * live in redPoints and rules, so buttons and dots judge by the same functions.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { escapeMarkup, type PartsOf } from "@/engine";
import { ExchangeTab, GROWTH_SWITCHES } from "@/shop/exchange/protocol";
import { GloriousOp } from "@/social/ranks/protocol";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RANK_EVENTS, rankChecks } from "@/social/ranks/redPoints";
import { isChargingOpen, OutputAlert } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseSweepView, SweepFoe } from "@/widgets/reward/BaseSweepView";
import { RED_DOT } from "@/widgets/theme";
import { ChallengeMsgProxy } from "../../campaign/ChallengeMsgProxy";
import type { CampTemp } from "../../campaign/camps";
import { ensureBagRoom } from "../../campaign/InfCampManager";
import { CampTab } from "../../camps/protocol";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { warnOfPower } from "../../modes/entry/warnOfPower";
import { guardNumber, templatePower } from "../../modes/floors/rules";
import { TOWER_FLOORS, TOWERS, type Tower } from "../protocol";
import {
  campOf,
  canKnockOutNext,
  isWithinPower,
  nextFloorOf,
  sweepChecks,
  sweepsLeft,
  TOWER_EVENTS,
} from "../redPoints";
import { canSweepTower, towerRewards } from "../rules";
import { ChallengeRankPopUI } from "./ChallengeRankPopUI";
import { towerSkin } from "./TowerBaseView.skin";

const UNKNOWN_HEAD = "112";

/** A growth tower: the next floor, what it gives and who guards it. */
export class TowerBaseView extends BaseUI<PartsOf<typeof towerSkin>> {
  /**
   * Looked up once, when the view is made. Without a camp the page is not drawn and the challenge
   * button does nothing.
   */
  private readonly camp: CampTemp | undefined;
  /** Doubled, the last free sweep would spend a ticket unasked. */
  private readonly guard = new TapGuard();

  constructor(
    id: string,
    private readonly tower: Tower,
  ) {
    super(id, towerSkin);
    this.camp = campOf(tower);
  }

  /**
   * Reports the button along with the tower's type, by which the guide tells this tower's page
   * from the others.
   */
  pageShown(): void {
    App.guide.execute(GuideView.Tower, 1, this.parts.challengeBtn, this.tower.type);
  }

  protected override initEvent(): void {
    const { mopUpBtn, challengeBtn, rankBtn, exchangeBtn } = this.parts;
    this.onTap(challengeBtn, this.__challengeBtnHandler);
    this.onTap(mopUpBtn, this.__mopUpBtnHandler);
    this.onTap(rankBtn, () => ChallengeRankPopUI.open(this.tower.rank));
    this.onTap(exchangeBtn, () => SwitchHelps.openExchangeShop(ExchangeTab.Growth));
    bindRedPoint(rankBtn, () => rankChecks.checkGloriousRPByType(this.tower.rank), RANK_EVENTS);
    this.refreshOn(TOWER_EVENTS, this.updateView);
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.showLeader);
  }

  protected override initData(): void {
    // Setting the tower makes the box draw itself at once.
    this.parts.limitBox.tower = this.tower;
    this.parts.exchangeBtn.visible = GROWTH_SWITCHES.some((switchId) => isopen(switchId, false));
    ChallengeMsgProxy.getBossInfo(this.tower.type);
    this.askStandings();
    this.updateView();
    TweenPlugin.showTopToBtmTween(this.parts.links);
  }

  /**
   * One request concerns the glorious standing and the other the list that showLeader reads. They
   * are asked for on opening and again after a knock-out, which may have changed both.
   */
  private askStandings(): void {
    RankMsgProxy.sendGloriousInfo(GloriousOp.Ask, this.tower.rank);
    RankMsgProxy.getRankList(this.tower.rank);
  }

  /** The floor that is shown; the last one stays. */
  private get floor(): number {
    // With all floors cleared the next one is 101, and the page keeps showing 100.
    return Math.min(nextFloorOf(this.tower), TOWER_FLOORS);
  }

  private get neededPower(): number {
    return this.camp ? templatePower(this.camp, this.floor) : 0;
  }

  /**
   * Draws from two numbers: next may be 101 and decides what is done or can be swept, while
   * this.floor stops at 100 and picks guardian, reward and power. Using next for the latter would
   * ask for a floor that does not exist.
   */
  private updateView(): void {
    if (!this.camp) return;
    const { floorTxt, stage, doneImg, rewardTxt, goodsList, capView, mopUpBtn, challengeBtn } = this.parts;
    const next = nextFloorOf(this.tower);
    const isDone = next > TOWER_FLOORS;
    floorTxt.text = Language.getString("godcamp14", this.floor, TOWER_FLOORS);
    stage.show(guardNumber(this.camp, this.floor));
    rewardTxt.text = Language.getString(isDone ? "challenge_last_floor" : "challenge55");
    goodsList.goods = towerRewards(this.camp, this.floor);
    capView.cap = this.neededPower;
    // Offered only while a floor is left, the player's power is below what it needs and charging
    // is open. Power equal to the need hides it.
    capView.showCapBtn(!isDone && App.player.totalCap < this.neededPower && isChargingOpen());
    doneImg.visible = isDone;
    challengeBtn.visible = !isDone;
    challengeBtn.label = Language.getString(canKnockOutNext(this.tower) ? "campaign56" : "37");
    // The dot can show without the knock-out label: enough total power for a fair fight will do.
    challengeBtn.icon = isWithinPower(this.tower) ? RED_DOT : undefined;
    mopUpBtn.visible = canSweepTower(this.tower.type, next);
    mopUpBtn.icon = sweepChecks[this.tower.name]() ? RED_DOT : undefined;
    this.showSwewtCount();
  }

  /** Who has climbed highest. */
  private showLeader(): void {
    // The first entry of the list is taken as the leader; while there is no list, or an empty one,
    // the line is hidden.
    const [leader] = App.rank.getData(this.tower.rank)?.list ?? [];
    const { leaderTxt } = this.parts;
    leaderTxt.visible = leader !== undefined;
    // The name is escaped because the line is set as rich text, where markup characters in a name
    // would be read as formatting.
    if (leader) leaderTxt.richText = Language.getString("tower_leader", escapeMarkup(leader.name ?? ""), leader.score);
  }

  /**
   * With none left the button drops the count but stays usable, since a tap then offers the
   * ticket.
   */
  private showSwewtCount(): void {
    const left = sweepsLeft(this.tower);
    this.parts.mopUpBtn.label = left > 0 ? Language.getString("campaign14", left) : Language.getString("campaign15");
  }

  private __mopUpBtnHandler(): void {
    // The bag is checked first, so a tap refused for lack of room never reaches the guard.
    if (!ensureBagRoom() || !this.guard.accept()) return;
    if (sweepsLeft(this.tower) > 0) ChallengeMsgProxy.goSweep(this.tower.type);
    else OutputAlert.show(this.tower.ticket, 1);
  }

  private __challengeBtnHandler(): void {
    if (!this.camp || !ensureBagRoom()) return;
    // The label set in updateView follows the same test, but it is asked again here, since power
    // or floor is judged at the moment of the tap.
    if (canKnockOutNext(this.tower)) this.goKO(this.camp);
    else warnOfPower(this.neededPower, () => this.__enterSceneHandler());
  }

  private goKO({ name }: CampTemp): void {
    const { type } = this.tower;
    const head = App.challenge.getBossListByType(type)[this.floor]?.h ?? UNKNOWN_HEAD;
    // The camp's name has its first character replaced by the floor: a name "1x" on floor 12
    // becomes "12x".
    const foe = { type: SweepFoe.Monster, name: `${this.floor}${name.slice(1)}`, cap: this.neededPower, head };
    // The request is sent when the sweep view runs this callback, not on the tap that opens it.
    // The standings are asked for after it.
    App.ui.popup(UIConst.CAMPAIGN, BaseSweepView, null, foe, () => {
      ChallengeMsgProxy.goKO(type);
      this.askStandings();
    });
  }

  private __enterSceneHandler(): void {
    enterCamp(this.camp, {
      checks: [usualChecks.canSwitch, usualChecks.reached],
      // Notes the tower's type in the campaign's model as part of entering. The way back names the
      // hub tab and the sub tab, the latter found by identity, so the tower must be an entry of
      // TOWERS itself.
      prepare: ({ type }) => {
        App.campaign.towerMapType = type;
      },
      back: [UIConst.CAMPAIGN, CampTab.Towers, TOWERS.indexOf(this.tower)],
    });
  }
}
