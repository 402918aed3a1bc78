/*
 * Shows a published gift code with its description and a button to redeem it. The tier carries its
 * code as JSON text, so the row parses it once when the data arrives and keeps the result for the
 * tap.
 */
import { column, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, gainText, RED_DOT, rowPlate, smallButton, spacing } from "@/widgets/theme";
import { ActivityMsgProxy } from "../../timed/ActivityMsgProxy";
import { type CodeTier, codeOf } from "../listedCodes";
import type { GiftCode } from "../rules";

const codeItemSkin = skin("WelfareCodeItem", () => {
  const nameLab = bodyText({ bold: true });
  const codeLab = gainText();
  const getBtn = smallButton("email8", { icon: RED_DOT });
  const root = rowPlate(column({ flex: 1, gap: spacing.xs }, nameLab, codeLab), getBtn);
  return { root, parts: { nameLab, codeLab, getBtn } };
});

/** A published gift code. */
export class WelfareCodeItem extends BaseItemRenderer<CodeTier, PartsOf<typeof codeItemSkin>> {
  /**
   * Undefined before the first tier, and for a tier without a readable code; the button then sends
   * nothing.
   */
  private code: GiftCode | undefined;

  constructor() {
    super(codeItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.getBtn, () => this.code && ActivityMsgProxy.takeGift(this.code.value));
  }

  protected override dataChanged(tier: CodeTier): void {
    // Replaced along with the texts, so the button redeems the code that the row displays.
    this.code = codeOf(tier);
    this.parts.nameLab.text = this.code?.desc ?? "";
    this.parts.codeLab.text = this.code?.value ?? "";
  }
}
