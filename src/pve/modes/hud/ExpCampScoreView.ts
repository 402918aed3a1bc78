import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { PER_MILLE } from "@/core/utils/shares";
import { group, type PartsOf, skin, Tween } from "@/engine";
import type { KillCounts } from "@/pve/campaign/protocol";
import { caption, gainText, glassPanel, spacing } from "@/widgets/theme";

/** Which rate of the packs' model raises the yield, and the texts of the HUD. */
export interface ScoreLook {
  rate: "etp" | "ptp" | "btp";
  /** The kind of icon that flies in from the fallen, and from the wardens among them. */
  icon: number;
  wardenIcon: number;
  kills: string;
  total: string;
  bonus: string;
  /** Where the wardens guard boxes. */
  boxes?: string;
}

export const EXP_SCORE: ScoreLook = {
  rate: "etp",
  icon: 1,
  wardenIcon: 1,
  kills: "map7",
  total: "map_exp",
  bonus: "campaign10",
};
export const GOLD_SCORE: ScoreLook = {
  rate: "ptp",
  icon: 2,
  wardenIcon: 2,
  kills: "map7",
  total: "map19",
  bonus: "map20",
};
export const BATCH_SCORE: ScoreLook = {
  rate: "btp",
  icon: 3,
  wardenIcon: 4,
  kills: "map29",
  total: "map30",
  bonus: "map28",
  boxes: "map_boxes",
};

const GAIN = { size: 20, x: 122, y: -7, rise: 20, ms: 500 };

const scoreSkin = skin("ExpCampScoreView", () => {
  const killTxt = caption({ wordWrap: false });
  const expTxt = caption({ wordWrap: false });
  const rateTxt = caption({ wordWrap: false });
  const boxTxt = caption({ wordWrap: false, visible: false });
  const gains = group({ includeInLayout: false });
  return {
    root: glassPanel({ left: 10, top: 190, padding: spacing.sm }, killTxt, expTxt, boxTxt, rateTxt, gains),
    parts: { killTxt, expTxt, boxTxt, rateTxt, gains },
  };
});

/** The kills and the yield of a camp, as they grow. Until the first kill, the map's name is announced in its place. */
export class ExpCampScoreView extends BaseUI<PartsOf<typeof scoreSkin>> {
  private kills: KillCounts = { t: 0, c: 0 };
  private _lastExp = 0;

  constructor(private readonly look: ScoreLook) {
    super("ExpCampScoreView", scoreSkin);
    this.updateScore();
  }

  /** The point of the stage to which icons fly. They must not cover the figures. */
  get scorePlace(): XY {
    return this.localToGlobal(this.width, 0);
  }

  show(): void {
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.CAMP_EXP_GOLD_ADD, this.updateScore);
    this.addGevent(GEvent.EXP_MAP_KILL, (kills) => {
      this.kills = kills;
      this.updateScore();
    });
  }

  private updateScore(): void {
    const { killTxt, expTxt, boxTxt, rateTxt } = this.parts;
    const { kills, total: totalKey, bonus, boxes } = this.look;
    this.visible = this.kills.c > 0;
    const expRate = App.directBuy[this.look.rate] || 0;
    const total = Math.floor(this.kills.t * (1 + expRate / PER_MILLE));
    killTxt.richText = Language.getString(kills, this.kills.c);
    expTxt.richText = Language.getString(totalKey, total);
    rateTxt.richText = Language.getString(bonus, Math.floor(expRate / 10));
    if (boxes) boxTxt.set({ visible: true, richText: Language.getString(boxes, this.kills.b ?? 0) });
    if (total > this._lastExp) this.showGain(total - this._lastExp);
    this._lastExp = total;
  }

  /** In place of the last one, if that still rises. */
  private showGain(gain: number): void {
    const { size, x, y, rise, ms } = GAIN;
    const { gains } = this.parts;
    gains.disposeChildren();
    const label = gains.addChild(gainText({ size, x, y, text: `+${gain}`, wordWrap: false }));
    Tween.get(label)
      .to({ y: y - rise, alpha: 0 }, ms)
      .call(() => label.dispose());
  }
}
