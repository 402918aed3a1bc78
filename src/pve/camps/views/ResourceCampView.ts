/*
 * Runs the page of one resource camp: it reads the camp's progress, fills the skin's parts from it
 * and sends the player's choices on. Taps lead to a fight, a sweep, a reset, the pet or the vault,
 * and none of the handlers changes the progress itself. The page catches up when a camp data event
 * calls __campDataUpdateHandler, which also ends in updateSweepInfo. The bonus text and the pet
 * button have a lighter refresh of their own, updatePetBtnRP. The one state kept between refreshes
 * is preFloor, used to notice a fall to a lower floor.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { auraEntry } from "@/cultivation/aura/auraEntry";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { glowBehind } from "@/widgets/effects/glowBehind";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { roundButton } from "@/widgets/theme";
import type { CampTemp } from "../../campaign/camps";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { CAMP_PACKS, FloorRequest } from "../../modes/floors/protocol";
import { floorRewards, guardNumber, SWEEP_PRIVILEGE, sweepPanel } from "../../modes/floors/rules";
import { auraNote } from "../../modes/hud/auraNote";
import { campPetDot, campPetLabel, hasWayToCampPet, openCampPet } from "../openCampPet";
import { CampTab, type ResourceTab } from "../protocol";
import { CAMP_EVENTS, entryChecks, resetChecks, sweepChecks } from "../redPoints";
import { vaultDot, vaultOf, visitVault } from "../vault";
import { resourceCampSkin, showEntry, showNeed } from "./ResourceCampView.skin";

const { reached, canSwitch, bagRoom } = usualChecks;
/** The rate of the camp's pack in the packs' model, and its texts with and without one. */
const BONUSES = {
  exp: { rate: "etp", on: "campaign10", off: "campaign12" },
  gold: { rate: "ptp", on: "campaign9", off: "campaign11" },
  batch: { rate: "btp", on: "campaign10_1", off: "campaign12_1" },
} as const;

/** A resource camp: the floor that comes next, what it gives and who guards it. */
export class ResourceCampView extends BaseUI<PartsOf<typeof resourceCampSkin>> {
  /**
   * The first camp of the tab's type, looked up once. It is undefined if the type has none, and
   * then the refresh methods leave the floor and sweep parts as the skin made them.
   */
  private readonly camp: CampTemp | undefined;
  /** The floor at the last look. */
  private preFloor = -1;

  constructor(
    private readonly tab: ResourceTab,
    private readonly index: number,
  ) {
    // The tab and index properties are assigned once super returns, so the camp is looked up after
    // it.
    super("ResourceCampView", resourceCampSkin);
    this.camp = App.campaign.getCampsByType(tab.type)[0];
  }

  /**
   * Read afresh at each use, so a tap sees the latest progress. The empty object lets callers
   * destructure with defaults before there is any data.
   */
  private get info() {
    return App.infCamp.getInfCampInfo(this.tab.type) ?? {};
  }

  /** The guide is for the first camp. */
  pageShown(): void {
    if (this.index === 0) App.guide.execute(GuideView.Campaign, 2, this.parts.challengeBtn);
  }

  /**
   * Connects buttons, red dots and events. The sweep, reset and entry checks are looked up by the
   * tab's name, the pet's pack by its type.
   */
  protected override initEvent(): void {
    const { cost, challengeBtn, sweepBtn, resetBtn, petBtn, growBtn } = this.parts;
    cost.bind(challengeBtn, this.__challengeBtnHandler, { redDot: entryChecks[this.tab.name] });
    bindRedPoint(sweepBtn, sweepChecks[this.tab.name], CAMP_EVENTS);
    bindRedPoint(resetBtn, resetChecks[this.tab.name], CAMP_EVENTS);
    // The camp's info is read inside the callback, at the tap. Reading it outside would freeze the
    // progress of the moment the page was set up.
    this.onTap(sweepBtn, () => App.infCamp.reqInfCampSweep(this.camp, this.info));
    this.onTap(resetBtn, this.__resetBtnHandler);
    this.onTap(growBtn, () => void App.ui.showPopup("UpCapPop"));
    glowBehind(petBtn);
    const pet = CAMP_PACKS[this.tab.type];
    this.onTap(petBtn, () => openCampPet(pet));
    bindRedPoint(petBtn, campPetDot(pet).check, campPetDot(pet).events);
    // Any of these can change the floor or the sweep privilege, so they redo the whole page apart
    // from the pet.
    this.refreshOn([GEvent.EXP_CAMP_DATA, GEvent.GOLD_CAMP_DATA, GEvent.VIP_INFO_UPDATE], this.__campDataUpdateHandler);
    // Goods and the pack's bonus touch just the bonus text and the pet button, so the floor and
    // its guard are left alone.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.CAMP_EXP_GOLD_ADD], this.updatePetBtnRP);
  }

