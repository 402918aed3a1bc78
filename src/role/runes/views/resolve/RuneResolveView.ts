/*
 * Lets the player choose spare runes to break down and shows what the choice would yield. The
 * chosen ids are kept in App.rune.resolveArr: a tapped cell edits it directly, while every choice
 * made by the page goes through choose, which rewrites it and rebuilds the list. RUNE_EVENTS run
 * updateChoice, which carries the present choice over and adds essence runes that are new.
 * Resolving sends the ids and empties the choice.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sumOf } from "@/core/utils/lists";
import { CENTER, FILL, group, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, caption, footer, hint, insetPanel, page, primaryButton, secondaryButton } from "@/widgets/theme";
import { RuneOp } from "../../protocol";
import { RuneMsgProxy } from "../../RuneMsgProxy";
import { hasEssenceRune, isCrowded, RUNE_EVENTS, tabChecks } from "../../redPoints";
import { isEssenceRune, randomAttrCount, resolveYield } from "../../rules";
import { GRID, inRows } from "../runeCells";
import { RuneResolveItem } from "./RuneResolveItem";

const LEAST_ROWS = 6;

const resolveSkin = skin("RuneResolveView", () => {
  const runeList = tileList({ ...GRID, renderer: RuneResolveItem });
  const emptyTip = emptyListTip("rune040", CENTER);
  const yieldTxt = bodyText();
  const heldTxt = caption();
  const plainBtn = secondaryButton("rune_choose_plain");
  const confirmBtn = primaryButton("rune_tab_resolve");
  const root = page(
    group({ flex: 1 }, scroller(FILL, runeList), emptyTip),
    insetPanel(row({ justify: "between" }, yieldTxt, heldTxt), hint("rune_resolve_note")),
    footer(plainBtn, confirmBtn),
  );
  return { root, parts: { runeList, emptyTip, yieldTxt, heldTxt, plainBtn, confirmBtn } };
});

/**
 * Such runes are resolved without a question; a single other rune in the choice makes resolve ask
 * first.
 */
const isPlain = (rune: GoodsInfo) => isEssenceRune(rune) || randomAttrCount(rune.quality) === 0;

/** What one tap chooses. */
function plainSpares(): GoodsInfo[] {
  // Runes worth inlaying are held back even when they are plain. The player can still tap them one
  // by one.
  const kept = App.rune.worthInlaying;
  return App.rune.spares.filter((rune) => isPlain(rune) && !kept.includes(rune));
}

/**
 * Filters the spares instead of looking up the ids, so an id whose rune is no longer spare drops
 * out of the yield, the message and the next choice.
 */
const chosenRunes = () => App.rune.spares.filter(({ id }) => App.rune.resolveArr.includes(id));

function announceResolved(): void {
  // A count that is undefined is announced as 0.
  const { runes = 0, essence = 0 } = App.rune.fRuneInfo;
  showTip("rune_resolved", runes, essence);
}

/** Breaks spare runes down into essence. */
export class RuneResolveView extends BaseUI<PartsOf<typeof resolveSkin>> {
  /** The essence runes that have been chosen once, as the player may have thought better of it. */
  private readonly offered = new Set<number>();

  constructor() {
    super("RuneResolveView", resolveSkin);
  }

  protected override initEvent(): void {
    const { runeList, plainBtn, confirmBtn } = this.parts;
    // Cancels the list's own selection, since the choice is kept in resolveArr and in the cells.
    runeList.on("changing", (event) => event.preventDefault());
    // Relies on the cell's handler running before the list's: toggle changes resolveArr, and the
    // yield is then counted from it.
    this.onTap(runeList, this.showYield);
    this.onTap(plainBtn, this.addPlain);
    this.onTap(confirmBtn, this.resolve);
    this.refreshOn(RUNE_EVENTS, this.updateChoice);
    this.addGevent(GEvent.FRUNE_INFO_UPDATE, announceResolved);
  }

  protected override initData(): void {
    // The array is shared through App, so ids from an earlier visit must go before updateChoice
    // merges into it.
    App.rune.resolveArr = [];
    this.updateChoice();
  }

  /** Essence runes come chosen, also those that another page brings while this one waits behind it. */
  private updateChoice(): void {
    // If rune 5 came chosen and the player tapped it away, the next event finds 5 in offered and
    // does not choose it again.
    const arrived = App.rune.spares.filter((rune) => isEssenceRune(rune) && !this.offered.has(rune.id));
    for (const { id } of arrived) this.offered.add(id);
    this.choose([...chosenRunes(), ...arrived]);
  }

  private addPlain(): void {
    const plain = plainSpares();
    // The Set keeps a plain rune that was already chosen from being listed twice.
    if (plain.length > 0) this.choose([...new Set([...chosenRunes(), ...plain])]);
    else showTip("rune_no_plain");
  }

  private choose(runes: readonly GoodsInfo[]): void {
    // Has to be written before showYield runs, as that reads the choice back from resolveArr.
    App.rune.resolveArr = runes.map(({ id }) => id);
    const { runeList, emptyTip } = this.parts;
    const owned = App.rune.runes;
    emptyTip.visible = owned.length === 0;
    // With no runes at all, 0 rows are asked for and the tip stands alone. Otherwise the least is
    // 6 rows of 5, so 3 runes are followed by 27 null cells, which get neither mark.
    runeList.items = inRows(owned, owned.length > 0 ? LEAST_ROWS : 0).map((info) => ({
      info,
      has: info !== null && App.rune.isInlaid(info),
      state: info !== null && runes.includes(info),
    }));
    this.showYield();
  }

  private showYield(): void {
    const essence = sumOf(chosenRunes(), resolveYield);
    this.parts.yieldTxt.richText = Language.getString("rune065", essence);
    this.parts.heldTxt.richText = Language.getString("rune_essence_held", App.rune.ae);
    this.markNextStep();
  }

  /** Where plain runes are in the way of new ones, they are chosen first. */
  private markNextStep(): void {
    const { plainBtn, confirmBtn } = this.parts;
    // True when no essence rune is there, nothing is chosen yet and plain spares exist. It enters
    // the two checks below with opposite signs, so at most one button has a red dot.
    const choosesFirst = !hasEssenceRune() && chosenRunes().length === 0 && plainSpares().length > 0;
    showRedPoint(plainBtn, choosesFirst && isCrowded());
    showRedPoint(confirmBtn, !choosesFirst && tabChecks.resolve());
  }

  private resolve(): void {
    const runes = chosenRunes();
    // Taken at the tap, so the message carries the runes the player was asked about even if the
    // choice changes while the question is open.
    const ids = runes.map(({ id }) => id);
    const confirm = () => {
      RuneMsgProxy.sendRune(RuneOp.Resolve, 0, 0, ids);
      this.choose([]);
    };
    // Must come first: every is true for an empty array, and an empty choice would be sent.
    if (runes.length === 0) showTip("rune_choose_first");
    else if (runes.every(isPlain)) confirm();
    else Alert.show(Language.getString("rune_resolve_fine"), { confirm });
  }
}
