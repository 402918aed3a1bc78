/*
 * Draws one proposal as a row with the suitor's head, name, power and gift, and two buttons to
 * decline or accept. dataChanged fills the row from an Invitation; a decision sends the suitor's
 * uid with false or true through CpWallMsgProxy and changes nothing in the row itself.
 */
import { Language } from "@/core/text/Language";
import { column, escapeMarkup, type PartsOf, row, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, ONE_LINE, rowPlate, smallPrimaryButton, smallQuietButton, spacing } from "@/widgets/theme";
import type { Invitation } from "../../model/protocol";
import { CpWallMsgProxy } from "../CpWallMsgProxy";
import { giftOf } from "../rules";

const HEAD = 60;
const ACTION = { width: 78 };
const LEFT = { ...ONE_LINE, textAlign: "left", maxWidth: 150 } as const;

const suitorSkin = skin("SuitorItem", () => {
  const head = personHead({ size: HEAD });
  const nameTxt = heading(LEFT);
  const capTxt = caption(LEFT);
  const giftTxt = caption(LEFT);
  const declineBtn = smallQuietButton("cp_decline", ACTION);
  const acceptBtn = smallPrimaryButton("cp_accept", ACTION);
  const root = rowPlate(
    { gap: spacing.sm },
    head,
    column({ flex: 1, gap: spacing.xs }, row(nameTxt), row(capTxt), row(giftTxt)),
    declineBtn,
    acceptBtn,
  );
  return { root, parts: { head, nameTxt, capTxt, giftTxt, declineBtn, acceptBtn } };
});

/** Somebody who has proposed to the player. */
export class SuitorItem extends BaseItemRenderer<Invitation, PartsOf<typeof suitorSkin>> {
  constructor() {
    super(suitorSkin);
  }

  protected override initEvent(): void {
    const { declineBtn, acceptBtn } = this.parts;
    // The uid comes from the invitation handed to the callback, so the handlers needn't be wired
    // again when the row gets another suitor.
    this.onDecision(declineBtn, ({ uid }) => CpWallMsgProxy.sendAnswer(uid, false));
    this.onDecision(acceptBtn, ({ uid }) => CpWallMsgProxy.sendAnswer(uid, true));
  }

  protected override dataChanged(suitor: Invitation): void {
    const { head, nameTxt, capTxt, giftTxt } = this.parts;
    const gift = giftOf(suitor.gift);
    head.player = suitor;
    // The name is set as rich text, so it's escaped first; otherwise markup characters in it would
    // be read as markup.
    nameTxt.richText = escapeMarkup(suitor.name);
    capTxt.text = powerText(suitor.cap);
    // A gift that giftOf doesn't know hides the line instead of leaving it blank.
    giftTxt.set({ text: gift ? Language.getString("cp_suitor_gift", gift.name) : "", visible: Boolean(gift) });
  }
}
