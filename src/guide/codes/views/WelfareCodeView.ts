/*
 * Lets the player redeem a typed gift code, next to the rows of published ones. A request brings
 * no direct answer here: the activity events call `updateView`, which compares the open codes with
 * those of the time before to find out what was redeemed.
 */
import { showTip } from "@/core/common/notices";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { ActivityMsgProxy } from "../../timed/ActivityMsgProxy";
import { CODE_EVENTS, type CodeTier, codeOf, listedCodes, openCodes } from "../listedCodes";
import { welfareCodeSkin } from "./WelfareCodeView.skin";

/** Redeems a gift code: one that is typed, or one of those published. */
export class WelfareCodeView extends BaseUI<PartsOf<typeof welfareCodeSkin>> {
  /**
   * Also holds the unpublished codes, as a typed one may be among them.
   */
  private open: CodeTier[] = [];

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
    const open = openCodes();
    // Upper case serves the comparison only; `redeemTyped` sends the text as typed, merely
    // trimmed.
    const typed = codeInput.text.trim().toUpperCase();
    // Compares the tier objects themselves. On the first call the old list is empty, so nothing
    // counts as redeemed.
    const redeemed = this.open.filter((tier) => !open.includes(tier));
    // One that isn't listed can only have been typed.
    if (redeemed.some((tier) => (codeOf(tier)?.value ?? typed) === typed)) codeInput.text = "";
    codeList.items = listedCodes();
    tipView.visible = codeList.items.length === 0;
    // Comes last, as the comparison above needs the previous list.
    this.open = open;
  }

  private redeemTyped(): void {
    const code = this.parts.codeInput.text.trim();
    if (code) ActivityMsgProxy.takeGift(code);
    else showTip("fairywelfare12");
  }
}
