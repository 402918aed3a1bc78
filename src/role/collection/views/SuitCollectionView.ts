/*
 * Shows one tab of the collection as two grids, the suit parts above and the packs below. Setting
 * togType fills both from the manager, and later changes are drawn by the tiles themselves.
 */
import { App } from "@/core/App";
import { Component, column, type PartsOf, skin, tileList } from "@/engine";
import { hint, insetPanel, sectionHeading, spacing } from "@/widgets/theme";
import { SuitCollectionItem } from "./SuitCollectionItem";
import { SuitCollectionPartItem } from "./SuitCollectionPartItem";

/**
 * Both grids share these options, so their columns line up.
 */
const GRID = { columns: 4, gap: spacing.sm, justify: "center" } as const;

const collectionViewSkin = skin("SuitCollectionView", () => {
  const partList = tileList({ ...GRID, renderer: SuitCollectionPartItem });
  const packList = tileList({ ...GRID, renderer: SuitCollectionItem });
  const root = column(
    { flex: 1, justify: "evenly" },
    insetPanel(sectionHeading("collection_parts"), partList),
    column(
      { gap: spacing.md },
      sectionHeading("collection_packs"),
      packList,
      hint("collection_note", { textAlign: "center" }),
    ),
  );
  return { root, parts: { partList, packList } };
});

/** The parts and the packs of one tab. */
export class SuitCollectionView extends Component<PartsOf<typeof collectionViewSkin>> {
  constructor() {
    super(collectionViewSkin);
  }

  /**
   * Both lists get the same packs in the same order, so the second part above belongs to the
   * second pack below. A tab without packs empties both.
   */
  set togType(tab: number) {
    const packs = App.suitColl.getIndulTempByType(tab);
    this.parts.partList.items = packs;
    this.parts.packList.items = packs;
  }
}
