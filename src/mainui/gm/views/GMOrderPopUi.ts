import { App } from "@/core/App";
import type { GmCommandInfo } from "@/core/common/gmProtocol";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { GmMsgProxy } from "../GmMsgProxy";
import { GmOrder } from "../GmOrder";
import { gmOrderPopSkin } from "./GMOrderPopUi.skin";

/** Takes the values of one command and sends it. It stays open, so that the command can be sent again. */
export class GMOrderPopUi extends BasePopFrame<PartsOf<typeof gmOrderPopSkin>> {
  protected order = new GmOrder();

  constructor(id = "GMOrderPopUi") {
    super(id, gmOrderPopSkin);
  }

  override preData({ name = "", script }: GmCommandInfo): void {
    this.title = name;
    this.order = new GmOrder(script, App.playerVo.uid);
    this.parts.fieldList.items = this.order.fields;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, () => GmMsgProxy.__sendGmOrder(this.order.text));
  }
}
