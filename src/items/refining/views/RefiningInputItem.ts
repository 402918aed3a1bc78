/*
 * Shows one material of a furnace as a row with its name, gauge points and refining time, and puts
 * it in when tapped. dataChanged fills the row; putIn sends the request for the slot in
 * furnace.Index and announces the choice. The furnace comes with the data, so the row itself is
 * tied to no one kind.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, type PartsOf, row, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, clock, gainText, qualityColor, rowPlate, spacing, valueText } from "@/widgets/theme";
import type { Furnace } from "../Furnace";
import { RefiningMsgProxy } from "../RefiningMsgProxy";

const inputItemSkin = skin("RefiningInputItem", () => {
  const goodsCell = plainItem({ size: 66 });
  const nameTxt = valueText();
  const valueTxt = caption();
  const timeTxt = gainText();
  const root = rowPlate(
    goodsCell,
    column({ flex: 1, gap: spacing.xs }, nameTxt, valueTxt),
    row({ gap: 4 }, clock(), timeTxt),
  );
  return { root, parts: { goodsCell, nameTxt, valueTxt, timeTxt } };
});

interface Choice {
  furnace: Furnace;
  material: GoodsInfo;
}

/** A material that a tap puts into the slot being filled. */
export class RefiningInputItem extends BaseItemRenderer<Choice, PartsOf<typeof inputItemSkin>> {
  constructor() {
    super(inputItemSkin);
    this.on("tap", this.putIn, this);
  }

  protected override dataChanged({ furnace, material }: Choice): void {
    const { goodsCell, nameTxt, valueTxt, timeTxt } = this.parts;
    // p2 is the refining time in seconds and p3 what the material adds to the gauge; both fall
    // back to 0 without a template.
    const { p2: seconds = 0, p3: essence = 0 } = material.templateInfo ?? {};
    goodsCell.data = material;
    nameTxt.set({ text: material.name, textColor: qualityColor(material.quality) });
    // The empty text clears what an earlier material left when the row is given new data.
    valueTxt.richText = essence > 0 ? Language.getString(furnace.texts.essence ?? "refining_15", essence) : "";
    timeTxt.text = DateUtil.formatDateBySec5_11(seconds);
  }

  private putIn(): void {
    if (!this.data) return;
    const { furnace, material } = this.data;
    // The request counts slots from 1 and Index from 0, so Index 2 is sent as key 3.
    RefiningMsgProxy.sendMessagePush({ [furnace.Index + 1]: material.tid }, furnace.kind);
    // Dispatched at once, without waiting for the server's answer.
    DispatcherManager.dispatch(GEvent.REFINING_CLOST);
  }
}
