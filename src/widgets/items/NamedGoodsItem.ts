import { qualityLabel } from "../names/QualityLabel";
import { ONE_LINE, textSizes } from "../theme";
import { GoodsItemView } from "./GoodsItemView";

/** How far the name reaches below the icon. */
export const NAME_ROOM = 24;
const NAME = { ...ONE_LINE, left: -8, right: -8, bottom: -NAME_ROOM, size: textSizes.caption } as const;

/** An item icon with the name of its goods below it. */
export class NamedGoodsItem extends GoodsItemView {
  readonly #nameLab = this.parts.maskGroup.addChild(qualityLabel(NAME));

  override refreshView(): void {
    super.refreshView();
    this.#nameLab.set({ text: this.data?.name ?? "", quality: this.qua });
  }
}
