/*
 * Replaces the open id in the platform's answer with the one typed into a dialog, and passes the
 * result to the callback given at construction. Confirming disposes of the view first and then
 * goes on.
 */
import type { SdkLoginAnswer } from "@/core/host/PlatformSdk";
import { type PartsOf, skin } from "@/engine";
import { footer, inputBox, popupPanel, popupTitle, primaryButton, textInput } from "@/widgets/theme";
import { LoadingBaseUI } from "./kit/LoadingBaseUI";
import { modal } from "./kit/pieces";

const changeOpenIdSkin = skin("ChangeOpenIdView", () => {
  const openIdTxt = textInput("loginOpenIdHint");
  const yesBtn = primaryButton("loginConfirm");
  const root = modal(popupPanel({ title: popupTitle("loginOpenIdTitle") }, inputBox(openIdTxt), footer(yesBtn)));
  return { root, parts: { openIdTxt, yesBtn } };
});

/** Lets a tester in a mini-game host, where there is no address bar, ask the login service for another open id. */
export class ChangeOpenIdView extends LoadingBaseUI<PartsOf<typeof changeOpenIdSkin>> {
  constructor(
    private readonly answer: SdkLoginAnswer,
    private readonly goOn: (answer: SdkLoginAnswer) => void,
  ) {
    super(changeOpenIdSkin);
  }

  protected override initEvent(): void {
    this.parts.yesBtn.on("tap", this.confirm, this);
  }

  private confirm(): void {
    const openId = this.parts.openIdTxt.text.trim();
    this.dispose();
    // Blank input passes the old answer on untouched. Otherwise a copy is made, in which openId
    // comes last and so overrides the platform's value while the other launch parameters stay.
    this.goOn(openId ? { data: { ...this.answer.data, openId } } : this.answer);
  }
}
