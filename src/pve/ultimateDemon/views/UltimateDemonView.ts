/*
 * Shows one tier of demons at a time, lets the player follow one of them and enters the fight, on
 * the player's tap or by itself. The selected turn gives the tier, and the tier with the selected
 * boss gives a position, the key under which the campaign model holds the demon's state. Choosing
 * another tier lists its demons anew. News of the demons redraws the page and compares the demon's
 * last known condition with the new one; a revival is remembered until no other screen is in use,
 * which each heartbeat checks again.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { isUsingScreen } from "@/core/ui/isVisitingScreen";
import { UIConst } from "@/core/ui/UIConst";
import { StringUtil } from "@/core/utils/StringUtil";
import type { CampTemp } from "@/pve/campaign/camps";
import type { CampVo } from "@/pve/campaign/protocol";
import { checkBox } from "@/widgets/theme";
import { type EntryCheck, enterCamp, passes } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { ShuraTab } from "../../shura/protocol";
import { DemonRequest } from "../protocol";
import { checkUltimateDemon } from "../redPoints";
import { DEMON_REENTRY, demonTiers, positionIn, tierOf, tierRow } from "../rules";
import { UltimateDemonTurnItem } from "./UltimateDemonTurnItem";
import { UltimateDemonVipItem } from "./UltimateDemonVipItem";

/** The mightiest tier with a demon within reach: a grade may come long before the chapters of its demons. */
function bestTier(): number {
  // With grades enough for tiers 1 to 4 but demons in reach only in tiers 1 and 2, this gives 2.
  // When no tier passes both tests, it is tier 1.
  const hasDemon = (tier: number) => App.campaign.getUltimateListByFloor(tier).some(usualChecks.reached.holds);
  return demonTiers().findLast((tier) => PrivilegeHelp.isReachByTemp(tierRow(tier)) && hasDemon(tier)) ?? 1;
}

/** Demons in tiers of three, which the players fight over. */
export class UltimateDemonView extends BossPage {
  /** Whether the shown demon had not revived when last looked at. */
  private isDown = false;
  /** It has revived since, and the player's hands have not been free yet. */
  private hasRisen = false;
  /**
   * Its functions read the tier when they are called, so this one check serves whichever tier is
   * selected.
   */
  private readonly isTierOpen: EntryCheck = {
    holds: () => PrivilegeHelp.isReachByTemp(tierRow(this.tier)),
    tip: () => ["public087", StringUtil.getVipStr(this.tierGrade)],
  };
  private readonly followBox = this.parts.extras.addChild(checkBox("shura9", { name: "followBox" }));

  constructor() {
    super("UltimateDemonView", { bosses: UltimateDemonTurnItem, turns: UltimateDemonVipItem }, "ULTIMATE_DEMON");
  }

  protected override initEvent(): void {
    super.initEvent();
    this.parts.turnList?.on("change", this.__tierChengeHandler, this);
    this.onTap(this.followBox, this.__changeStateHandler);
    this.refreshOn([GEvent.VIP_INFO_UPDATE], this.updateView);
    this.addGevent(GEvent.ULTIMATE_DEMON_INFO, this.__updateHandler);
    this.addGevent(QVEvent.HEARTBEAT, this.followRisen);
  }

  /** Begins with the demon that the player follows, or else with the best tier. */
  protected override initData(): void {
    // A falsy sel means that no demon is followed.
    const { sel } = App.campaign.ultimateVo;
    this.parts.turnList?.set({ items: demonTiers() });
    // The turn list counts from 0 and tiers from 1, so tier 3 is turn 2. The turn must be selected
    // before the demons are listed, as the listing reads the tier from it.
    this.selectTurn((sel ? tierOf(sel) : bestTier()) - 1);
    this.__tierChengeHandler();
  }

  protected override showBoss(camp: CampTemp | undefined): void {
    // A revival belongs to the demon shown before. If it were kept, the next heartbeat could send
    // the player to the one just chosen.
    this.hasRisen = false;
    super.showBoss(camp);
  }

