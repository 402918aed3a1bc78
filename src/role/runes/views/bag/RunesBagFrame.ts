/*
 * Lists the player's runes and levels up the selected one. Opening the page, a tap on a rune and
 * the rune events all lead to updateView, which settles the selection, fills the list and passes
 * the rune to showRune. An upgrade only sends a request; the page changes when the events that
 * follow bring it back to updateView.
 */
import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { fixedAttrsOf } from "../../attributes";
import { RuneGoods } from "../../protocol";
import { RuneMsgProxy } from "../../RuneMsgProxy";
import { RUNE_EVENTS, runeChecks } from "../../redPoints";
import { levelOf, upgradeCost } from "../../rules";
import { inRows } from "../runeCells";
import { fixedAttrLines } from "../runeTexts";
import { runesBagSkin } from "./RunesBagFrame.skin";

const LEAST_ROWS = 4;

/** All the player's runes, and the level-up of the one selected. */
export class RunesBagFrame extends BaseUI<PartsOf<typeof runesBagSkin>> {
  /** The selection follows the rune, since a level-up may change its place in the list. */
  private selected: GoodsInfo | undefined;

  constructor() {
    super("RunesBagFrame", runesBagSkin);
  }

  protected override initEvent(): void {
    const { runeList, upgradeBtn } = this.parts;
    this.onTap(upgradeBtn, this.upgrade);
    this.refreshOn(RUNE_EVENTS, this.updateView);
    runeList.on("itemTap", (index) => {
      // A tap on a cell that holds no rune keeps the current selection.
      this.selected = runeList.items[index] ?? this.selected;
      this.updateView();
    });
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { runeList, infoGroup, emptyTip } = this.parts;
    const { runes } = App.rune;
    // The match is by object identity. A rune that has left the list gives way to the first one,
    // and an empty list leaves nothing selected.
    const rune = runes.find((candidate) => candidate === this.selected) ?? runes[0];
    this.selected = rune;
    runeList.items = inRows(runes, LEAST_ROWS);
    // The index comes from runes but is used on the list made by inRows, so the runes have to stay
    // at the front there and in the same order.
    runeList.selectedIndex = rune ? runes.indexOf(rune) : -1;
    infoGroup.visible = rune !== undefined;
    emptyTip.visible = !rune;
    if (rune) this.showRune(rune);
  }

  private showRune(rune: GoodsInfo): void {
    const { details, costGroup, costTxt, upgradeBtn } = this.parts;
    const { ae } = App.rune;
    const level = levelOf(rune);
    // Undefined for an essence rune or one at level 100. The next-level lines then give way to a
    // fixed text, and the cost and button are switched off below.
    const cost = upgradeCost(rune);
    const nextLines = [Language.getString("rune_next"), ...fixedAttrLines(fixedAttrsOf(rune, level + 1))];
    details.show(rune, {
      powerKey: "public018",
      grade: Language.getString("public013", level),
      next: cost === undefined ? Language.getString("public014") : nextLines.join("\n"),
    });
    costGroup.visible = upgradeBtn.enabled = cost !== undefined;
    // The dot asks for more than the button does: the rune must also be inlaid. A spare can thus
    // be upgraded without a dot.
    showRedPoint(upgradeBtn, runeChecks.checkSingleRuneUpgrade(rune));
    if (cost === undefined) return;
    costTxt.richText = Language.getString("public108", ae >= cost ? Color.s41ff28 : Color.sff2d2d, ae, cost);
  }

  private upgrade(): void {
    if (!this.selected) return;
    // With a cost of 50 and 30 essence held, 20 are missing and the player is shown where to get
    // them. At 0 or below the request goes out.
    const missing = (upgradeCost(this.selected) ?? 0) - App.rune.ae;
    if (missing > 0) OutputAlert.show(RuneGoods.essence, missing);
    else RuneMsgProxy.sendUpGrade(this.selected.id);
  }
}
