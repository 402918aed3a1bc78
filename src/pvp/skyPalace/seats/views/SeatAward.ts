/*
 * Shows one goods item with a caption below it, for a seat that gives a title. Setting the seat
 * does all the work: seatTitle turns it into a goods id, and the whole component hides when that
 * id is not above 0.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Component, column, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { hint, ONE_LINE } from "@/widgets/theme";
import { seatTitle } from "../rules";

const awardSkin = skin("SeatAward", () => {
  const awardItem = goodsItem({ size: 64 });
  return { root: column({ gap: 2, align: "center" }, awardItem, hint("lx_title", ONE_LINE)), parts: { awardItem } };
});

/** The goods that give the title of a seat. */
export class SeatAward extends Component<PartsOf<typeof awardSkin>> {
  constructor() {
    super(awardSkin);
  }

  set seat(seat: number) {
    const title = seatTitle(seat);
    this.visible = title > 0;
    if (title > 0) this.parts.awardItem.data = new GoodsInfo(title, 1);
  }
}

export const seatAward = builder(SeatAward);
