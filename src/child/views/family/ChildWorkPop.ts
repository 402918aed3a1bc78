/*
 * Lets the player pick a child from a row of cards and send it to work or call it back. The
 * selected card drives everything else: updateView dresses the figure, fills the gear slots and
 * the power, and shows one of the two buttons. The buttons only send a request; the view changes
 * when the birth event arrives and workChanged runs. A place may be given through preData; without
 * one, the first free place is looked up when the child is sent.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { BaseCardItem, type CardEntry } from "@/advance/shared/views/cards/BaseCardItem";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { popOver } from "@/advance/shared/views/popOver";
import { CardAttrPop } from "@/advance/shared/views/popups/CardAttrPop";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, column, group, list, type PartsOf, scroller, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { sealedName } from "@/widgets/names/SealedName";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, footer, primaryButton, quietButton, roundButton, spacing } from "@/widgets/theme";
import { ChildMsgProxy } from "../../model/ChildMsgProxy";
import { ChildType, GEAR_KEY } from "../../model/protocol";
import { ChildClothPop } from "../gear/ChildClothPop";
import { dressFigure } from "../gear/dressFigure";
import { GearSlot } from "../gear/GearSlot";

const WIDTH = 510;
const STAGE_HEIGHT = 320;

/**
 * Cards with index 0 to 11 rise in one after another; the cards after them appear at once, so a
 * long list does not keep the player waiting.
 */
const LAST_RISING_CARD = 11;

/** A child to choose, ticked while it works. */
class ChildWorkCardItem extends BaseCardItem {
  protected override initView(): void {
    if (this.itemIndex <= LAST_RISING_CARD) TweenPlugin.showListItemTween(this, this.itemIndex);
  }

  protected override dataChanged(entry: CardEntry): void {
    super.dataChanged(entry);
    // The tick follows the child's work state, not which card is selected.
    this.parts.wearImg.visible = App.child.isWork(entry.card.sonType);
  }

  /**
   * Cards in this list never carry a red point, since it is for choosing and not for upgrading.
   */
  protected override checkRedPoint(): boolean {
    return false;
  }
}

const workPopSkin = skin("ChildWorkPop", () => {
  const figure = cardFigure({ horizontalCenter: 0, bottom: 26 });
  const namePlate = sealedName({ horizontalCenter: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -6 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 0 });
  const slots = [new GearSlot(ChildType.Weapon), new GearSlot(ChildType.Wing)];
  const worn = column({ right: 0, top: 0, gap: spacing.sm }, ...slots);
  const stage = group({ height: STAGE_HEIGHT }, frameBone(CENTER), figure, namePlate, power, attrBtn, worn);
  const childList = list({ renderer: ChildWorkCardItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  const restBtn = quietButton("child_rest");
  const workBtn = primaryButton("child_work");
  const frameGroup = popGroup(
    "child2",
    { width: WIDTH },
    caption("child3", { textAlign: "center" }),
    stage,
    scroller({ height: CARD_CELL.height }, childList),
    footer(restBtn, workBtn),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, figure, namePlate, power, attrBtn, slots, childList, restBtn, workBtn },
  };
});

/** Chooses the child that works in a place, or in the first free one. */
export class ChildWorkPop extends BasePopFrame<PartsOf<typeof workPopSkin>> {
  /**
   * 0 means that no place was asked for, so real places have to be numbered from 1.
   */
  private place = 0;
  /** Each of the two buttons takes the other's place, where a double tap would undo what it has done. */
  private readonly guard = new TapGuard();

  constructor() {
    super("ChildWorkPop", workPopSkin);
  }

  override preData(place: number): void {
    this.place = place;
  }

  protected override initEvent(): void {
    const { attrBtn, slots, childList, restBtn, workBtn } = this.parts;
    this.addEnginEvent(childList, "change", this.updateView);
    // subType is read inside the handlers, so each tap acts on the card that is selected then.
    this.onTap(attrBtn, () => popOver(CardAttrPop, this.subType, App.child));
    for (const slot of slots) this.onTap(slot, () => popOver(ChildClothPop, this.subType));
    // Child 0 empties the place. The place is looked up from the selected child, because the child
    // may work elsewhere than in the place the pop-up was opened for.
    this.onTap(restBtn, () => this.guard.accept() && ChildMsgProxy.sendWork(App.child.family.placeOf(this.subType), 0));
    this.onTap(workBtn, () => this.guard.accept() && this.sendToWork());
    // The birth event is also what this pop-up waits for after a change of work.
    this.refreshOn([GEvent.CHILD_BIRTH], this.workChanged);
  }

  /** Begins at a child that is free to work. */
  protected override initData(): void {
    const { childList } = this.parts;
    const cards = App.child;
    childList.items = cards.activeCards().map((card) => ({ cards, card }));
    // When every child is at work, findIndex gives -1 and Math.max turns it into the first card.
    // With the first two at work and the third idle, index 2 is selected.
    childList.selectedIndex = Math.max(
      0,
      childList.items.findIndex(({ card }) => !cards.isWork(card.sonType)),
    );
    childList.scrollToIndex(childList.selectedIndex);
    this.updateView();
  }

  private get subType(): number {
    // 0 stands for no selection, as when the player has no active child.
    return this.parts.childList.selectedItem?.card.sonType ?? 0;
  }

  /** The place that the pop-up was opened for is taken once: the next child goes to the next place. */
  private workChanged(): void {
    // If the pop-up was opened for place 2 and that place is now filled, the wish is dropped, and
    // the next child goes wherever freePlace() points. Kept, it would send the next child to the
    // filled place again.
    if (App.child.family.atWork()[this.place]) this.place = 0;
    this.updateView();
  }

  private updateView(): void {
    const { figure, namePlate, power, slots, childList, restBtn, workBtn } = this.parts;
    const card = childList.selectedItem?.card;
    // With no card selected the view is left as it stands.
    if (!card) return;
    const { family } = App.child;
    const isWorking = App.child.isWork(card.sonType);
    // A child that has never been dressed may have no gear record; the empty object then makes
    // both slots show as empty.
    const gear = family.record.gear[card.sonType] ?? {};
    dressFigure(figure, card, gear);
    for (const slot of slots) slot.show(gear[GEAR_KEY[slot.type]]);
    namePlate.show(card);
    power.update(family.powerOf(card.sonType));
    restBtn.visible = isWorking;
    workBtn.visible = !isWorking;
  }

  private sendToWork(): void {
    // The place asked for comes first. freePlace() steps in when it is 0, and a 0 from there as
    // well means that all places are taken, so the tip is shown and nothing is sent.
    const place = this.place || App.child.freePlace();
    if (place) ChildMsgProxy.sendWork(place, this.subType);
    else showTip("child_work_full");
  }
}
