/*
 * Runs the page of the day's world bosses. A panel request goes out when the page is shown, and
 * each push either turns the page to another boss or only refreshes the selected one. What is
 * drawn depends on the selected row: its life, its time of leaving or coming, and whether the
 * player may enter. Side buttons lead to the ranks, the step rewards and the guild's bids.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { DAY_SECONDS } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { bidsDot } from "@/guild/bids/redPoints";
import { DepotTab } from "@/guild/depot/protocol";
import type { CampTemp } from "@/pve/campaign/camps";
import { RankType } from "@/social/ranks/RankType";
import { linkButton } from "@/widgets/theme";
import { CampType } from "../../campaign/camps";
import { type EntryCheck, enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { ShuraTab } from "../../shura/protocol";
import { AdventKingMsgProxy } from "../AdventKingMsgProxy";
import { AdventState } from "../protocol";
import { ADVENT_EVENTS, checkAdventAward, isAdventUnfought } from "../redPoints";
import { adventPrize } from "../rules";
import { AKBossItem } from "./AKBossItem";

/** In per mille. */
const FULL_LIFE = 1000;

/** The bosses that come four times a day, and whose one life the whole server fights. */
export class AdventKingView extends BossPage {
  /**
   * Field initialisers run after `super()` returns, so `initEvent`, which needs both buttons, must
   * not run before that.
   */
  private readonly fightRankBtn = this.parts.extras.addChild(linkButton("adventking07", { name: "fightRankBtn" }));
  private readonly auctionBtn = this.parts.extras.addChild(linkButton("family_bids", { name: "auctionBtn" }));

  /** The position of the boss that the page has turned to. */
  private present = -1;

  constructor() {
    super("AdventKingView", { bosses: AKBossItem }, "WORLD_BOSS");
    const { rankBtn, awardBtn } = this.parts;
    rankBtn.visible = awardBtn.visible = true;
  }

  pageShown(): void {
    // The page draws what is known at first; the answer arrives as a panel push and refreshes it.
    AdventKingMsgProxy.getAkPanelInfo();
  }

  protected override initEvent(): void {
    super.initEvent();
    const { rankBtn, awardBtn } = this.parts;
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.crossboss]));
    this.onTap(awardBtn, () => void App.ui.showPopup("AKStepAwardPop"));
    this.onTap(this.fightRankBtn, () => void App.ui.showPopup("AKFightRankPop"));
    this.onTap(this.auctionBtn, () => SwitchHelps.openFamilyDepot(DepotTab.Bids));
    this.addGevent(GEvent.ADVENTKING_PANEL, this.__bossInfoUpdateHandler);
    bindRedPoint(awardBtn, checkAdventAward, ADVENT_EVENTS);
    bindRedPoint(this.auctionBtn, bidsDot.check, bidsDot.events);
  }

  protected override initData(): void {
    this.__bossInfoUpdateHandler();
  }

  protected override showBoss(camp: CampTemp | undefined): void {
    super.showBoss(camp);
    // The goods depend on the player's grade and not on the camp, so they are the same for each
    // boss.
    this.parts.rewardList.goods = previewGoods(adventPrize(App.player.revolveLifeInfo.grade));
  }

  protected override updateView(): void {
    const { hp, time, list } = App.adventking.panelInfo;
    // The list may still be empty, in which case the state is undefined and the opening 0.
    const { state, open = 0 } = list[this.selected] ?? {};
    const { isHere } = this;
    const isOver = state === AdventState.Over;
    // `hp` belongs to the present boss alone. A fallen one shows an empty bar and one still to
    // come a full bar.
    this.showLife(isHere ? hp : isOver ? 0 : FULL_LIFE, FULL_LIFE);
    this.showLeaving(isHere ? time : undefined);
    if (isHere) this.showEntry(undefined, isAdventUnfought());
    else this.showEntry({ key: "adventking04", until: isOver ? open + DAY_SECONDS : open });
  }

  protected override __challengeBtnHandler(): void {
    const { canSwitch, bagRoom } = usualChecks;
    const isReached: EntryCheck = { holds: CondHelp.isReachByTemp, tip: () => ["adventking06"] };
    const isHere: EntryCheck = { holds: () => this.isHere, tip: () => ["gwing07"] };
    const mayReturn: EntryCheck = {
      // Having left at second 500, the player passes from second 530 on. The tip asks again, to
      // tell the seconds left at that moment.
      holds: () => App.adventking.exitTime === 0,
      tip: () => ["ruinsboss31", App.adventking.exitTime],
    };
    enterCamp(this.currTemp, {
      checks: [isReached, isHere, mayReturn, canSwitch, bagRoom],
      back: [UIConst.SHURA, ShuraTab.WorldBoss],
    });
  }

  private get selected(): number {
    // A list without a selection may answer below 0, which is read as the first row.
    return Math.max(0, this.parts.bossList.selectedIndex);
  }

  private get isHere(): boolean {
    return App.adventking.panelInfo.list[this.selected]?.state === AdventState.Here;
  }

  /** Turns to the boss that is here, or else to the next. */
  private __bossInfoUpdateHandler(): void {
    const { index, list } = App.adventking.panelInfo;
    const latest = Math.max(0, index);
    // Moves on from a fallen boss only if another follows. Of four, index 1 turns to 2 once it is
    // over, but index 3 stays, and its countdown runs to the next day.
    const isOver = list[latest]?.state === AdventState.Over && latest < list.length - 1;
    const present = isOver ? latest + 1 : latest;
    // Listing again would turn the page back to the present boss on each push. `updateView` leaves
    // the selection alone, so the player can keep looking at another one. The first call always
    // lists, because `present` starts at -1 and a position is at least 0.
    if (present === this.present) {
      this.updateView();
      return;
    }
    this.present = present;
    this.listBosses(App.campaign.getCampsByType(CampType.WorldBoss), present);
  }
}
