/*
 * Shows the state of the run in a small panel that puts itself on the map's overlay when
 * constructed. It draws from `App.fallfairy.levelInfo` at the start and after each
 * `FALL_FAIRY_LEVEL`. The picture shows the grade already earned, from `eva`, while the text looks
 * ahead from `level` to the next grade.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { image, type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, glassPanel, spacing } from "@/widgets/theme";
import type { MapPanel } from "../../modes/boss/BossMapObiter";
import { fallFairyMapArt } from "../fallFairyArt";
import { getNextArr, getScoreByEva, TOP_LAYER } from "../rules";

const scoreSkin = skin("FallFairyScoreView", () => {
  const gradeImg = image("", { width: 64, height: 64, alignSelf: "center" });
  const layerTxt = caption({ width: 132, textAlign: "center" });
  const timeTxt = countdown("time_left", { textAlign: "center" });
  return {
    root: glassPanel({ right: 4, top: 176, padding: spacing.sm, gap: spacing.xs }, gradeImg, layerTxt, timeTxt),
    parts: { gradeImg, layerTxt, timeTxt },
  };
});

/** How high the team has come, what grade that earns, and how much time is left. */
export class FallFairyScoreView extends BaseUI<PartsOf<typeof scoreSkin>> implements MapPanel {
  /** @param extraSeconds How long after `etime` the run ends. */
  constructor(
    id = "FallFairyScoreView",
    private readonly extraSeconds = 0,
  ) {
    super(id, scoreSkin);
    this.touchEnabled = this.touchChildren = false;
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FALL_FAIRY_LEVEL], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // `beginRun` leaves these fields out, so before the first push the level counts as 0 and the
    // others are undefined.
    const { level = 0, eva, etime } = App.fallfairy.levelInfo;
    const { gradeImg, layerTxt, timeTxt } = this.parts;
    // How many layers are missing, and the grade they lead to; neither is used from `TOP_LAYER`
    // on.
    const [missing, grade] = getNextArr(level);
    gradeImg.source = fallFairyMapArt(`score_s_${getScoreByEva(eva)}`);
    layerTxt.richText =
      level < TOP_LAYER
        ? Language.getString("fallf04", level, missing, Language.getString(`fallf_grade_${grade}`))
        : Language.getString("fallf05");
    // An `etime` of 1000 with 5 extra seconds ends at 1005. Without the guard, a missing `etime`
    // would become `NaN`.
    timeTxt.endSecond = etime && etime + this.extraSeconds;
  }
}
