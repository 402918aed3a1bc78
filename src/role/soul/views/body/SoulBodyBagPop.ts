/*
 * Lists a body's spare pieces in a padded grid and builds the list anew on each update. The order
 * rests on beatsWorn, which the cells also use for their arrows, so marked pieces stand together
 * at the top.
 */
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { type PartsOf, scroller, skin, tileList } from "@/engine";
import { padCells } from "@/items/bag/views/cells";
import { popGroup } from "@/widgets/frame/PopGroup";
import { insetPanel } from "@/widgets/theme";
import { BODY_EVENTS } from "../../soulEvents";
import { PIECE_COLUMNS, PIECE_GRID } from "./pieceCell.skin";
import { beatsWorn, SoulBodyBagItem } from "./SoulBodyBagItem";

const LEAST_ROWS = 5;

const bagPopSkin = skin("SoulBodyBagPop", () => {
  const pieceList = tileList({ ...PIECE_GRID, renderer: SoulBodyBagItem });
  const frameGroup = popGroup("soul112", insetPanel(scroller({ height: 520 }, pieceList)));
  return { root: frameGroup, parts: { frameGroup, pieceList } };
});

/** The spare pieces of a body: those worth wearing first, then from the strongest down. */
export class SoulBodyBagPop extends RefreshingPop<PartsOf<typeof bagPopSkin>, [bodyType: number]> {
  constructor() {
    super("SoulBodyBagPop", bagPopSkin);
  }

  protected override eventsOf() {
    return BODY_EVENTS;
  }

  protected override updateView(bodyType: number): void {
    const pieces = App.soul.getCurrSuitEquipByType(bodyType);
    // Worked out once before sorting, so that the comparisons need just a lookup.
    const better = new Set(pieces.filter(beatsWorn));
    // If b beats the worn piece and a does not, 1 - 0 puts b first. Within a group the difference
    // is 0 and power decides, highest first.
    pieces.sort((a, b) => Number(better.has(b)) - Number(better.has(a)) || App.goods.calCap(b) - App.goods.calCap(a));
    // Asks for at least five full rows, so a small bag still shows a filled grid.
    this.parts.pieceList.items = padCells(pieces, LEAST_ROWS * PIECE_COLUMNS, PIECE_COLUMNS);
  }
}
