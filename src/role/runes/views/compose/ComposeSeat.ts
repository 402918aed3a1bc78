/*
 * Shows one rune of a compose under a title, with a placeholder picture while the seat is empty.
 * RuneComView uses three of them, two for the runes that go in and one for the product, and calls
 * show whenever the choice or the result changes.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { CENTER, Component, column, group, image, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { caption, ONE_LINE, spacing } from "@/widgets/theme";
import { FREE_SLOT } from "../../runeArt";

const WIDTH = 190;

/**
 * A function rather than one shared skin, because the title and placeholder differ from seat to
 * seat.
 */
const seatSkin = (titleKey: string, emptyPicture: string) =>
  skin("ComposeSeat", () => {
    const item = plainItem();
    const emptyImg = image({ ...CENTER, source: emptyPicture });
    const nameTxt = qualityLabel({ ...ONE_LINE, size: 16, width: WIDTH, height: 22 });
    const root = column(
      { width: WIDTH, gap: spacing.xs, align: "center" },
      caption(titleKey, ONE_LINE),
      group(item, emptyImg),
      nameTxt,
    );
    return { root, parts: { item, emptyImg, nameTxt } };
  });

/** The place of a rune that goes into a compose, or of the one that comes out. */
export class ComposeSeat extends Component<PartsOf<ReturnType<typeof seatSkin>>> {
  constructor(titleKey: string, emptyPicture = FREE_SLOT) {
    super(seatSkin(titleKey, emptyPicture));
  }

  /**
   * The caller supplies the name because it may carry a grade or a prefix. Without a rune the name
   * is ignored and the quality falls back to 0.
   */
  show(rune: GoodsInfo | undefined, name = ""): void {
    const { item, emptyImg, nameTxt } = this.parts;
    item.data = rune;
    emptyImg.visible = !rune;
    nameTxt.set({ text: rune ? name : "", quality: rune?.quality ?? 0 });
  }
}
