/*
 * The page from which a player without a band sets out, with one button to found a band and one to
 * find one. On opening it sends two requests, adds the moving comments around the badge and lets
 * the speech bubble grow. The count is drawn at once from what App.bt holds, and again whenever
 * the band list or the creation info is updated. Founding and joining themselves are left to the
 * two popups.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, group, image, type PartsOf, row, skin, spacer, Tween } from "@/engine";
import { BteamBarrageView } from "@/social/barrage/views/barrageViews";
import { bodyText, glassPanel, glow, page, panel, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { BandOp } from "../../model/protocol";
import { FIRST_BADGE } from "../../model/rules";
import { BattleTeamCreatePop } from "./BattleTeamCreatePop";
import { BattleTeamJoinPop } from "./BattleTeamJoinPop";
import { openingTasksButton } from "./openingTasksButton";

const POP = { scale: 0.2, time: 500 };

const joinSkin = skin("BattleTeamJoinView", () => {
  // The player has no band whose badge could be shown, so the first badge stands in.
  const badge = image(IconManager.getBattleTeamBadge(FIRST_BADGE), { ...CENTER, width: 190, height: 190 });
  const lanes = group({ width: 508, height: 320, alignSelf: "center" }, glow(CENTER), badge);
  const bubble = glassPanel({ alignSelf: "center", width: 420 }, bodyText("btc7", { textAlign: "center" }));
  const countTxt = bodyText({ textAlign: "center" });
  const createBtn = primaryButton("bt1");
  const joinBtn = secondaryButton("bt2");
  const root = page(
    { gap: spacing.lg },
    lanes,
    bubble,
    row({ justify: "center" }, openingTasksButton()),
    spacer(),
    panel(bodyText("btc9", { textAlign: "center" }), countTxt),
    row({ justify: "center", gap: spacing.lg }, createBtn, joinBtn),
  );
  return { root, parts: { lanes, bubble, countTxt, createBtn, joinBtn } };
});

/** Where a player founds a war band, or looks for one to join. */
export class BattleTeamJoinView extends BaseUI<PartsOf<typeof joinSkin>> {
  constructor() {
    super("BattleTeamJoinView", joinSkin);
  }

  protected override initEvent(): void {
    const { createBtn, joinBtn } = this.parts;
    // The popup classes are passed directly, so neither needs a loader in the feature's list. Both
    // are opened under the id of the founding screen.
    this.onTap(createBtn, () => App.ui.popup(UIConst.BattleTeam_Create, BattleTeamCreatePop, null));
    this.onTap(joinBtn, () => App.ui.popup(UIConst.BattleTeam_Create, BattleTeamJoinPop, null));
    this.refreshOn([GEvent.BT_LIST, GEvent.BATTLETEAM_BULID_INFO], this.showCount);
  }

  protected override initData(): void {
    const { lanes, bubble } = this.parts;
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Creation);
    // Added here and not in the skin, on top of the glow and the badge that the group already
    // holds.
    lanes.addChild(new BteamBarrageView());
    // The bubble is first set to a fifth of its size and then grows to full size. Without the
    // first step it would start at its normal zoom, and no growth would be seen.
    Tween.get(bubble).set({ zoom: POP.scale }).to({ zoom: 1 }, POP.time);
    // Shows the figure already held, so the text isn't blank while the replies are on their way.
    this.showCount();
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Refresh);
  }

  private showCount(): void {
    // The number may not have arrived yet, and then 0 is shown. The info object itself must exist.
    this.parts.countTxt.richText = Language.getString("team7", App.bt.btCreateReturnInfo.n1 ?? 0);
  }
}
