/*
 * Draws the rows of the console and its pop-ups. Data flows one way for commands and goods, but an
 * input row also writes back: what is typed goes into the `key` of its `GmField`, which `GmOrder`
 * reads when the command is sent.
 */
import type { GmCommandInfo } from "@/core/common/gmProtocol";
import type { GoodsTemp } from "@/core/config/rows";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import type { GmField } from "../GmOrder";
import { gmOrderGoodsItemSkin, gmOrderItemSkin, gmOrderListItemSkin } from "./gmRows.skin";

/** A command's button. */
export class GMOrderItem extends BaseItemRenderer<GmCommandInfo, PartsOf<typeof gmOrderItemSkin>> {
  constructor() {
    super(gmOrderItemSkin);
  }

  protected override dataChanged({ name = "" }: GmCommandInfo): void {
    this.parts.orderBtn.label = name;
  }
}

/** An input field of a command. */
export class GMOrderListItem extends BaseItemRenderer<GmField, PartsOf<typeof gmOrderListItemSkin>> {
  constructor() {
    super(gmOrderListItemSkin);
  }

  protected override initEvent(): void {
    const { valueInput } = this.parts;
    valueInput.on("change", () => {
      // The data is looked up at each change, so the text goes to the field that the row shows
      // now.
      if (this.data) this.data.key = valueInput.text;
    });
  }

  protected override dataChanged({ name, key }: GmField): void {
    this.parts.nameTxt.text = name;
    // Brings back the stored value, including one that a goods pick has put there.
    this.parts.valueInput.text = key;
  }
}

/** Goods to pick for a command. */
export class GMOrderGoodsItem extends BaseItemRenderer<GoodsTemp, PartsOf<typeof gmOrderGoodsItemSkin>> {
  constructor() {
    super(gmOrderGoodsItemSkin);
  }

  protected override dataChanged({ name, tid }: GoodsTemp): void {
    this.parts.nameTxt.text = `${name}【${tid}】`;
  }
}
