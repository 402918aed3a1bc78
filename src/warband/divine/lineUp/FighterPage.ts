/*
 * Lets the player set up the line-up for one kind of fighter: the places above, the owned fighters
 * below. Taps turn into requests through the message proxy, and the page redraws on
 * DEXPEDITION_UPBATTLE. Drawing uses the model's fight list, but the taps work from its latest
 * list, which also counts what has been sent and not yet answered. Without that difference, quick
 * taps would each start from an outdated line-up.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { SkgmUpBtnItem } from "@/shikigami/lineup/views/SkgmUpBtnItem";
import { slotOf } from "@/shikigami/model/rules";
import { listFor } from "@/widgets/rows/listFor";
import { caption, footer, hint, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { DivineExpeditionMsgProxy } from "../DivineExpeditionMsgProxy";
import { FighterKind } from "../protocol";
import { divineChecks } from "../redPoints";
import { FighterItem } from "./FighterItem";
import { FighterPlaceItem } from "./FighterPlaceItem";
import { kindTexts } from "./fighterLooks";
import { placeEntries } from "./placeEntries";

const COLUMNS = 5;
const ALL_ELEMENTS = 0;
/**
 * The entry for all elements comes first, so index 0 in initData selects the unfiltered view.
 */
const ELEMENTS = [ALL_ELEMENTS, 1, 2, 3, 4, 5, 6];

const pageSkin = skin("FighterPage", () => {
  const placeList = tileList({ renderer: FighterPlaceItem, columns: COLUMNS, gap: 6, justify: "center" });
  const typeList = list({ renderer: SkgmUpBtnItem, horizontal: true, gap: spacing.sm, requireSelection: true });
  const typeRow = row({ justify: "center" }, typeList);
  const ownList = tileList({ renderer: FighterItem, columns: COLUMNS, gap: 6, justify: "start" });
  // Lies centred over the list of owned fighters in the same group, and shows only when that list
  // is empty.
  const emptyTxt = caption("shikigami_slot_empty", { textAlign: "center", horizontalCenter: 0, verticalCenter: 0 });
  const onekeyBtn = primaryButton("child4");
  const owned = insetPanel({ flex: 1, padding: 8 }, scroller({ flex: 1 }, ownList));
  return {
    root: group(
      FILL,
      column(
        { ...FILL, top: spacing.sm, gap: spacing.sm },
        row({ justify: "center" }, placeList),
        typeRow,
        group({ flex: 1 }, owned.set({ ...FILL }), emptyTxt),
        hint("phantom018", { textAlign: "center" }),
        footer(onekeyBtn),
      ),
    ),
    parts: { placeList, typeList, typeRow, ownList, emptyTxt, onekeyBtn },
  };
});

/** The places of one kind of fighters, and all that the player has of it. A tap puts one up, or takes one down. */
export class FighterPage extends BaseUI<PartsOf<typeof pageSkin>> {
  constructor(private readonly kind: FighterKind) {
    super("FighterPage", pageSkin);
  }

  protected override initEvent(): void {
    const { placeList, typeList, ownList, onekeyBtn } = this.parts;
    // An empty place has no row, so its tap passes undefined and takeDown ignores it.
    this.addEnginEvent(placeList, "itemTap", (index) => this.takeDown(placeList.items[index]?.row?.sonType));
    this.addEnginEvent(ownList, "itemTap", (index) => this.putUp(ownList.items[index]?.row?.sonType));
    this.addEnginEvent(typeList, "change", this.updateView);
    this.onTap(onekeyBtn, this.__onekeyBtnHandler);
    this.refreshOn([GEvent.DEXPEDITION_UPBATTLE], this.updateView);
  }

  protected override initData(): void {
    const { typeRow, typeList } = this.parts;
    // Only companions are sorted by element. For the other kinds the row is hidden with its first
    // entry selected, so their list is never filtered.
    typeRow.visible = this.kind === FighterKind.Companion;
    typeList.items = ELEMENTS;
    typeList.selectedIndex = 0;
    this.updateView();
  }

  private updateView(): void {
    const { kind } = this;
    const { placeList, typeList, ownList, emptyTxt, onekeyBtn } = this.parts;
    // Without a selection, all elements are shown.
    const element = typeList.selectedItem ?? ALL_ELEMENTS;
    const fighting = App.dem.getFightList(kind);
    placeList.items = placeEntries(kind);
    const shown = App.dem
      .ownFighters(kind)
      .filter((fighter) => element === ALL_ELEMENTS || slotOf(fighter) === element);
    const fighters = shown.map((fighter) => ({ row: fighter, fights: fighting.includes(fighter.sonType) }));
    listFor(ownList, element, fighters);
    // Follows the filtered list, so the text also appears when the player has fighters but none of
    // the chosen element.
    emptyTxt.visible = ownList.items.length === 0;
    showRedPoint(onekeyBtn, divineChecks.isLineUpPoorer(kind));
  }

  /**
   * Sends one fighter to the line-up if there is room and it isn't there already. The room is
   * tested first, so tapping a fighter who is already up brings the tip about full places when no
   * place is left.
   */
  private putUp(sonType: number | undefined): void {
    if (!sonType) return;
    const { kind } = this;
    // Counts fighters already sent for. With 4 of 5 places taken, the first of two quick taps
    // raises this to 5, and the second gets the tip instead of another request.
    const fighting = App.dem.getLatestList(kind);
    if (fighting.length >= App.dem.getFightTempList(kind).length) showTip("divineExp7");
    else if (fighting.includes(sonType)) showTip(kindTexts[kind].duplicate);
    else {
      DivineExpeditionMsgProxy.sendUpBattle(kind, sonType);
      showTip("child9");
    }
  }

  private takeDown(sonType: number | undefined): void {
    if (!sonType) return;
    // Taking down sends the whole remaining list of the kind: with [1, 2, 3] up, a tap on 2 sends
    // [1, 3]. Starting from the latest list keeps a fighter whose request is still under way.
    const others = App.dem.getLatestList(this.kind).filter((fighter) => fighter !== sonType);
    DivineExpeditionMsgProxy.sendLineUp({ [this.kind]: others });
  }

  private __onekeyBtnHandler(): void {
    // A request goes out only if the best line-up would be stronger, but the tip follows either
    // way, so the press always gets a reply.
    if (divineChecks.isLineUpPoorer(this.kind)) {
      DivineExpeditionMsgProxy.sendLineUp({ [this.kind]: App.dem.getBestLineUp(this.kind) });
    }
    showTip("divineExp6");
  }
}
