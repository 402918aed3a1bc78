/*
 * Shows a small panel during a trial fight with the player's damage, the partner's damage and the
 * time left. The timer belongs to the base class, which gets the seconds and the time text's part.
 * Each MAP_DAMAGE_RANK event makes the panel read both figures again from `App.campaign`.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import { TimedPanel } from "@/pve/modes/hud/TimedPanel";
import { caption, figure, glassPanel, spacing } from "@/widgets/theme";

const mapViewSkin = skin("CpTrialMapView", () => {
  const ownTxt = figure({ size: 22, text: "0" });
  const partnerTxt = figure({ size: 22, text: "0" });
  const timeTxt = figure({ size: 22 });
  return {
    root: glassPanel(
      { right: 0, bottom: 350, padding: spacing.sm },
      caption("teamcopy30"),
      ownTxt,
      caption("cptrial6"),
      partnerTxt,
      caption("rank87"),
      timeTxt,
    ),
    parts: { ownTxt, partnerTxt, timeTxt },
  };
});

/** What each of the couple has done to the foes of a map, and the time that is left for them. */
export class CpTrialMapView extends TimedPanel<PartsOf<typeof mapViewSkin>> {
  /**
   * The caller gives the length of the fight in seconds; the id can be changed for another use of
   * the panel.
   */
  constructor(seconds: number, id = "CpTrialMapView") {
    super(id, mapViewSkin, seconds);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.MAP_DAMAGE_RANK, this.showDamage);
  }

  private showDamage(): void {
    const { damageInfo } = App.campaign;
    // Damage is looked up by player id. Someone without an entry yet counts as 0, so the panel can
    // show one partner's figure before the other's.
    const damageOf = (id: number) => StringUtil.formatNumber_3(damageInfo[id]?.s ?? 0);
    this.parts.ownTxt.text = damageOf(App.playerVo.uid);
    this.parts.partnerTxt.text = damageOf(App.cp.cpInfo.partner);
  }
}
