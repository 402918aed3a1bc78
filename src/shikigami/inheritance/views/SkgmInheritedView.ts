/*
 * Runs the inheritance page. Control flows one way: the chosen tab fills the entry list, the
 * chosen entry fills the stage, and updateView then writes the values that can change while the
 * entry stays selected. The list selections are the only state, so each step reads its choice from
 * the parts. Events from the game rerun just the last step, which keeps the selection and the
 * figure in place.
 */
import { sidePlace } from "@/advance/sets/views/sidePlace";
import { SILVER_QUALITY } from "@/advance/shared/advanceArt";
import { firstOf, powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { isLegend, presentRow } from "../../model/rules";
import { companionOf, partsOf } from "../InheritState";
import { ancestralHalls } from "../inheritIcons";
import { INHERIT_EVENTS, inheritChecks } from "../redPoints";
import { SkgmInheritedAttrPop } from "./SkgmInheritedAttrPop";
import { SkgmInheritedItem } from "./SkgmInheritedItem";
import { inheritedSkin } from "./SkgmInheritedView.skin";

/** Clear of a companion with many tails. */
const PART_DISTANCE = 198;

/** The entries of the inheritance by tab, and the selected one with its companion and its parts. */
export class SkgmInheritedView extends BaseUI<PartsOf<typeof inheritedSkin>> {
  constructor() {
    super("SkgmInheritedView", inheritedSkin);
  }

  /**
   * Undefined when the list has no selection, for example in a tab without entries; its users test
   * for that.
   */
  private get entry(): UpgradeTemp | undefined {
    return this.parts.itemList.selectedItem;
  }

  /** Turns to the tab that a link names. */
  preData(jumpStype?: unknown): void {
    // A call without a tab number leaves the selection as it is.
    if (typeof jumpStype !== "number") return;
    // The tab list must exist and be filled before the wanted tab can be looked up in it.
    this.ensureCreated();
    // A tab that is not in the list gives -1, which is raised to 0, the first tab.
    this.parts.suitList.selectedIndex = Math.max(0, this.parts.suitList.items.indexOf(jumpStype));
    this.showTab();
  }

  protected override initEvent(): void {
    const { suitList, itemList, attrBtn, beforeBtn } = this.parts;
    this.addEnginEvent(suitList, "change", this.showTab);
    this.addEnginEvent(itemList, "change", this.__bottomListSelectHandler);
    this.onTap(attrBtn, () => App.ui.popup(UIConst.SKGM_INHERIT, SkgmInheritedAttrPop, null, this.entry?.sonType));
    this.onTap(beforeBtn, this.turnToBefore);
    // The tabs, entries and parts refresh themselves on these events, so the page needs to renew
    // only its own labels.
    this.refreshOn(INHERIT_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const tabs = App.skgmInherit.getStypeList().sort(App.skgmInherit.sort);
    this.parts.suitList.set({ items: tabs, selectedIndex: 0 });
    // Called directly, so that the page fills without depending on a change event from the line
    // above.
    this.showTab();
  }

  /** Turns to the first entry with a part to activate, as those before it may be complete. */
  private showTab(): void {
    const entries = App.skgmInherit.getTempByStype(this.parts.suitList.selectedItem ?? 0);
    // If the third entry is the first with a part to activate, this is 2. With none it is -1, and
    // the list falls back to the first entry.
    const waiting = entries.findIndex(inheritChecks.checkSkgmCCEntryRP);
    this.parts.itemList.set({ items: entries, selectedIndex: Math.max(0, waiting) });
    this.__bottomListSelectHandler();
  }

  /**
   * Rebuilds the stage for a new selection. Without an entry, or without a companion for it, the
   * stage stays as it was.
   */
  private __bottomListSelectHandler(): void {
    const { entry } = this;
    const card = entry && companionOf(entry);
    if (!entry || !card) return;
    const { seal, figure, bgImg, stage, partGroup } = this.parts;
    const parts = partsOf(entry);
    figure.showCard(presentRow(card, App.shikigami.getLegendSKgmGrade(card.sonType)));
    seal.quality = entry.qua ?? 0;
    bgImg.source = (entry.qua ?? 0) >= SILVER_QUALITY ? ancestralHalls.silver : ancestralHalls.gold;
    // The items of the previous entry must go first, or they would stay on the stage among the new
    // ones.
    partGroup.disposeChildren();
    for (const [index, part] of parts.entries()) {
      // The place depends on the index and on the total, so that the parts spread around the
      // companion however many there are.
      partGroup.addChild(new SkgmInheritedItem(part)).set(sidePlace(index, parts.length, PART_DISTANCE));
    }
    if (App.gamesetting.tweenPlay) TweenPlugin.showBtmToTopTween(stage);
    // Name, power and note are left to updateView, so that selection and events write them in the
    // same way.
    this.updateView();
  }

  /**
   * Runs on game events as well as on selection. It leaves out the figure, the parts and the stage
   * tween, so an event neither rebuilds the items nor replays the movement.
   */
  private updateView(): void {
    const { entry } = this;
    const card = entry && companionOf(entry);
    if (!entry || !card) return;
    const { nameLab, quaImg, power, godForce } = this.parts;
    const quality = App.shikigami.getLegendSkgmQua(card);
    nameLab.set({ text: card.name ?? "", quality });
    quaImg.show(quality, isLegend(card));
    const worth = firstOf(card.attrid);
    power.update(powerOf(worth));
    godForce.value = worth?.god_force;
    this.showNote(entry, card);
  }

  /** What completing the entry brings, or which one comes first. */
  private showNote(entry: UpgradeTemp, { name = "" }: UpgradeTemp): void {
    const { noteLab, beforeBtn } = this.parts;
    // An entry that must come first takes precedence over the other two notes. Otherwise a suit
    // grade above 0 gives the text for a completed entry, and grade 0 tells what completing it
    // brings.
    const before = App.skgmInherit.entryBefore(entry);
    const first = before && companionOf(before);
    const key = App.skgmInherit.getSuitGrade(entry.sonType) > 0 ? "skgm_cc_complete" : "skgm_cc_note";
    noteLab.richText = first ? Language.getString("skgm_cc_before", first.name ?? "") : Language.getString(key, name);
    // The button appears together with the note about the earlier entry, as both depend on the
    // same companion.
    beforeBtn.visible = first !== undefined;
    if (first) beforeBtn.show(IconManager.getGoodsIconSrc(costOf(first).tid), first.name ?? "", true);
  }

  private turnToBefore(): void {
    const before = this.entry && App.skgmInherit.entryBefore(this.entry);
    // Relies on select to raise the list's change event, since nothing here redraws the stage
    // itself.
    if (before) this.parts.itemList.select(this.parts.itemList.items.indexOf(before));
  }
}
