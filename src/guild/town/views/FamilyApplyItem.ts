/*
 * Shows one applicant with head, name and power, and two buttons to refuse or accept. Both buttons
 * lead to one method, which checks the player's position and sends the decision. The row does not
 * remove itself; it depends on the list being set anew from the guild's applicants.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { column, type PartsOf, row, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  heading,
  ONE_LINE,
  RED_DOT,
  rowPlate,
  smallPrimaryButton,
  smallQuietButton,
  spacing,
} from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { Position } from "../../model/positions";
import { type Applicant, GuildOp } from "../../model/protocol";

const LEFT = { ...ONE_LINE, textAlign: "left" } as const;

const applyItemSkin = skin("FamilyApplyItem", () => {
  const head = personHead({ size: 60 });
  const nameTxt = heading({ ...LEFT, maxWidth: 170 });
  const capTxt = bodyText(LEFT);
  const refuseBtn = smallQuietButton("family_refuse");
  // The dot is part of the button's skin and so does not depend on any check.
  const acceptBtn = smallPrimaryButton("family_accept", { icon: RED_DOT });
  // The texts take the width left between head and buttons, and the name is capped at 170 so that
  // a long one cannot push them aside.
  const texts = column({ flex: 1, gap: 2 }, row(nameTxt), row(capTxt));
  return {
    root: rowPlate({ gap: spacing.sm }, head, texts, refuseBtn, acceptBtn),
    parts: { head, nameTxt, capTxt, refuseBtn, acceptBtn },
  };
});

/** Somebody who wants to join. */
export class FamilyApplyItem extends BaseItemRenderer<Applicant, PartsOf<typeof applyItemSkin>> {
  constructor() {
    super(applyItemSkin);
  }

  protected override initEvent(): void {
    // The decision travels as a number: 0 refuses, 1 accepts.
    this.onDecision(this.parts.refuseBtn, (applicant) => this.decide(applicant, 0));
    this.onDecision(this.parts.acceptBtn, (applicant) => this.decide(applicant, 1));
    this.refreshOn([GEvent.FAMILY_INFO]);
  }

  protected override dataChanged(applicant: Applicant): void {
    const { head, nameTxt, capTxt } = this.parts;
    // An applicant's id is called au, while the head is given it as uid. It is set after the
    // spread so that it wins over any field of that name.
    head.player = { ...applicant, uid: applicant.au };
    nameTxt.text = applicant.name;
    capTxt.text = powerText(applicant.cap);
  }

  private decide({ au }: Applicant, decision: 0 | 1): void {
    // Tested at the tap, as the position may change while the list is open. Without it a tip
    // appears and nothing is sent.
    if (App.family.holds(Position.Elder)) FamilyMsgProxy.sendFamily(GuildOp.Decide, au, decision);
    else showTip("family37");
  }
}
