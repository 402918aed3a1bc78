/*
 * Runs the ring page for the soul at currIndex: it shows the worn rings, years, fusing cost and
 * red dots, and turns taps into requests. Each tap handler asks the rules first and either sends a
 * message or shows a tip. The page does not change the rings itself; it redraws on the ring and
 * force events, through showSoul and then updateSoulRing. A fuse request also sets isFuse, which
 * makes the next drawing of the slots play a burst on each.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { SmeltingAnalysisPop } from "@/items/compose/views/SmeltingAnalysisPop";
import { EffectData } from "@/widgets/effects/EffectData";
import { TipsManager } from "@/widgets/items/TipsManager";
import { SoulTab, TAB_SWITCHES } from "../../protocol";
import { bigSkillRow, ringBagOf } from "../../rules/RingRules";
import { configuredAt, fuseCost } from "../../rules/SoulOwner";
import { SoulMsgProxy } from "../../SoulMsgProxy";
import { soulArt } from "../../soulArt";
import { FORCE_EVENTS, RING_EVENTS } from "../../soulEvents";
import { SoulAttrPop } from "../attrPops";
import { popOnSoul } from "../popOnSoul";
import { type SoulEntry, SoulListType } from "../SoulItem";
import { SoulListPage } from "../SoulListPage";
import { SoulBigSkillPop } from "./SoulBigSkillPop";
import { soulViewSkin } from "./SoulView.skin";

/** The ring page: a soul is unlocked, wears a ring in each part, and fuses them to make them older. */
export class SoulView extends SoulListPage<PartsOf<typeof soulViewSkin>> {
  /** From a fuse request until the rings are next drawn. */
  private isFuse = false;

  constructor() {
    super("SoulView", soulViewSkin);
  }

  protected override initEvent(): void {
    super.initEvent();
    const { parts } = this;
    // Slots are counted from 0 and ring parts from 1, so the first slot stands for part 1.
    for (const [slotIndex, slot] of parts.slots.entries()) this.onTap(slot, () => this.onSlotTap(slotIndex + 1));
    this.onTap(parts.unlockBtn, this.unlock);
    this.onTap(parts.onekeyBtn, this.wearBest);
    this.onTap(parts.fuseBtn, this.fuse);
    this.onTap(parts.resolveBtn, this.chooseSpares);
    // The index is read inside the handler, so the tap follows the soul chosen at that time and
    // not the one shown when the page was set up.
    this.onTap(parts.stepBtn, () => DispatcherManager.dispatch(GEvent.TOG_CHANGE, SoulTab.Skills, this.currIndex));
    this.onTap(parts.attrBtn, () => popOnSoul(SoulAttrPop, this.currIndex + 1));
    this.onTap(parts.bSkillBtn, () => popOnSoul(SoulBigSkillPop, this.currIndex));
    this.onTap(parts.helpBtn, () => void App.ui.showPopup("HelpDescFrame", "SOUL_RINGS"));
    this.refreshOn([...RING_EVENTS, ...FORCE_EVENTS], this.updateView);
  }

  protected override entryOf(index: number): SoulEntry {
    return { index, isActivate: App.soul.rings.isActivated(index), type: SoulListType.Rings };
  }

  protected override showSoul(index: number): void {
    const { parts } = this;
    const { rings } = App.soul;
    const bag = ringBagOf(index);
    const total = App.soul.getUnlockSoulTotalYear;
    const threshold = configuredAt("SOULLINK_BAG_OPEN", index);
    // A threshold of 0 or less takes the other text, since there is no number of years to ask for.
    const needed = Language.getString(threshold > 0 ? "soul44" : "soul_first", threshold);
    parts.openGroup.visible = rings.isOpen(index);
    parts.lockedGroup.visible = !rings.isOpen(index);
    parts.notOpenTxt.text = `${needed}\n${Language.getString("soul_total_years", total)}`;
    parts.descImg.source = soulArt(`tip_${index + 1}`);
    parts.yearTxt.text = Language.getString("soul_years", rings.years(index), total);
    const isFusedOut = rings.isFusedOut(index);
    // A soul that can fuse no further has no cost to show, and its button is disabled and labelled
    // as the oldest.
    parts.cost.cost = isFusedOut ? undefined : fuseCost();
    parts.fuseBtn.set({ enabled: !isFusedOut, label: Language.getString(isFusedOut ? "soul_oldest" : "soul02") });
    parts.power.update(App.soul.getTotalCap(bag));
    parts.bSkillBtn.show(
      bigSkillRow(index)?.icon,
      rings.soulbSkilllv(index + 1) > 0,
      RedPointUtils.checkSoulBSkillRp(bag),
    );
    // The soul must be open and the skills tab switched on, since the button leads to that tab.
    parts.stepBtn.visible = rings.isOpen(index) && isopen(TAB_SWITCHES[SoulTab.Skills], false);
    showRedPoint(parts.stepBtn, RedPointUtils.checkSoulForceRPByIndex(index));
    showRedPoint(parts.resolveBtn, RedPointUtils.checkSoulRingBagFull());
    showRedPoint(parts.unlockBtn, RedPointUtils.checkSoulBagActRP(index));
    // Counts the same moves that wearBest would send, so the dot shows just when there is a better
    // ring to put on.
    showRedPoint(parts.onekeyBtn, App.soul.getSoulGoodsByIndex(index).length > 0);
    showRedPoint(parts.fuseBtn, RedPointUtils.checkCurrSoulFuseRedPoint(index));
    this.updateSoulRing(index);
  }

