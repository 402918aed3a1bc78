/*
 * Shows one retrieve type as a list row. The row's data is just the type number; its goods are
 * read from `App.retrieve`. A tap sends the request and changes nothing here, since the model
 * changes only with the push that RETRIEVE_UPDATE announces.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { RetrieveMsgProxy } from "../RetrieveMsgProxy";
import { getFucRetrieveIcon } from "../retrieveArt";
import { retrieveItemSkin } from "./RetrieveItem.skin";

const LAST_SLIDING_ROW = 5;

/** The missed goods of one type. */
export class RetrieveItem extends BaseItemRenderer<number, PartsOf<typeof retrieveItemSkin>> {
  private readonly motion = new BaseListTween(LAST_SLIDING_ROW);

  constructor() {
    super(retrieveItemSkin);
  }

  protected override initEvent(): void {
    // Without data nothing is sent. The test also bars 0, which in a request stands for every
    // type.
    this.onTap(this.parts.getBtn, () => this.data && RetrieveMsgProxy.reqRetrieve(this.data));
    this.refreshOn([GEvent.RETRIEVE_UPDATE]);
  }

  protected override dataChanged(type: number): void {
    const { icon, nameLab, rewards } = this.parts;
    icon.source = getFucRetrieveIcon(type);
    nameLab.text = Language.getString(`retrieve_type_${type}`);
    // Read anew each time, because the type number stays the same when its counts change.
    rewards.goods = App.retrieve.getGoodsInfo(type);
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }
}
