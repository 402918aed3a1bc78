import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import { caption, figure, glassPanel, spacing } from "@/widgets/theme";
import { METER_SECONDS } from "../meter";
import { TimedPanel } from "./TimedPanel";

const chaosSkin = skin("ChaosMapView", () => {
  const damageTxt = figure({ size: 24, text: "0" });
  const timeTxt = figure({ size: 24 });
  return {
    root: glassPanel(
      { right: 10, bottom: 350, padding: spacing.sm },
      caption("teamcopy30"),
      damageTxt,
      caption("rank87"),
      timeTxt,
    ),
    parts: { damageTxt, timeTxt },
  };
});

/** The player's own damage in a camp that counts nothing else, and the time that is left for it. */
export class ChaosMapView extends TimedPanel<PartsOf<typeof chaosSkin>> {
  /** @param seconds How long the fight can last. */
  constructor(seconds = METER_SECONDS) {
    super("ChaosMapView", chaosSkin, seconds);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.MAP_DAMAGE_RANK, () => {
      const { s = 0 } = App.campaign.damageInfo[App.playerVo.uid] ?? {};
      this.parts.damageTxt.text = StringUtil.formatNumber_3(s);
    });
  }
}
