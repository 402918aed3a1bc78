/*
 * Switches one screen between the list of all series and the cards of a single one. `preData`
 * decides from the parameter which of the two is visible, and creates the series view the first
 * time that one is needed. Going back calls `openCollection` instead of toggling the views here.
 * The list, the rank button and the moon button are set up separately in `initData` and
 * `initEvent`.
 */
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { footer, hint, page, secondaryButton, spacing } from "@/widgets/theme";
import { type AlbumType, albumTypes } from "../albumRows";
import { ALBUM_RANK_SWITCH, ALBUM_RANKS } from "../protocol";
import { allRanksDot } from "../redPoints";
import { CollectionItem } from "./CollectionItem";
import { CollectionSeriesView } from "./CollectionSeriesView";
import { initMoonButton } from "./initMoonButton";

const albumSkin = skin("CollectionView", () => {
  const seriesList = list({ renderer: CollectionItem, gap: spacing.md });
  const rankBtn = secondaryButton("collection_ranks");
  const moonBtn = secondaryButton("mb_title");
  const albumGroup = page(
    { gap: spacing.md, padding: [16, 20] },
    scroller({ flex: 1 }, seriesList),
    hint("collection_hint", { textAlign: "center" }),
    footer(rankBtn, moonBtn),
  );
  return { root: group(FILL, albumGroup), parts: { albumGroup, seriesList, rankBtn, moonBtn } };
});

/** All the series of the card album; or, in their place, the cards of one. */
export class CollectionView extends BaseUI<PartsOf<typeof albumSkin>> {
  private series: CollectionSeriesView | undefined;

  constructor() {
    super("CollectionView", albumSkin);
  }

  /** Opens on a series, or without one, on all of them. */
  preData(type?: unknown): void {
    // The parameter may be anything, so it is compared with the known series. Undefined or an
    // unknown value leads to the full album, which also makes the cast below hold.
    const isSeries = albumTypes().some((each) => each === type);
    if (isSeries) {
      // By way of the frame, which comes back from another screen as it was last opened.
      this.series ??= this.addChild(new CollectionSeriesView(() => SwitchHelps.openCollection()).set(FILL));
      // The same series view serves all series, so it must be told which one to show at each
      // opening.
      this.series.show(type as AlbumType);
    }
    // No series view exists until a series has been opened.
    if (this.series) this.series.visible = isSeries;
    this.parts.albumGroup.visible = !isSeries;
  }

  protected override initEvent(): void {
    const { rankBtn, moonBtn } = this.parts;
    initMoonButton(moonBtn);
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank(Object.values(ALBUM_RANKS), 1));
    bindRedPoint(rankBtn, allRanksDot.check, allRanksDot.events);
  }

  protected override initData(): void {
    this.parts.seriesList.items = albumTypes();
    this.parts.rankBtn.visible = isopen(ALBUM_RANK_SWITCH, false);
  }
}
