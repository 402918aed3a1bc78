/*
 * Asks the player to confirm skipping a layer and shows the boss along with the damage and
 * percentage that allow it. `preData` fills the texts from the camp and layer that the opener
 * passes, and the button sends the sweep request. The popup doesn't close at the tap but when the
 * next expedition info arrives.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, image, type PartsOf, row, skin } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { popGroup } from "@/widgets/frame/PopGroup";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bodyText, footer, heading, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { ExpeditionOp } from "../../model/protocol";
import { bossOfLayer } from "../rules";

const HEAD = 84;

const sweepSkin = skin("ExpeditionMopupPop", () => {
  const headImg = image({ width: HEAD, height: HEAD });
  const nameTxt = heading({ textAlign: "left" });
  const strengthTxt = bodyText();
  const sweepBtn = primaryButton("campaign15");
  const frameGroup = popGroup(
    "campaign15",
    insetPanel(row({ gap: spacing.md }, headImg, column({ flex: 1, gap: spacing.sm }, nameTxt, strengthTxt))),
    footer(sweepBtn),
  );
  return { root: frameGroup, parts: { frameGroup, headImg, nameTxt, strengthTxt, sweepBtn } };
});

/** Passes the next layer without a fight, as the player is far stronger than its boss. */
export class ExpeditionMopupPop extends BasePopFrame<PartsOf<typeof sweepSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("ExpeditionMopupPop", sweepSkin);
  }

  /**
   * Receives the arguments given to `App.ui.popup` after the first three. The layer should be the
   * next one, since the request sent later names no layer. A missing boss leaves head 1 and an
   * empty name.
   */
  override preData(camp: CampTemp, layer: number): void {
    const { headImg, nameTxt, strengthTxt } = this.parts;
    const boss = bossOfLayer(camp, layer);
    const { damage = 0, per = 0 } = App.bt.expeditonInfo;
    headImg.source = IconManager.getBossHeadIconById(boss?.head ?? 1);
    nameTxt.text = `${Language.getString("band_expedition_layer", layer)} ${boss?.name ?? ""}`;
    strengthTxt.richText = Language.getString("band_expedition_strength", StringUtil.formatNumber_10(damage), per);
  }

  protected override initData(): void {
    this.onTap(this.parts.sweepBtn, () => {
      // Both conditions keep a tap from sending a second sweep: one while the popup is closing,
      // the other through the guard, which is asked only if the popup isn't closing.
      if (!this.isCloseing && this.guard.accept()) BattleTeamMsgProxy.reqBTExpedition(ExpeditionOp.Sweep);
    });
    // Any expedition info closes the popup, not just the answer to its own request, as the layer
    // and strength on show may be outdated by then.
    this.addGevent(GEvent.BATTLE_TEAM_EXPED_INFO, this.__closeBtnHandler);
  }
}
