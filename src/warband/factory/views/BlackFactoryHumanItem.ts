/*
 * Draws one person of the catch page or of the chat popup, and offers the deeds that the rules
 * allow. The record decides which buttons are seen, through canCatch and canRescue; a tap sends a
 * request, and the row itself changes nothing. Its new state comes when the owner of the list
 * hands it records again.
 */
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  colors,
  ONE_LINE,
  rowPlate,
  smallDangerButton,
  smallPrimaryButton,
  smallQuietButton,
  spacing,
} from "@/widgets/theme";
import { BlackFactoryMsgProxy } from "../BlackFactoryMsgProxy";
import type { HumanRecord } from "../protocol";
import { factoryChecks } from "../redPoints";
import { canCatch, canRescue } from "../rules";

const humanSkin = skin("BlackFactoryHumanItem", () => {
  const head = personHead({ size: 56 });
  const nameTxt = bodyText({ ...ONE_LINE, bold: true, maxWidth: 230 });
  const capTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const stateTxt = caption({ ...ONE_LINE, maxWidth: 250 });
  const jeerBtn = smallQuietButton("btf_jeer");
  const catchBtn = smallDangerButton("btf_catch");
  const rescueBtn = smallPrimaryButton("btf_rescue");
  const root = rowPlate(
    { gap: spacing.sm, padding: [spacing.xs, spacing.sm] },
    head,
    column({ flex: 1, align: "start", gap: 0 }, nameTxt, capTxt, stateTxt),
    jeerBtn,
    catchBtn,
    rescueBtn,
  );
  return { root, parts: { head, nameTxt, capTxt, stateTxt, jeerBtn, catchBtn, rescueBtn } };
});

/** Somebody who can be caught, or be rescued and jeered at. */
export class BlackFactoryHumanItem extends BaseItemRenderer<HumanRecord, PartsOf<typeof humanSkin>> {
  constructor() {
    super(humanSkin);
  }

  protected override initEvent(): void {
    const { jeerBtn, catchBtn, rescueBtn } = this.parts;
    // Looks up the record at the moment of the tap, not when the handler is bound, so a row that
    // has been given another person acts on that one. Without a record the tap does nothing.
    const withHuman = (deed: (human: HumanRecord) => void) => () => this.data && deed(this.data);
    this.onTap(
      jeerBtn,
      withHuman((human) => App.blf.sendJeer(human)),
    );
    this.onTap(
      catchBtn,
      withHuman(({ uid }) => BlackFactoryMsgProxy.sendCatchSlave(uid)),
    );
    this.onTap(
      rescueBtn,
      withHuman(({ uid }) => BlackFactoryMsgProxy.sendRescueMember(uid)),
    );
  }

  protected override dataChanged(human: HumanRecord): void {
    const { head, nameTxt, capTxt, stateTxt, jeerBtn, catchBtn, rescueBtn } = this.parts;
    const { name, cap, master, miners } = human;
    head.player = human;
    nameTxt.text = name;
    capTxt.text = powerText(cap);
    const kept = miners.length > 0 ? Language.getString("btf_keeps", miners.length) : Language.getString("btf_free");
    // Having a master outweighs having miners. Somebody with a master is shown as kept by him;
    // without one, two miners give the text for keeping 2, and none gives the text for being free.
    stateTxt.text = master ? Language.getString("btf_kept_by", master.name) : kept;
    // Never seen together with the rescue button: canCatch refuses miners, while canRescue demands
    // one. A free mate gets neither.
    catchBtn.visible = canCatch(human);
    // The check concerns the player's tries and places, not this person, so the result is the same
    // for every row drawn at that moment.
    showRedPoint(catchBtn, factoryChecks.checkBlfCatchRed());
    rescueBtn.visible = jeerBtn.visible = canRescue(human);
  }
}
