/*
 * Shows the list of suits and draws the selected one on the player's own figure, with its power,
 * rates, members and next grade. The list's selection decides what is shown: each redraw reads it
 * through `suit` and asks `App.turnSuits` for the grade, the members and the limits. `initData`
 * fills the list and picks a suit, `preData` may move that choice, and both end in `updateView`,
 * which hands the progress text and the buttons over to `showStep`. The two buttons send their
 * requests from callbacks given to `actOn`.
 */
import { ownerOf } from "@/advance/shared/growthOwners";
import { powerOf, withoutGodForce } from "@/advance/shared/rules/cardAttrs";
import { type FetterMember, FetterStep } from "@/advance/shared/rules/fetterProgress";
import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { BaseShowItem } from "@/advance/shared/views/fetters/BaseShowItem";
import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { SCROLL_STEP, scrollWhileHeld } from "@/widgets/lists/scrollWhileHeld";
import { cssColor } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { SuitMsgProxy } from "../SuitMsgProxy";
import { turnSuitSkin } from "./TurnSuitPopUI.skin";

const SUITS_IN_SIGHT = 3;

/** The looks of the members that have one, by the part of the figure. */
function outfitOf(members: readonly FetterMember[]): Record<string, string> {
  // A member without a card, without a card system or without a model string adds nothing here. If
  // two members dress the same part, the later one wins, because `Object.fromEntries` keeps the
  // last value of a key.
  const looks = members.flatMap(({ card }) => {
    const owner = card && ownerOf(card.masType).cards;
    const model = card && owner?.cardRow(card.sonType)?.modulstr;
    return owner && model ? [[owner.system.look.part, model]] : [];
  });
  return Object.fromEntries(looks);
}

/**
 * One member without a card, or whose owner has no cards, is enough to make this false. An empty
 * list counts as worn.
 */
const areWorn = (members: readonly FetterMember[]): boolean =>
  members.every(({ card }) => card && ownerOf(card.masType).cards?.isWorn(card.sonType));

/** With the god force, the list would cover the members. */
const listedAttrs = (suit: number, grade: number): MaybeAttrs => withoutGodForce(App.turnSuits.attrsOf(suit, grade));

/** The turn suits, and the selected one on the player's own figure, with its members and its next grade. */
export class TurnSuitPopUI extends BaseUI<PartsOf<typeof turnSuitSkin>> {
  constructor() {
    super("TurnSuitPopUI", turnSuitSkin);
  }

  private get suit(): UpgradeTemp | undefined {
    return this.parts.suitList.selectedItem;
  }

  /** Opens on a suit by its place in the list. */
  preData(index?: unknown): void {
    // Without a number, or with 0, the selection made by `initData` stands.
    if (typeof index !== "number" || !index) return;
    // The parts must exist before the list can be given a selection.
    this.ensureCreated();
    this.parts.suitList.set({ selectedIndex: index }).scrollToIndex(index);
    this.updateView();
  }

  protected override initEvent(): void {
    const { suitList, listScroller, leftBtn, rightBtn, mainBtn, turnBtn } = this.parts;
    this.addEnginEvent(suitList, "change", this.updateView);
    this.onTap(mainBtn, this.raise);
    this.onTap(turnBtn, this.wear);
    scrollWhileHeld(leftBtn, listScroller, -SCROLL_STEP);
    scrollWhileHeld(rightBtn, listScroller, SCROLL_STEP);
    // The model event matters as well as the suits' own ones: the figure is built on the player's
    // current look, and the wear button depends on what is worn.
    this.refreshOn([...App.turnSuits.events, GEvent.PLAYER_MODEL_CHANGE], this.updateView);
  }

  protected override initData(): void {
    const suits = App.turnSuits.suits();
    const growing = suits.findIndex(({ sonType }) => App.turnSuits.dot(sonType));
    const { suitList, leftBtn, rightBtn } = this.parts;
    // Opens on the first suit with a red dot. With none, `findIndex` gives -1, which `Math.max`
    // turns into 0, the first suit.
    suitList.set({ items: suits, selectedIndex: Math.max(0, growing) }).scrollToIndex(growing);
    // The arrows are there only when the list is longer than the view: hidden at 3 suits, shown at
    // 4.
    leftBtn.visible = rightBtn.visible = suits.length > SUITS_IN_SIGHT;
    this.updateView();
  }

