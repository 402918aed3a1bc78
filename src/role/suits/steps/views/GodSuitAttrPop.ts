/*
 * Lists the summed attributes of one tab for one suit, both handed over in preData before the
 * frame draws. A tab with a track takes its attributes from there; the step tab has none and adds
 * up worn pieces and suit lines instead.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { SuitTab } from "../../protocol";
import { FAMILY_LOOKS } from "./familyLooks";

/** The sum of what one tab of a step family gives. */
export class GodSuitAttrPop extends AttrbutBaseFrame {
  private tab: SuitTab = SuitTab.Step;
  private suit = App.equip.god;

  override preData(tab: SuitTab, suit = App.equip.god): void {
    this.tab = tab;
    this.suit = suit;
    // Tab and suit are stored first because updateView reads both.
    super.preData();
  }

  protected override updateView(): void {
    const { suit } = this;
    const lineAttrs = FAMILY_LOOKS[suit.family.key].summedLines.map((line) => suit.lineAttrs(line));
    this.parts.titleLab.text = Language.getString("godsuit17");
    this.showAttr(suit.trackOf(this.tab)?.attrs() ?? [...suit.pieceAttrs(), ...lineAttrs]);
  }
}
