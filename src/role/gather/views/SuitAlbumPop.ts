/*
 * Lets the player leaf through the suits in a popup and see which pieces of each are collected.
 * Both a new selection and the SUITINFO event lead to showPieces, which rebuilds the whole piece
 * list from App.suit, so no collected state is kept here.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { divider, spacing } from "@/widgets/theme";
import { PARTS, pieceOf } from "../rules";
import { SuitEquipItem } from "./SuitEquipItem";
import { SuitPopEquipItem } from "./suitBadges";

const albumSkin = skin("SuitAlbumPop", () => {
  const suitList = list({ renderer: SuitPopEquipItem, horizontal: true, requireSelection: true });
  const pieceList = tileList({ renderer: SuitEquipItem, columns: 2, gap: spacing.md });
  const frameGroup = popGroup("gather_album", scroller({ height: 96 }, suitList), divider(), pieceList);
  return { root: frameGroup, parts: { frameGroup, suitList, pieceList } };
});

/** The pieces of every listed suit, also of those that are still locked. */
export class SuitAlbumPop extends BasePopFrame<PartsOf<typeof albumSkin>> {
  constructor() {
    super("SuitAlbumPop", albumSkin);
  }

  protected override initData(): void {
    const { suitList } = this.parts;
    // The badges get the bare suits, while showPieces looks the entry up again by position in
    // App.suit.listed. Both must therefore keep the same order, or the pieces of another suit
    // would appear.
    suitList.items = App.suit.listed.map(({ temp }) => temp);
    suitList.selectedIndex = 0;
    suitList.on("change", this.showPieces, this);
    this.addGevent(GEvent.SUITINFO, this.showPieces);
    this.showPieces();
  }

  private showPieces(): void {
    const { suitList, pieceList } = this.parts;
    const entry = App.suit.listed[suitList.selectedIndex];
    // Happens when no suit is listed or none is selected; the piece list then stays as it was.
    if (!entry) return;
    const { index, temp: suit } = entry;
    pieceList.items = PARTS.map((part) => ({
      bool: App.suit.hasPiece(suit.tid, part),
      index,
      temp: pieceOf(suit, part),
    }));
  }
}