  /**
   * Fills each slot with the worn ring and its years, or with the name of the part when it is
   * empty. The dot needs an open soul and a ring in the bag that suits the part.
   */
  private updateSoulRing(index: number): void {
    for (const [slotIndex, slot] of this.parts.slots.entries()) {
      const part = slotIndex + 1;
      const ring = App.soul.wornRing(index, part);
      slot.show({
        goods: ring,
        note: ring
          ? Language.getString("soul_ring_years", AttributeUtil.getSoulRingYear(ring))
          : Language.getString(`soul_ring_part_${part}`),
        dot: App.soul.rings.isOpen(index) && App.soul.getSoulGoodsByPary(index, part) !== undefined,
      });
      // Past this line only the drawing that follows a fuse request goes on, adding a burst at the
      // middle of each slot's item.
      if (!this.isFuse) continue;
      const { item } = slot.parts;
      item.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC, item.width / 2, item.height / 2));
    }
    // Cleared after the whole loop, so that every slot gets its burst and later drawings play
    // none.
    this.isFuse = false;
  }

  /** A dot asks for a better ring. Without one, the slot tells of what it wears, or of where to find something. */
  private onSlotTap(part: number): void {
    const { soul } = App;
    // A locked soul does not count as idle, so its slots go to wearBest, which tells that the soul
    // is not open.
    const isIdle = soul.rings.isOpen(this.currIndex) && !soul.getSoulGoodsByPary(this.currIndex, part);
    // An empty part has no worn ring, so the tip falls back to the plainest ring of that part.
    if (isIdle) TipsManager.instance.show(soul.wornRing(this.currIndex, part) ?? soul.plainestRing(part));
    else this.wearBest();
  }

  /**
   * Puts on every better ring at once, even when the tap was on a single slot. The lock is tested
   * before the list, so a locked soul gets its own tip whether or not there are rings for it.
   */
  private wearBest(): void {
    const moves = App.soul.getSoulGoodsByIndex(this.currIndex);
    if (!App.soul.rings.isOpen(this.currIndex)) showTip("soul31");
    else if (moves.length === 0) showTip("soul_no_better_ring");
    else GoodsMsgProxy.movieItemBatch(moves);
  }

  /**
   * The callback holds the request, so whether it is sent rests on the verdict of the rules.
   */
  private unlock(): void {
    actOn(App.soul.rings.unlock(this.currIndex), () => SoulMsgProxy.sendUnlockSoul(ringBagOf(this.currIndex)));
  }

  private fuse(): void {
    actOn(App.soul.rings.fuse(this.currIndex), () => {
      showTip("soul52");
      // Set before the request goes out, so that the drawing which follows the answer finds it.
      this.isFuse = true;
      SoulMsgProxy.sendFuseSoulCrystal(ringBagOf(this.currIndex));
    });
  }

  private chooseSpares(): void {
    // Several rings can share a template, and the set keeps each once: templates 7, 7 and 9 give 7
    // and 9, so no recipe is listed twice.
    const spares = new Set(App.soul.piecesIn(BagType.SoulRings).map(({ tid }) => tid));
    const recipes = [...spares].flatMap((tid) => App.compose.resolveDic[tid] ?? []);
    // This tip does not end the method: the pop-up, or the tip that there is nothing to smelt,
    // still follows.
    if (RedPointUtils.checkSoulRingBagFull()) showTip("smelting_for_drops");
    if (recipes.length > 0) popOnSoul(SmeltingAnalysisPop, recipes);
    else showTip("smelting29");
  }
}
