/*
 * Asks for a new band name and sends it after the name check has passed. Sending does not close
 * the pop-up. It compares the name in the model with the one from its opening on every band
 * update, and closes with a tip once they differ, so a refused name leaves the input open for
 * another try.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, inputBox, textInput } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { withCheckedName } from "../../model/bandName";
import { BandOp } from "../../model/protocol";
import { MOST_NAME_LENGTH, renameCost } from "../../model/rules";

const renameSkin = skin("BattleTeamRenamePop", () => {
  // The cost is read when the skin is built. Above 0 the button shows the price, otherwise a plain
  // label.
  const cost = renameCost();
  const nameInput = textInput("bt5", { maxChars: MOST_NAME_LENGTH });
  const price = { tid: Currency.point, count: cost };
  const okBtn = priceButton(cost > 0 ? { price } : { label: Language.getString("gameset34") });
  const frameGroup = popGroup("bt13", bodyText("bt5", { textAlign: "center" }), inputBox(nameInput), footer(okBtn));
  return { root: frameGroup, parts: { frameGroup, nameInput, okBtn } };
});

/** Gives the band another name. It stays until the band has one, as others may have taken it. */
export class BattleTeamRenamePop extends BasePopFrame<PartsOf<typeof renameSkin>> {
  private readonly oldName = App.bt.teamInfo.tn;

  constructor() {
    super("BattleTeamRenamePop", renameSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, () =>
      withCheckedName(this, this.parts.nameInput.text, (name) =>
        BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Rename, null, null, name),
      ),
    );
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], () => {
      // Band updates also come for other reasons, such as a new member. Those leave the name as it
      // was and must not close the pop-up.
      if (App.bt.teamInfo.tn === this.oldName) return;
      showTip("bt17");
      this.dispose();
    });
  }
}