  protected override updateView(): void {
    // A demon without state gets h = 0, so it is drawn as fallen and ownerless.
    const { onn = "", ou, sex, pf, head, h = 0, atktime = 0 } = this.state ?? {};
    this.showPlate("ultimate_demon_owner", onn || Language.getString("rank10"), "");
    this.showPlateHead(onn ? { uid: ou, sex, hfrm: pf, head } : undefined);
    const isFollowed = App.campaign.ultimateVo.sel === this.position;
    const tierNote = this.tierGrade > 0 ? Language.getString("shura16", StringUtil.getVipStr(this.tierGrade)) : "";
    this.showNote(isFollowed ? Language.getString("shura10") : tierNote);
    // With h above 0 there is nothing to wait for; otherwise the entry counts down to atktime. The
    // dot is limited to the followed demon.
    this.showEntry(h > 0 ? undefined : { key: "boss_revival_in", until: atktime }, isFollowed && checkUltimateDemon());
    this.followBox.selected = isFollowed;
    // Kept for __updateHandler, which reads it before the next redraw overwrites it.
    this.isDown = h <= 0;
  }

  protected override __challengeBtnHandler(): void {
    const { reached, canSwitch, bagRoom, waited } = usualChecks;
    const isAlive: EntryCheck = { holds: () => (this.state?.h ?? 0) > 0, tip: () => ["shura11"] };
    // The earliest return is counted from the entrytime in the demon's own state; without one the
    // sum starts at 0.
    const mayReturn = waited(() => (this.state?.entrytime ?? 0) + DEMON_REENTRY);
    enterCamp(this.currTemp, {
      checks: [this.isTierOpen, reached, canSwitch, isAlive, mayReturn, bagRoom],
      back: [UIConst.SHURA, ShuraTab.Demon],
    });
  }

  private get tier(): number {
    // A list with nothing selected, or no list, counts as the first turn. Index 2 gives tier 3,
    // index -1 gives tier 1.
    return Math.max(0, this.parts.turnList?.selectedIndex ?? 0) + 1;
  }

  private get tierGrade(): number {
    return tierRow(this.tier)?.condictionValue ?? 0;
  }

  private get position(): number {
    return positionIn(this.tier, Math.max(0, this.parts.bossList.selectedIndex));
  }

  private get state(): CampVo | undefined {
    return App.campaign.ultimateVo.info[this.position];
  }

  private __updateHandler(): void {
    // This must be read before updateView, which sets isDown anew.
    const wasDown = this.isDown;
    this.updateView();
    // Down before and up now marks a revival. One that still waits stays marked through further
    // updates while the demon lives, and is forgotten if it falls again.
    this.hasRisen = !this.isDown && (this.hasRisen || wasDown);
    this.followRisen();
  }

  /** Whoever waits on this page for the demon that he follows goes for it once it revives and his hands are free. */
  private followRisen(): void {
    if (!this.hasRisen || isUsingScreen()) return;
    // Cleared before the attempt, so one revival leads to one attempt at most, even if a check
    // turns the player away. It is also spent when the page is hidden or the box is not ticked.
    this.hasRisen = false;
    if (this.visible && this.followBox.selected) this.__challengeBtnHandler();
  }

  private __tierChengeHandler(): void {
    const demons = App.campaign.getUltimateListByFloor(this.tier);
    this.listBosses(demons, this.getMaxTempIndex(demons));
  }

  /** The one that the player follows, or else the last within reach. */
  private getMaxTempIndex(demons: readonly CampTemp[]): number {
    const { sel } = App.campaign.ultimateVo;
    // Positions within a tier run on from that of index 0, so the difference is the index: if the
    // tier starts at 7, a sel of 8 gives 1.
    if (sel && tierOf(sel) === this.tier) return sel - positionIn(this.tier, 0);
    return Math.max(0, demons.findLastIndex(usualChecks.reached.holds));
  }

  /** Only the server's answer changes what the box shows. */
  private __changeStateHandler(): void {
    const isFollowed = App.campaign.ultimateVo.sel === this.position;
    // The tap may have flipped the box, so it is put back to what the model says.
    this.followBox.selected = isFollowed;
    // A position of 0 ends the following. Ending it needs no checks, while starting it needs the
    // tier open and the demon within reach.
    if (isFollowed) App.socket.sendArgs(DemonRequest.follow, 0);
    else if (this.currTemp && passes(this.currTemp, [this.isTierOpen, usualChecks.reached])) {
      App.socket.sendArgs(DemonRequest.follow, this.position);
    }
  }
}
