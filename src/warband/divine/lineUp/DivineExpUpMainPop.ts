/*
 * Shows the whole line-up with its god force and attributes, and lets the player fill it at one
 * press. updateView reads places and strength from App.dem, both on opening and on each
 * DEXPEDITION_UPBATTLE event, so the handlers send requests and leave the display to that event.
 * The god force shown last is remembered, so that a later change can roll from the old number to
 * the new one. Tapping a place opens the popup that chooses fighters of its kind.
 */
import { godForceView } from "@/advance/godforce/views/GodForceView";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Ease, group, type PartsOf, row, skin, Tween, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { FightViewRollingPlugin } from "@/widgets/numbers/FightViewRollingPlugin";
import { bodyText, footer, gainText, heading, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { DivineExpeditionMsgProxy } from "../DivineExpeditionMsgProxy";
import { FIGHTER_KINDS, type FighterKind } from "../protocol";
import { divineChecks, LINE_UP_EVENTS } from "../redPoints";
import { DivineExpFightPop, isOpen } from "./DivineExpFightPop";
import { FighterPlaceItem } from "./FighterPlaceItem";
import { kindTexts } from "./fighterLooks";
import { legionText } from "./legionText";
import { placeEntries } from "./placeEntries";

const COLUMNS = 5;

const popSkin = skin("DivineExpUpMainPop", () => {
  const godForce = godForceView();
  // Starts invisible and stays out of the layout, in a group of zero width, so the gain can appear
  // beside the number without pushing it aside.
  const gainTxt = gainText({ alpha: 0, wordWrap: false, size: 24, bold: true, includeInLayout: false });
  const attrTxt = bodyText({ textAlign: "center" });
  // One list for each kind, in the order of FIGHTER_KINDS. The sections, the tap handlers and
  // updateView all pair a list with its kind by index, so the order must stay the same.
  const placeLists = FIGHTER_KINDS.map(() =>
    tileList({ renderer: FighterPlaceItem, columns: COLUMNS, gap: 6, justify: "center" }),
  );
  const sections = FIGHTER_KINDS.flatMap((kind, index) => {
    const places = placeLists[index];
    return places ? [heading(kindTexts[kind].label), row({ justify: "center" }, places)] : [];
  });
  const onekeyBtn = primaryButton("child4");
  const frameGroup = popGroup(
    "divineExp2",
    { gap: spacing.sm },
    row(
      { justify: "center", gap: spacing.sm },
      bodyText("dexp_force", { wordWrap: false }),
      godForce,
      group({ width: 0, height: 30 }, gainTxt),
    ),
    insetPanel(heading("store043"), attrTxt),
    ...sections,
    footer(onekeyBtn),
  );
  return { root: frameGroup, parts: { frameGroup, godForce, gainTxt, attrTxt, placeLists, onekeyBtn } };
});

/** The player's legion for the expedition, and what it is worth. */
export class DivineExpUpMainPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private readonly roll = new FightViewRollingPlugin();
  /** The god force that was last shown. */
  private shown = 0;

  constructor() {
    super("DivineExpUpMainPop", popSkin);
    // Ties the rolling plugin to the popup's life, so that it is disposed of along with it.
    this.own(() => this.roll.dispose());
  }

  protected override initEvent(): void {
    const { placeLists, onekeyBtn } = this.parts;
    for (const [index, kind] of FIGHTER_KINDS.entries()) {
      const places = placeLists[index];
      // The index of the tapped place is ignored: filled or empty, it leads to the page of its
      // kind.
      if (places) this.addEnginEvent(places, "itemTap", () => this.choose(kind));
    }
    this.onTap(onekeyBtn, this.__onekeyBtnHandler);
    bindRedPoint(onekeyBtn, divineChecks.checkDexpUpBattleRP, LINE_UP_EVENTS);
    this.refreshOn([GEvent.DEXPEDITION_UPBATTLE], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private choose(kind: FighterKind): void {
    // With the tip flag set, isOpen itself tells the player why a closed kind can't be chosen.
    if (isOpen(kind, true)) App.ui.popup(null, DivineExpFightPop, null, kind);
  }

  private updateView(): void {
    const { placeLists, attrTxt } = this.parts;
    for (const [index, kind] of FIGHTER_KINDS.entries()) {
      placeLists[index]?.set({ items: placeEntries(kind) });
    }
    const { cap, attrs } = App.dem.getGodForce();
    attrTxt.text = legionText(attrs);
    this.showGodForce(cap);
  }

  /**
   * Rolls only between two different numbers when the old one isn't 0. The first display sets 1000
   * at once; a change to 1200 rolls up and shows +200; a fall to 900 rolls down with no gain text.
   */
  private showGodForce(cap: number): void {
    const { godForce } = this.parts;
    const before = this.shown;
    // Stored before the early return, so that the first number shown becomes the start of the next
    // roll.
    this.shown = cap;
    if (before === 0 || before === cap) {
      godForce.value = cap;
      return;
    }
    const update = (value: number) => {
      godForce.value = value;
    };
    this.roll.play({ update }, before, cap);
    if (cap > before) this.showAddFightNum(cap - before);
  }

  /** The gain slams down beside the number, and rises away. */
  private showAddFightNum(gain: number): void {
    // Puts back what an earlier run has changed, since that run ends faded out and shifted up, or
    // may have been cut short.
    const gainTxt = this.parts.gainTxt.set({ text: `+${gain}`, alpha: 1, zoom: 2, shiftY: 0 });
    // A run lasts 1040 ms (80 + 120 + 600 + 240). If another gain comes within that time, the old
    // tween would go on changing the same properties.
    Tween.removeTweens(gainTxt);
    Tween.get(gainTxt)
      .to({ zoom: 0.9 }, 80, Ease.quartIn)
      .to({ zoom: 1 }, 120)
      .wait(600)
      .to({ shiftY: -25, alpha: 0 }, 240);
  }

  /** The best of every kind. */
  private __onekeyBtnHandler(): void {
    // Kinds that can't be bettered are left out of the request. If only the companions could be
    // stronger, it holds the companions' list alone.
    const poorer = FIGHTER_KINDS.filter(divineChecks.isLineUpPoorer);
    if (poorer.length > 0) {
      DivineExpeditionMsgProxy.sendLineUp(
        Object.fromEntries(poorer.map((kind) => [kind, App.dem.getBestLineUp(kind)])),
      );
    }
    // With nothing to improve, this tells a line-up that has fighters from one that has none. The
    // tip also tests poorer, so it doesn't depend on the list already holding what was just sent.
    const hasAnybody = FIGHTER_KINDS.some((kind) => App.dem.getFightList(kind).length > 0);
    showTip(poorer.length > 0 || hasAnybody ? "divineExp6" : "dexp_no_elite");
  }
}
