/*
 * Lets the player fill the slots of the selected card type and shows what its cards add up to. The
 * view keeps no cards of its own: the type comes from the selected tab, and updateView reads the
 * rest from App.rc whenever the tab or the cards change. A tap on a slot leads to the pop-up for
 * the card in it or to the picker, whose choice goes out through RandomCardMsgProxy. The slot
 * itself is drawn anew only when a card event or a change of tab follows.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { column, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, footer, hint, insetPanel, page, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { sortByCap } from "../affixes";
import { type RandomCard, SLOTS } from "../protocol";
import { RANDOM_CARD_EVENTS } from "../RandomCardManager";
import { RandomCardMsgProxy } from "../RandomCardMsgProxy";
import { cardTypes } from "../RandomCardState";
import { randomCardChecks } from "../redPoints";
import { RandomCardAttrItem } from "./RandomCardAttrItem";
import { RandomCardAutoPop } from "./RandomCardAutoPop";
import { RandomCardChangePop } from "./RandomCardChangePop";
import { RandomCardItem } from "./RandomCardItem";
import { pickCard } from "./RandomCardPickPop";
import { limitOf, RandomCardTypeItem } from "./RandomCardTypeItem";

/**
 * The lower row takes whatever slots remain after these.
 */
const UPPER_SLOTS = 3;

const slotsSkin = skin("RandomCardSlotsView", () => {
  const typeList = list({ renderer: RandomCardTypeItem, requireSelection: true, gap: spacing.sm });
  const cells = sequence(SLOTS).map(() => new RandomCardItem());
  const power = centredPower({ horizontalCenter: 0 });
  const baseLab = caption({ textAlign: "center" });
  const attrList = list({ renderer: RandomCardAttrItem, gap: spacing.xs });
  const emptyLab = hint("rc_34", { textAlign: "center" });
  const autoBtn = primaryButton("child4");
  const packBtn = secondaryButton("rc_packs");
  const root = page(
    { padding: [12, 20] },
    row(
      { flex: 1, gap: spacing.md, align: "stretch" },
      scroller({ width: 128 }, typeList),
      column(
        { flex: 1, gap: spacing.sm },
        row({ justify: "evenly" }, ...cells.slice(0, UPPER_SLOTS)),
        row({ justify: "evenly", padding: [0, 50] }, ...cells.slice(UPPER_SLOTS)),
        group({ height: 44 }, power),
        baseLab,
        insetPanel({ flex: 1 }, emptyLab, scroller({ flex: 1 }, attrList)),
      ),
    ),
    footer({ height: 56 }, packBtn, autoBtn),
  );
  return { root, parts: { typeList, cells, power, baseLab, attrList, emptyLab, autoBtn, packBtn } };
});

/** The five slots of each type of cards, and what the cards in them give together. */
export class RandomCardSlotsView extends BaseUI<PartsOf<typeof slotsSkin>> {
  constructor() {
    super("RandomCardSlotsView", slotsSkin);
  }

  private get type(): number {
    // Falls back to type 0 while no tab is selected.
    return this.parts.typeList.selectedItem?.sonType ?? 0;
  }

  protected override initEvent(): void {
    const { typeList, cells, autoBtn, packBtn } = this.parts;
    this.addEnginEvent(typeList, "change", this.updateView);
    // Cells count from 0 but slots from 1, so the third cell opens slot 3. updateView must use the
    // same shift.
    for (const [index, cell] of cells.entries()) this.onTap(cell, () => this.openSlot(index + 1));
    this.onTap(autoBtn, this.offerBest);
    this.onTap(packBtn, () => void App.ui.open("RandomCardPackFrame"));
    this.refreshOn(RANDOM_CARD_EVENTS, this.updateView);
    // This check takes no type, so the dot is bound once here and updateView leaves it alone. The
    // dot of the other button depends on the selected type and is set there.
    bindRedPoint(packBtn, randomCardChecks.checkRandomPackEnterRed, [...RANDOM_CARD_EVENTS, ...HELD_COUNT_EVENTS]);
  }

  protected override initData(): void {
    this.parts.typeList.set({ items: cardTypes(), selectedIndex: 0 });
    TweenPlugin.showBtnTween(this.parts.packBtn);
    this.updateView();
  }

  private updateView(): void {
    const { parts, type } = this;
    const { rc } = App;
    // Each cell is set, also those without a card, as they may still show one of the type selected
    // before.
    for (const [index, cell] of parts.cells.entries()) cell.show(rc.cardIn(type, index + 1));
    const affixes = rc.getAllAttrByType(type).sort(sortByCap);
    parts.power.update(rc.getCapByType(type));
    parts.baseLab.text = AttributeUtil.getAttrArrByTemp(rc.getBaseAttrByType(type)).join(" ");
    parts.attrList.items = affixes;
    parts.emptyLab.visible = affixes.length === 0;
    showRedPoint(parts.autoBtn, randomCardChecks.checkRandomCampRed(type));
  }

  /** Says what is missing while the type is not open. */
  private isOpen(): boolean {
    const type = this.parts.typeList.selectedItem;
    // The answer is worked out anew at each tap. The tip needs a selected type to name its
    // condition, so without one none is shown.
    const isReached = PrivilegeHelp.isReachByTemp(type);
    if (type && !isReached) showTip("rc_locked", limitOf(type));
    return isReached;
  }

  private openSlot(slot: number): void {
    const { type } = this;
    const card = App.rc.cardIn(type, slot);
    // Type and slot are fixed at the tap, so the picked card goes to the slot that was opened. The
    // request names the card by its id, not by the tid that its kind shares.
    const place = ({ id }: RandomCard) => RandomCardMsgProxy.place(type, slot, id);
    // A filled slot can be changed even while its type is closed, as the god force may have fallen since.
    if (card) App.ui.popup(UIConst.PHANTOM_XIAN, RandomCardChangePop, null, card);
    else if (this.isOpen()) pickCard(App.rc.spareCards(type), place, type);
  }

  private offerBest(): void {
    // The order matters: a closed type gets only its tip, then a possible improvement is offered,
    // and only after that is it told apart whether the cards are already the best or there are
    // none.
    if (!this.isOpen()) return;
    if (App.rc.canImprove(this.type)) App.ui.popup(UIConst.PHANTOM_XIAN, RandomCardAutoPop, null, this.type);
    else if (App.rc.getAllCardByType(this.type).length > 0) showTip("rc_best");
    // Whoever has no card at all is told where they are found.
    else this.openSlot(1);
  }
}
