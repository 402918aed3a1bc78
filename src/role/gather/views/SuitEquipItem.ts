/*
 * Draws one piece of a suit in the album, with its icon, name, tier and source. Whether it is
 * collected decides both the look and the tap: a missing piece is grey and lies under a cover that
 * catches the tap, while for a collected one the cover is hidden and taps reach the icon.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { column, FILL, group, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { hint, spacing } from "@/widgets/theme";

export interface AlbumPiece {
  /** Collected. */
  bool: boolean;
  /** The tier: the position of its suit. */
  index: number;
  /** The goods id. */
  temp: number;
}

const FIRST_TIER_LEVEL = 50;

const albumPieceSkin = skin("SuitEquipItem", () => {
  const item = goodsItem({ size: 68 });
  const cover = group({ ...FILL, touchThrough: false });
  const nameTxt = qualityLabel({ size: 17 });
  const sourceTxt = hint();
  const root = row(
    { width: 205, gap: spacing.sm },
    group(item, cover),
    column({ flex: 1, gap: 6 }, nameTxt, sourceTxt),
  );
  return { root, parts: { item, cover, nameTxt, sourceTxt } };
});

/** A piece in the album. A tap on a missing one tells where to get it. */
export class SuitEquipItem extends BaseItemRenderer<AlbumPiece, PartsOf<typeof albumPieceSkin>> {
  constructor() {
    super(albumPieceSkin);
  }

  protected override initEvent(): void {
    // The data is read at the tap, so the sources are those of the piece shown then; without data
    // nothing opens.
    this.onTap(this.parts.cover, () => this.data && OutputAlert.showSources(this.data.temp));
  }

  protected override dataChanged({ bool: collected, index, temp }: AlbumPiece): void {
    const { item, cover, nameTxt, sourceTxt } = this.parts;
    const piece = new GoodsInfo(temp);
    // The first tier is labelled by its level, 50, and later ones by their position: index 3 puts
    // a 3 into the text.
    const tier = index === 0 ? Language.getString("role30", FIRST_TIER_LEVEL) : Language.getString("revelry5", index);
    item.set({ data: piece, gray: !collected, specialNumType: tier });
    cover.visible = !collected;
    nameTxt.set({ text: piece.name, quality: piece.quality });
    // Without a known source the line is emptied, so that a reused item does not keep the text of
    // its former piece.
    sourceTxt.text = piece.templateInfo?.outsrc ?? "";
  }
}
