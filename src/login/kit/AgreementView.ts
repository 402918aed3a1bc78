import { PlatformSnKey } from "@/core/host/PlatformSnKey";
import { Language } from "@/core/text/Language";
import { Component, type PartsOf, row, skin } from "@/engine";
import { checkBox, linkButton } from "@/widgets/theme";
import { LoadingAlert } from "./LoadingAlert";

const agreementSkin = skin("AgreementView", () => {
  const agreeBox = checkBox("loginAgree");
  const termsBtn = linkButton("loginTermsLink");
  return { root: row({ justify: "center" }, agreeBox, termsBtn), parts: { agreeBox, termsBtn } };
});

/** The user agreement, which the publishing channels want ticked. Elsewhere it is hidden and counts as accepted. */
export class AgreementView extends Component<PartsOf<typeof agreementSkin>> {
  /** A tick on the server screen holds for the role screen too. */
  private static ticked = false;

  constructor() {
    super(agreementSkin);
    this.visible = PlatformSnKey.isMorvan() || PlatformSnKey.isDastra();
  }

  get accepted(): boolean {
    return !this.visible || this.parts.agreeBox.selected;
  }

  /** Whether the player may go on. If not, they are told why. */
  check(): boolean {
    if (!this.accepted) LoadingAlert.show(Language.getString("MSG_12"));
    return this.accepted;
  }

  protected override childrenCreated(): void {
    const { agreeBox, termsBtn } = this.parts;
    agreeBox.selected = AgreementView.ticked;
    agreeBox.on("change", () => {
      AgreementView.ticked = agreeBox.selected;
    });
    termsBtn.on("tap", () => LoadingAlert.show(Language.getString("loginTerms")));
  }
}
