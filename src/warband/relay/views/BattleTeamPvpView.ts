/*
 * Shows how many relays are left and won, and starts the search for an opponent. Opening the page
 * asks for fresh counts, and `BT_PVP_INFO` redraws them. A tap on the button sends the request to
 * match; the map is not entered there but after `BT_PVP_FORM`, when the intro has presented both
 * bands.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { type PartsOf, row, skin, spacer } from "@/engine";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bodyText, footer, page, panel, primaryButton, sectionHeading, spacing } from "@/widgets/theme";
import { BattleTeamTopView } from "../../home/views/BattleTeamTopView";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { RelayOp } from "../../model/protocol";
import { RELAY_MAP, RelayPrize, relayTerms } from "../rules";
import { BattleTeamPvpFormUI2 } from "./BattleTeamPvpFormUI2";

const relaySkin = skin("BattleTeamPvpView", () => {
  const rewards = rewardStrip({ size: 72 });
  const wonTxt = bodyText({ textAlign: "center" });
  const countTxt = bodyText({ textAlign: "center" });
  const matchBtn = primaryButton("band_relay_match");
  const root = page(
    { gap: spacing.md },
    new BattleTeamTopView("BattleTeamPvpFrame"),
    panel(bodyText("band_relay_desc"), sectionHeading("band_relay_prize"), row({ justify: "center" }, rewards), wonTxt),
    spacer(),
    countTxt,
    footer(matchBtn),
  );
  return { root, parts: { rewards, wonTxt, countTxt, matchBtn } };
});

/** The band, and the way to another that it can measure itself with. */
export class BattleTeamPvpView extends BaseUI<PartsOf<typeof relaySkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("BattleTeamPvpView", relaySkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.matchBtn, this.match);
    this.refreshOn([GEvent.BT_PVP_INFO], this.updateView);
    this.addGevent(GEvent.BT_PVP_FORM, this.present);
  }

  protected override initData(): void {
    // The page is drawn at once with the counts at hand, and again when `BT_PVP_INFO` comes.
    BattleTeamMsgProxy.sendRelay(RelayOp.Refresh);
    this.parts.rewards.goods = App.goods.getGoodsListByPreId(RelayPrize.Victory);
    this.updateView();
  }

  private updateView(): void {
    const { wonTxt, countTxt, matchBtn } = this.parts;
    // Both count as 0 until they are known, which also keeps the red dot off.
    const { left = 0, won = 0 } = App.bt.pvpCountInfo;
    wonTxt.text = Language.getString("band_relay_won", won);
    // With 2 left of 5 a day the text gets `Color.C`, 2 and 5; with none left it gets `Color.D`, 0
    // and 5.
    countTxt.richText = Language.getString("campaign115", left > 0 ? Color.C : Color.D, left, relayTerms().daily);
    showRedPoint(matchBtn, left > 0);
  }

  private match(): void {
    // The guard is asked first, so the scene is checked only for a tap that it accepts.
    if (!this.guard.accept() || !App.scene.isCanSwitc()) return;
    // The count is read anew at the tap and not taken from the last drawing.
    if ((App.bt.pvpCountInfo.left ?? 0) > 0) BattleTeamMsgProxy.sendRelay(RelayOp.Match);
    else showTip("campaign5");
  }

  private present(): void {
    // The form is taken from `App.bt` when the event arrives, so it has to be stored there before
    // the event is sent. The map is entered when the intro calls back.
    const intro = new BattleTeamPvpFormUI2(App.bt.pvpPlayerForm, () => enterMap(RELAY_MAP, ["BattleTeamPvpFrame"]));
    // Ties the intro to this page: when the page goes, the intro does too.
    this.own(() => intro.dispose());
    intro.show();
  }
}
