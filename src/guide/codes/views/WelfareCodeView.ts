import { showTip } from "@/core/common/notices";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { ActivityMsgProxy } from "../../timed/ActivityMsgProxy";
import { CODE_EVENTS, codeOf, listedCodes } from "../listedCodes";
import { welfareCodeSkin } from "./WelfareCodeView.skin";

/** Redeems a gift code: one that is typed, or one of those published. */
export class WelfareCodeView extends BaseUI<PartsOf<typeof welfareCodeSkin>> {
  private listed: (string | undefined)[] = [];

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
    const { codeList, codeInput, tipView } = this.parts;
    const codes = listedCodes();
    const listed = codes.map((tier) => codeOf(tier)?.value);
    const typed = codeInput.text.trim().toUpperCase();
    const isRedeemed = this.listed.includes(typed) && !listed.includes(typed);
    if (isRedeemed) codeInput.text = "";
    codeList.items = codes;
    tipView.visible = codes.length === 0;
    this.listed = listed;
  }

  private redeemTyped(): void {
    const code = this.parts.codeInput.text.trim();
    if (code) ActivityMsgProxy.takeGift(code);
    else showTip("fairywelfare12");
  }
}
