/*
 * Dresses children in weapons and wings on a local Wardrobe, so that trying things on sends no
 * request. Three choices meet in updateView: the selected child, the selected gear tab and what
 * the wardrobe says the child wears. Taps on a piece, on a worn slot or on the button for all
 * change the wardrobe first and then redraw. On closing, sendDress passes on the collected changes
 * in a single request.
 */
import type { CardManager } from "@/advance/shared/CardManager";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, FILL, group, list, type PartsOf, row, scroller, skin, ToggleButtonGroup, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { ARROWS_HEIGHT, betweenArrows } from "@/widgets/lists/betweenArrows";
import { caption, footer, insetPanel, primaryButton, spacing, subTabButton } from "@/widgets/theme";
import { ChildMsgProxy } from "../../model/ChildMsgProxy";
import { ChildType, GEAR_KEY, type GearType } from "../../model/protocol";
import { Wardrobe } from "../../model/Wardrobe";
import { dressFigure } from "./dressFigure";
import { GearSlot } from "./GearSlot";
import { GearTile, type TileEntry } from "./GearTile";

const WIDTH = 510;
const STAGE_HEIGHT = 412;
/**
 * The arrows around the list take their height from the stage, so that the list with its arrows is
 * as tall as the figure beside it.
 */
const CHILDREN = { width: 82, height: STAGE_HEIGHT - ARROWS_HEIGHT } as const;
const COLUMNS = 5;
const GEAR_HEIGHT = 128;

interface GearKind {
  type: GearType;
  hint: string;
  none: string;
}

/**
 * The order has to match the two tab buttons and the two slots, because all three are linked by
 * index: 0 for weapons, 1 for wings.
 */
const KINDS: readonly [GearKind, GearKind] = [
  { type: ChildType.Weapon, hint: "child13", none: "children46" },
  { type: ChildType.Wing, hint: "child14", none: "children47" },
];

const clothPopSkin = skin("ChildClothPop", () => {
  const figure = cardFigure({ horizontalCenter: 0, bottom: 40 });
  const childList = list({ renderer: GearTile, requireSelection: true, gap: spacing.xs });
  const [weaponBtn, wingBtn] = [subTabButton("child11"), subTabButton("child12")];
  const hintLab = caption({ textAlign: "center" });
  const equipList = tileList({ renderer: GearTile, columns: COLUMNS, gap: 6, justify: "start" });
  const emptyTxt = caption({ textAlign: "center", horizontalCenter: 0, verticalCenter: 0 });
  const slots = [new GearSlot(ChildType.Weapon), new GearSlot(ChildType.Wing)];
  const onekeyBtn = primaryButton("child15");
  const worn = column({ right: 0, top: 0, gap: spacing.sm }, ...slots);
  const frameGroup = popGroup(
    "child10",
    { width: WIDTH },
    row(
      { gap: spacing.md },
      betweenArrows(scroller(CHILDREN, childList)),
      group({ flex: 1, height: STAGE_HEIGHT }, figure, worn),
    ),
    row({ justify: "center", gap: spacing.sm }, weaponBtn, wingBtn),
    hintLab,
    group({ height: GEAR_HEIGHT }, insetPanel({ ...FILL, padding: 8 }, scroller({ flex: 1 }, equipList)), emptyTxt),
    footer(onekeyBtn),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, figure, childList, weaponBtn, wingBtn, hintLab, equipList, emptyTxt, slots, onekeyBtn },
  };
});

/** Dresses the children. What was changed is sent when the pop-up closes. */
export class ChildClothPop extends BasePopFrame<PartsOf<typeof clothPopSkin>> {
  private readonly wardrobe = new Wardrobe(App.child.family.record.gear);
  /**
   * Field initialisers run after the base constructor, which is why the buttons in this.parts can
   * be used here.
   */
  private readonly kinds = new ToggleButtonGroup([this.parts.weaponBtn, this.parts.wingBtn]);
  private firstChild = 0;

  constructor() {
    super("ChildClothPop", clothPopSkin);
    this.own(() => this.sendDress());
  }

  /** @param child The one to dress first; 0 for any. */
  override preData(child: number): void {
    this.firstChild = child;
  }

