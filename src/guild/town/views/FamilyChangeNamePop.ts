/*
 * Asks for a new guild name, checks it and sends it to the server. A tap runs the local tests
 * first, then the text check, whose answer comes through a callback; a clean name is remembered
 * and sent. The popup closes when FAMILY_INFO shows that the guild now bears that name.
 */
import { App } from "@/core/App";
import { showNotice, showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, inputBox, textInput } from "@/widgets/theme";
import { checkText } from "../../model/checkText";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { Position } from "../../model/positions";
import { GuildOp } from "../../model/protocol";
import { isNameTooLong, MOST_NAME_LENGTH, renameCost } from "../../model/rules";

const changeNameSkin = skin("FamilyChangeNamePop", () => {
  const nameInput = textInput("family01", { maxChars: MOST_NAME_LENGTH });
  // The price is set when the skin is built, while rename works out the cost again at the tap.
  const okBtn = priceButton({ price: { tid: Currency.point, count: renameCost() } });
  const frameGroup = popGroup(
    "family126",
    bodyText("family125", { textAlign: "center" }),
    inputBox(nameInput),
    footer(okBtn),
  );
  return { root: frameGroup, parts: { frameGroup, nameInput, okBtn } };
});

/** Gives the guild another name. It stays until the guild has that name, as others may have taken it. */
export class FamilyChangeNamePop extends BasePopFrame<PartsOf<typeof changeNameSkin>> {
  /**
   * The name that was sent and is awaited. Empty means no request has been made, so guild news is
   * ignored.
   */
  private wanted = "";

  constructor() {
    super("FamilyChangeNamePop", changeNameSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.rename);
    this.refreshOn([GEvent.FAMILY_INFO], this.onInfo);
  }

  private rename(): void {
    // Trimmed first, so a name of spaces counts as empty and the name sent has none at its ends.
    const name = this.parts.nameInput.text.trim();
    const missing = renameCost() - App.playerVo.point;
    // The tests run in order and the first failure alone is told. The text check comes last, once
    // position, name and points are in order.
    if (!App.family.holds(Position.Leader)) showTip("family37");
    else if (!name) showTip("family01");
    else if (isNameTooLong(name)) showNotice(Language.getString("family97"));
    else if (missing > 0) OutputAlert.show(Currency.point, missing);
    else checkText(this, name, (isClean) => this.onChecked(isClean, name));
  }

  /**
   * The name is handed along instead of read again, since the player may have edited the input
   * during the check.
   */
  private onChecked(isClean: boolean, name: string): void {
    if (!isClean) {
      showNotice(Language.getString("family344"));
      this.parts.nameInput.text = "";
      return;
    }
    // Noted before the sending, so that the answer finds a name to compare with.
    this.wanted = name;
    // The name is the fourth argument; the nulls fill the two places that other operations use for
    // their numbers.
    FamilyMsgProxy.sendFamily(GuildOp.Rename, null, null, name);
  }

  private onInfo(): void {
    // FAMILY_INFO also comes for other reasons, so the popup stays until the guild's name equals
    // the wanted one. After a refusal it remains open for another try.
    if (!this.wanted || App.family.familyInfo.n !== this.wanted) return;
    this.dispose();
    showTip("family153");
  }
}