  private updateView(): void {
    const { parts, suit } = this;
    const row = suit && App.turnSuits.shownRow(suit.sonType);
    // With nothing selected, or no row to show, the parts keep what they showed before.
    if (!suit || !row) return;
    const { turnSuits } = App;
    const { sonType } = suit;
    const grade = turnSuits.getSuitGrade(sonType);
    const members = turnSuits.members(sonType);
    // A suit that is not yet activated has grade 0 and is shown with the attributes of grade 1, as
    // a preview. The god force is still included here, since the power and its own label need it.
    const shown = turnSuits.attrsOf(sonType, Math.max(1, grade));
    // A rate missing from the row becomes 0, which hides its group further down.
    const [rate = 0, companionRate = 0] = numbersOf(row.p6);

    parts.namePlate.show(suit);
    parts.power.update(powerOf(shown));
    parts.godForce.value = shown?.god_force ?? 0;
    parts.nextLab.visible = rate > 0 && grade > 0 && !turnSuits.isAtTop(sonType);
    parts.rateGroup.visible = rate > 0;
    parts.rateNum.text = `a${rate}%`;
    parts.companionGroup.visible = companionRate > 0;
    parts.companionNum.text = `a${companionRate}%`;
    // Later entries win, so the suit's looks replace those of the player part by part. A part that
    // no member dresses keeps what the player wears now.
    const look = { ...App.player.model, sex: App.playerVo.sex, ...outfitOf(members) };
    FigureUtils.updateAvatar(look, parts.figure.figureView, HidePart.Mount);
    // The items are built anew on each refresh, so the old ones have to go first or they would
    // pile up.
    parts.memberGroup.disposeChildren();
    for (const member of members) parts.memberGroup.addChild(new BaseShowItem(member, turnSuits.stepOf(row)));
    this.showStep(suit, row, members);
  }

  private showStep({ sonType, name = "" }: UpgradeTemp, row: UpgradeTemp, members: readonly FetterMember[]): void {
    const { parts } = this;
    const { turnSuits } = App;
    const grade = turnSuits.getSuitGrade(sonType);
    const atTop = turnSuits.isAtTop(sonType);
    const awakens = turnSuits.stepOf(row) === FetterStep.Awake;
    const met = members.filter(({ ready }) => ready).length;
    // Fills the last three places of the progress texts. With 2 of 4 members ready it is
    // `Color.D`, 2 and 4; with 4 of 4 it is `Color.C`, 4 and 4.
    const count = [cssColor(met === members.length ? Color.C : Color.D), met, members.length] as const;
    const progress = awakens
      ? Language.getString("fetter4", name, ...count)
      : Language.getString("turnsuit_2", turnSuits.getNextNeedGrade(grade + 1), ...count);
    const label = awakens ? "fetter1" : "public088";

    // Sets the current grade against the following one, such as 2 against 3. At the top there is
    // no following grade, so nothing is passed to compare with.
    parts.attrs.compare(listedAttrs(sonType, grade), atTop ? undefined : listedAttrs(sonType, grade + 1));
    // At grade 0 the activation text replaces the progress text, whatever kind the step is; the
    // button's label below follows the same split.
    parts.proLab.set({ visible: !atTop, richText: grade > 0 ? progress : Language.getString("turnsuit_1", ...count) });
    parts.mainBtn.set({ visible: !atTop, label: Language.getString(grade > 0 ? label : "public012") });
    parts.maxLab.visible = atTop;
    const isWorn = areWorn(members);
    parts.turnBtn.set({
      visible: grade > 0,
      enabled: !isWorn,
      label: Language.getString(isWorn ? "turnsuit_worn" : "turnsuit_wear"),
    });
    parts.actImg.visible = grade > 0;
    showRedPoint(parts.mainBtn, turnSuits.dot(sonType));
  }

  private raise(): void {
    const { suit } = this;
    if (!suit) return;
    // Chosen from the grade held at the tap, before anything is sent: grade 0 means an activation,
    // anything above it a further grade.
    const banner = App.turnSuits.getSuitGrade(suit.sonType) > 0 ? SuccessTips.jinjie : SuccessTips.jihuo;
    actOn(App.turnSuits.raise(suit.sonType), () => {
      // The effect starts before the request leaves, so it does not wait for an answer from the
      // server.
      SuccessTips.playEffect(banner);
      SuitMsgProxy.requestActive(suit.sonType);
    });
  }

  private wear(): void {
    const { suit } = this;
    if (!suit) return;
    actOn(App.turnSuits.wear(suit.sonType), () => {
      showTip("imm7");
      SuitMsgProxy.requestTurnSuit(suit.sonType);
    });
  }
}
