/*
 * Takes a name and founds a war band for a price. A tap checks the player's points first, then the
 * name, and only then sends the request. Sending doesn't close the popup: it waits for news of the
 * player's band and goes once there is one, so until then the typed name stays.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, inputBox, textInput } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { withCheckedName } from "../../model/bandName";
import { BandOp } from "../../model/protocol";
import { foundingCost, MOST_NAME_LENGTH } from "../../model/rules";

const createSkin = skin("BattleTeamCreatePop", () => {
  const nameInput = textInput("bt5", { maxChars: MOST_NAME_LENGTH });
  // This price is read when the skin is built, whereas found reads the cost anew at each tap.
  const okBtn = priceButton({ price: { tid: Currency.point, count: foundingCost() } });
  const frameGroup = popGroup(
    "bt1",
    bodyText("band_found_desc", { textAlign: "center" }),
    inputBox(nameInput),
    footer(okBtn),
  );
  return { root: frameGroup, parts: { frameGroup, nameInput, okBtn } };
});

export class BattleTeamCreatePop extends BasePopFrame<PartsOf<typeof createSkin>> {
  constructor() {
    super("BattleTeamCreatePop", createSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.found);
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], () => {
      if (App.bt.isJoin) this.dispose();
    });
  }

  private found(): void {
    // With a cost of 500 and 420 points, 80 are missing: the alert asks for 80 and nothing is
    // sent. Having exactly 500 gives 0 and passes.
    const missing = foundingCost() - App.playerVo.point;
    if (missing > 0) {
      OutputAlert.show(Currency.point, missing);
      return;
    }
    // The request uses the name handed to the callback, not the raw input. The two nulls fill the
    // places that an answer to an invitation uses, so that the name lands in the fourth.
    withCheckedName(this, this.parts.nameInput.text, (name) =>
      BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Found, null, null, name),
    );
  }
}