  protected override initEvent(): void {
    const { childList, equipList, slots, onekeyBtn } = this.parts;
    this.kinds.on("change", this.updateView, this);
    // The toggle group is wired by hand, so its listener has to be removed by hand as well.
    this.own(() => this.kinds.off("change", this.updateView, this));
    this.addEnginEvent(childList, "change", this.updateView);
    // Listens to taps and not to a change of selection, because a second tap on the same piece has
    // to count: it takes the piece off.
    this.addEnginEvent(equipList, "itemTap", (index) => this.wear(equipList.items[index]));
    for (const [index, slot] of slots.entries()) this.onTap(slot, () => this.openSlot(index));
    this.onTap(onekeyBtn, this.dressAll);
  }

  protected override initData(): void {
    const { childList } = this.parts;
    // The tick marks worn gear, so it stays off in the list of children.
    childList.items = strongest(App.child).map((card) => ({ card, worn: false }));
    const first = childList.items.findIndex(({ card }) => card.sonType === this.firstChild);
    // A child that is not in the list gives -1, which becomes 0: the strongest child is shown
    // first.
    childList.selectedIndex = Math.max(0, first);
    childList.scrollToIndex(childList.selectedIndex);
    // Nothing here calls updateView; the first drawing hangs on the change events wired in
    // initEvent.
    this.kinds.selectedIndex = 0;
  }

  private get kind() {
    // The fallback covers the time when no tab is selected and the index matches no entry.
    return KINDS[this.kinds.selectedIndex] ?? KINDS[0];
  }

  private get curChild(): UpgradeTemp | undefined {
    return this.parts.childList.selectedItem?.card;
  }

  private updateView(): void {
    const { figure, hintLab, equipList, emptyTxt, slots } = this.parts;
    const { kind, curChild, wardrobe } = this;
    if (!curChild) return;
    const gear = wardrobe.gearOf(curChild.sonType);
    // The id of the piece worn in the current tab's slot; the one tile with this id gets the tick.
    const worn = gear[GEAR_KEY[kind.type]];
    dressFigure(figure, curChild, gear);
    hintLab.text = Language.getString(kind.hint);
    equipList.items = strongest(App.child.gear(kind.type)).map((card) => ({ card, worn: card.sonType === worn }));
    emptyTxt.set({ visible: equipList.items.length === 0, text: Language.getString(kind.none) });
    for (const slot of slots) slot.show(gear[GEAR_KEY[slot.type]]);
  }

  /** Shows what there is for a slot, and takes off what the child has on there. */
  private openSlot(kind: number): void {
    // The tab has to change first, since both the check below and wear() read the gear type from
    // it. In the other order, a tap on the wing slot could take off the weapon.
    this.kinds.selectedIndex = kind;
    const { sonType = 0 } = this.curChild ?? {};
    if (this.wardrobe.gearOf(sonType)[GEAR_KEY[this.kind.type]]) this.wear();
  }

  /** A piece that the child has on already comes off, and so does any without a piece. */
  private wear(piece?: TileEntry): void {
    if (!this.curChild) return;
    // 0 takes the piece off. A tap on piece 7 sends 7 if the child does not wear it and 0 if it
    // does; a call without a piece also gives 0.
    this.wardrobe.wear(this.curChild.sonType, this.kind.type, piece && !piece.worn ? piece.card.sonType : 0);
    this.updateView();
  }

  private dressAll(): void {
    // Each list holds ids with the strongest first, and the wardrobe gets them in that order. Both
    // gear types are dealt out, whichever tab is open.
    const [children, weapons, wings] = [App.child, App.child.weapons, App.child.wings].map((cards) =>
      strongest(cards).map(({ sonType }) => sonType),
    );
    if (!children) return;
    this.wardrobe.dressAll(children, ChildType.Weapon, weapons ?? []);
    this.wardrobe.dressAll(children, ChildType.Wing, wings ?? []);
    this.updateView();
  }

  private sendDress(): void {
    const changes = this.wardrobe.changes();
    // Closing without a change sends nothing.
    if (changes.length > 0) ChildMsgProxy.sendDress(changes);
  }
}

function strongest(cards: CardManager): UpgradeTemp[] {
  // A positive difference moves b forward, so a power of 300 comes before 120. sort() works in
  // place, so activeCards() has to return an array that may be reordered.
  return cards.activeCards().sort((a, b) => cards.cardPower(b) - cards.cardPower(a));
}
