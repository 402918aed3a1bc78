import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import type { MapPanel } from "@/pve/modes/boss/BossMapObiter";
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
export class CpTrialMapView extends BaseUI<PartsOf<typeof mapViewSkin>> implements MapPanel {
  private isRunning = false;

  constructor(
    private seconds: number,
    id = "CpTrialMapView",
  ) {
    super(id, mapViewSkin);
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
    this.addGevent(GEvent.MAP_DAMAGE_RANK, this.showDamage);
  }

  private showDamage(): void {
    const { damageInfo } = App.campaign;
    const damageOf = (id: number) => StringUtil.formatNumber_3(damageInfo[id]?.s ?? 0);
    this.parts.ownTxt.text = damageOf(App.playerVo.uid);
    this.parts.partnerTxt.text = damageOf(App.cp.cpInfo.partner);
  }

  private beat(): void {
    if (!this.isRunning || this.seconds <= 0) return;
    this.seconds--;
    this.showTime();
  }

  private showTime(): void {
    this.parts.timeTxt.text = DateUtil.formatDateBySec5(Math.max(0, this.seconds));
  }
}
