import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import { caption, figure, glassPanel, spacing } from "@/widgets/theme";
import type { MapPanel } from "../boss/BossMapObiter";
import { METER_SECONDS } from "../meter";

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
export class ChaosMapView extends BaseUI<PartsOf<typeof chaosSkin>> implements MapPanel {
  private isRunning = false;

  /** @param seconds How long the fight can last. */
  constructor(private seconds = METER_SECONDS) {
    super("ChaosMapView", chaosSkin);
    this.showTime();
    App.layer.addToLayer(this, Layer.Bars);
  }

  /** Works once. */
  start(): void {
    this.isRunning = true;
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
    this.addGevent(GEvent.MAP_RESULT, () => {
      this.isRunning = false;
    });
    this.addGevent(GEvent.MAP_DAMAGE_RANK, () => {
      const { s = 0 } = App.campaign.damageInfo[App.playerVo.uid] ?? {};
      this.parts.damageTxt.text = StringUtil.formatNumber_3(s);
    });
  }

  private beat(): void {
    if (!this.isRunning || this.seconds === 0) return;
    this.seconds--;
    this.showTime();
  }

  private showTime(): void {
    this.parts.timeTxt.text = DateUtil.formatDateBySec5(this.seconds);
  }
}
