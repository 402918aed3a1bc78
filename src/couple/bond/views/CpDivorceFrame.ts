/*
 * Tells the player what a divorce entails and sends the request after a tap and a confirmation.
 * The price is read once, as the popup opens, while marriage and waiting time are checked at the
 * tap.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { escapeMarkup, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, dangerButton, footer } from "@/widgets/theme";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { CpMsgProxy } from "../../model/CpMsgProxy";
import { canDivorce, divorcePrice } from "../../model/rules";

const divorceSkin = skin("CpDivorceFrame", () => {
  const aboutTxt = bodyText("cp185", { textAlign: "center" });
  const fateTxt = bodyText({ textAlign: "center" });
  const divorceBtn = dangerButton("cp134");
  const frameGroup = popGroup("cp134", aboutTxt, fateTxt, footer(divorceBtn));
  return { root: frameGroup, parts: { frameGroup, fateTxt, divorceBtn } };
});

/** The end of a marriage, which takes two hours of patience and a yes. */
export class CpDivorceFrame extends BasePopFrame<PartsOf<typeof divorceSkin>> {
  constructor() {
    super("CpDivorceFrame", divorceSkin);
  }

  protected override initData(): void {
    const { fateTxt, divorceBtn } = this.parts;
    closeWithMarriage(this);
    const fate = divorcePrice();
    // A price of 0 selects the text that has no number in it.
    fateTxt.richText = fate ? Language.getString("CP50_2", fate) : Language.getString("CP50_1");
    this.onTap(divorceBtn, this.divorce);
  }

  private divorce(): void {
    // Read at each tap, since the waiting time can run out while the popup stands open.
    const { isMarried, ct, partnerName } = App.cp.cpInfo;
    if (!isMarried) showTip("cp119");
    else if (!canDivorce(ct, App.clock.serverTime)) showTip("cp129");
    else {
      Alert.show(Language.getString("cp123", escapeMarkup(partnerName)), {
        // Nothing is sent before the yes. The popup then closes at once, without waiting for the
        // server's answer.
        confirm: () => {
          CpMsgProxy.sendDivorce();
          this.dispose();
        },
      });
    }
  }
}
