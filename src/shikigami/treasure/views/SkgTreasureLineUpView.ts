/*
 * Lets the player choose which treasures fight along with a slot: the open slots on top, the fight
 * places of the chosen slot below them, then a grid of the idle treasures. The chosen slot is the
 * selection of btnList and is copied to App.shikigami.lineUpElement, which pageShown reads to
 * restore it. Taps only send requests; the lists are drawn again by updateView when one of the
 * treasure events arrives.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { listFor } from "@/widgets/rows/listFor";
import { caption, footer, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { openSlots } from "../../frame/openSlots";
import { fightPlaceRows, openFightPlaces } from "../../growth/fightPlaces";
import { SkgmUpBtnItem } from "../../lineup/views/SkgmUpBtnItem";
import { SkgmType, TreasureOp } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { TREASURE_EVENTS, treasureChecks } from "../redPoints";
import { SkgTreasureCardItem } from "./SkgTreasureCardItem";
import { SkgTreasureUpItem } from "./SkgTreasureUpItem";

const COLUMNS = 3;

/** A tap only takes it along, whatever else it could do. */
class IdleTreasureItem extends SkgTreasureCardItem {
  protected override checkRedPoint(): boolean {
    return false;
  }
}

const lineUpSkin = skin("SkgTreasureLineUpView", () => {
  const btnList = list({ renderer: SkgmUpBtnItem, horizontal: true, gap: spacing.sm, requireSelection: true });
  const treaDataGroup = list({ renderer: SkgTreasureUpItem, horizontal: true, useVirtualLayout: false });
  const idleList = tileList({ renderer: IdleTreasureItem, columns: COLUMNS, gap: spacing.sm, justify: "start" });
  const emptyTxt = caption("shikigami_treasure_none", { textAlign: "center" });
  const onekeyBtn = primaryButton("shikigami175");
  return {
    root: group(
      FILL,
      column(
        { ...FILL, top: spacing.sm, gap: spacing.md },
        row({ justify: "center" }, btnList),
        row({ justify: "center" }, treaDataGroup),
        insetPanel({ flex: 1, padding: 8 }, emptyTxt, scroller({ flex: 1 }, idleList)),
        footer(onekeyBtn),
      ),
    ),
    parts: { btnList, treaDataGroup, idleList, emptyTxt, onekeyBtn },
  };
});

/** The tab of the line-up on which treasures are taken along. */
export class SkgTreasureLineUpView extends BaseUI<PartsOf<typeof lineUpSkin>> {
  constructor() {
    super("SkgTreasureLineUpView", lineUpSkin);
  }

  /**
   * Falls back to slot 1 while the list has no selection, for instance when it is empty.
   */
  private get slot(): number {
    return this.parts.btnList.selectedItem ?? 1;
  }

  /**
   * A missing slot is stored as 0, which stands for "all". Until initFinish is set only the slot
   * is kept, because pageShown needs the parts.
   */
  preData(slot?: unknown): void {
    App.shikigami.lineUpElement = Number(slot ?? 0);
    if (this.initFinish) this.pageShown();
  }

  /** Treasures go with one slot each, so that "all" turns to the first. */
  pageShown(): void {
    const { btnList } = this.parts;
    btnList.items = openSlots().map(({ sonType }) => sonType);
    // The items have to be set first, since the index is looked up in them. With items 1, 2, 3 a
    // stored slot of 3 gives index 2, while a stored 0 gives -1, which is raised to 0.
    btnList.selectedIndex = Math.max(0, btnList.items.indexOf(App.shikigami.lineUpElement));
    // Called directly, so that the drawing does not depend on the list reporting a selection made
    // by code.
    this.slotChanged();
  }

  protected override initEvent(): void {
    const { btnList, idleList, onekeyBtn } = this.parts;
    this.addEnginEvent(btnList, "change", this.slotChanged);
    // An index without an item turns into treasure 0, which place ignores.
    this.addEnginEvent(idleList, "itemTap", (index) => this.place(idleList.items[index]?.sonType ?? 0));
    this.onTap(onekeyBtn, this.__onekeyBtnHandler);
    this.refreshOn(TREASURE_EVENTS, this.updateView);
  }

  private slotChanged(): void {
    App.shikigami.lineUpElement = this.slot;
    this.updateView();
  }

  private updateView(): void {
    const { treaDataGroup, idleList, emptyTxt, onekeyBtn } = this.parts;
    const { slot } = this;
    // The slot travels with each row, because the renderer needs both to look up the treasure in
    // the place.
    treaDataGroup.items = fightPlaceRows().map((place) => ({ slot, row: place }));
    // A treasure without a row becomes an empty array, which flatMap drops, so the grid gets rows
    // only.
    const idle = App.shikigami.idleTreasures(slot).flatMap((treasure) => rowOf(SkgmType.Treasure, treasure) ?? []);
    listFor(idleList, slot, idle);
    emptyTxt.visible = idleList.items.length === 0;
    // The handler of the button runs this same check, so that a dot means that a tap will send
    // something.
    showRedPoint(onekeyBtn, treasureChecks.checkSkgTFightRed(slot));
  }

  /** Puts a treasure into the first free place, or into that of the weakest. */
  private place(treasure: number): void {
    const { slot } = this;
    const { shikigami } = App;
    const capAt = (place: number) => shikigami.getTreasureTotalCap(shikigami.getFightSubByIndex(slot, place));
    // Sorts the open places by the power of what they hold and takes the lowest. Powers of 900, 0
    // and 400 in places 1, 2 and 3 give the order 2, 3, 1, so place 2 is used. Equal powers keep
    // the order of openFightPlaces, as the sort is stable.
    const [place] = openFightPlaces(checkReachByCondType).sort((a, b) => capAt(a) - capAt(b));
    // With no open place the destructured value is undefined, and nothing is sent.
    if (treasure && place) ShikigamiMsgProxy.requseSkgTreaFight(TreasureOp.Place, treasure, place, slot);
  }

  private __onekeyBtnHandler(): void {
    if (!treasureChecks.checkSkgTFightRed(this.slot)) {
      showTip("shikigami172");
      return;
    }
    // Filling names neither a treasure nor a place, only the slot. The tip follows at once,
    // without waiting for an answer.
    ShikigamiMsgProxy.requseSkgTreaFight(TreasureOp.Fill, null, null, this.slot);
    showTip("shikigami145");
  }
}
