import { showTip } from "@/core/common/notices";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { ActivityMsgProxy } from "../../timed/ActivityMsgProxy";
import { CODE_EVENTS, listedCodes } from "../listedCodes";
import { welfareCodeSkin } from "./WelfareCodeView.skin";

/** Redeems a gift code: one that is typed, or one of those published. */
export class WelfareCodeView extends BaseUI<PartsOf<typeof welfareCodeSkin>> {
  constructor() {
    super("WelfareCodeView", welfareCodeSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.redeemBtn, this.redeemTyped);
    this.refreshOn(CODE_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    this.parts.codeList.items = listedCodes();
  }

  private redeemTyped(): void {
    const code = this.parts.codeInput.text.trim();
    if (code) ActivityMsgProxy.takeGift(code);
    else showTip("fairywelfare12");
  }
}