  protected override initView(): void {
    // The aura and vault buttons are added to the scene here, not in the skin, since they depend
    // on the tab. They sit at the same height, 64 from the bottom, on opposite sides.
    const button = auraEntry({ right: 12, bottom: 64 }, { direction: "up", ...auraNote(this.tab.type) });
    this.parts.scene.addChild(button);
    this.addVault();
  }

  protected override initData(): void {
    // Fills the page once without waiting for an event. As preFloor is still -1, this first run
    // cannot raise the tip about a fall.
    this.__campDataUpdateHandler();
    this.updatePetBtnRP();
    TweenPlugin.showRewardTween(this.parts.petBtn);
  }

  private addVault(): void {
    const vault = vaultOf(this.tab);
    // A tab without a vault gets neither button nor red dot.
    if (!vault) return;
    const keeper = IconManager.getBossHeadIconById(vault.icon ?? 0);
    const button = roundButton(keeper, { name: "vaultBtn", label: vault.name, left: 12, bottom: 64 });
    const { check, events } = vaultDot(this.tab);
    this.parts.scene.addChild(button);
    this.onTap(button, () => visitVault(this.tab));
    bindRedPoint(button, check, events);
  }

  /**
   * An arrow function, because cost.bind receives it as a bare reference and it needs this view as
   * its "this". The back entry holds the page, the tab and this camp's index, which describe the
   * way back here.
   */
  private readonly __challengeBtnHandler = (): void => {
    enterCamp(this.camp, {
      checks: [reached, canSwitch, bagRoom],
      back: [UIConst.CAMPAIGN, CampTab.Resources, this.index],
    });
  };

  /**
   * A reset costs one ticket. Without one the player gets the window for obtaining it and nothing
   * is sent; with one the request goes out only after the question is confirmed.
   */
  private __resetBtnHandler(): void {
    const ticket = this.camp?.ticket ?? 0;
    if (App.goods.getCountByTId(ticket) === 0) {
      OutputAlert.show(ticket, 1);
      return;
    }
    const confirm = () => App.socket.sendArgs(FloorRequest.reset, this.tab.type);
    Alert.show(Language.getString("camp_reset_ask", TemplateManager.getGoodsTempsById(ticket)?.name ?? ""), {
      confirm,
    });
  }

  private __campDataUpdateHandler(): void {
    if (!this.camp) return;
    // A missing floor or best counts as 0, so a camp never visited shows as not begun.
    const { l_: floor = 0, hl_: best = 0, returns } = this.info;
    const curStep = App.infCamp.getInfCampCurFloor(this.tab.type);
    const { stepTxt, bestTxt, scene, goodsList, resetBtn } = this.parts;
    stepTxt.text = Language.getString("camp_floor", curStep);
    bestTxt.richText = Language.getString("camp_best", best);
    goodsList.goods = floorRewards(this.camp, curStep);
    // At floor 0 there is nothing to reset.
    resetBtn.visible = floor > 0;
    const top = App.infCamp.getInfCampMaxFloor(this.tab.type);
    showEntry(this.parts, { ticket: this.camp.ticket, floor, top, returns });
    scene.show(guardNumber(this.camp, curStep));
    // Must run before preFloor is overwritten. With preFloor 8, a next floor of 1 and a best of 12
    // the tip appears; at the next refresh 1 > 1 is false, so it is not repeated.
    if (this.preFloor > curStep && curStep < best) showTip("southrelic42");
    this.preFloor = curStep;
    this.updateSweepInfo(curStep, best);
  }

  private updatePetBtnRP(): void {
    const { rate, on, off } = BONUSES[this.tab.name];
    const bonus = App.directBuy[rate];
    const pack = CAMP_PACKS[this.tab.type];
    // The rate is divided by ten and rounded down, so 255 is shown as 25. At 0 the text for having
    // no pack is used.
    this.parts.bonusTxt.richText = bonus > 0 ? Language.getString(on, Math.floor(bonus / 10)) : Language.getString(off);
    this.parts.petBtn.set({
      visible: hasWayToCampPet(pack),
      label: campPetLabel(pack),
    });
  }

  private updateSweepInfo(next: number, best: number): void {
    if (!this.camp) return;
    // Takes the first privilege row for this camp type. If there is none, privilege stays
    // undefined and the text falls back to nothing.
    const [row] = PrivilegeTempCate.instance.getTempByMasAndSonType(SWEEP_PRIVILEGE, this.tab.type);
    const privilege = row && { p1: Number(row.p1 ?? 0), reached: PrivilegeHelp.isReachByTemp(row) };
    const top = App.infCamp.getInfCampMaxFloor(this.tab.type);
    // sweepPanel makes the decisions and this method only applies them. It gets best and next
    // separately, because they drift apart when the player climbs again.
    const { showsPrivilege, canSweep, needed } = sweepPanel(this.camp, { best, next, top }, privilege);
    const { privilegeTxt, sweepBtn } = this.parts;
    privilegeTxt.set({ visible: showsPrivilege, richText: row?.desc ?? "" });
    sweepBtn.visible = canSweep;
    // When needed is undefined, showNeed hides the recommendation.
    showNeed(this.parts, best, needed);
  }
}
