/*
 * Lays a fixed head over the scrolling camp of the generals. The head shows either the missions
 * left today or, once they are used up, a countdown. updateView chooses between them at the start
 * and again whenever the generals' record changes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { FILL, group, type PartsOf, scroller, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { banner, bodyText, ONE_LINE, spacing, textStyles } from "@/widgets/theme";
import { maxMissions } from "../../rules/generals";
import { FFTianJiangMapView } from "./FFTianJiangMapView";

const viewSkin = skin("FFTianJiangView", () => {
  const countLab = bodyText(ONE_LINE);
  const timeLab = countdown("ff_51", { ...textStyles.body, ...ONE_LINE });
  const head = banner({ horizontalCenter: 0, top: spacing.md }, countLab, timeLab);
  return { root: group(FILL, scroller(FILL, new FFTianJiangMapView()), head), parts: { countLab, timeLab } };
});

/** The heavenly generals, and how many of their missions the day has left. */
export class FFTianJiangView extends BaseUI<PartsOf<typeof viewSkin>> {
  constructor() {
    super("FFTianJiangView", viewSkin);
  }

  protected override initData(): void {
    this.addGevent(GEvent.FIND_FAIRY_TIAN_JIANG, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { countLab, timeLab } = this.parts;
    const { lastCount } = App.ff;
    countLab.set({
      visible: lastCount > 0,
      richText: Language.getString("ff_50", Color.s41ff28, lastCount, maxMissions()),
    });
    // App.ff.lastCount is never below 0, so this test and the one above are opposites and one
    // label shows at a time.
    timeLab.visible = lastCount === 0;
    // The label wants a point in time, not a duration: at server second 1000 with 600 seconds to
    // go, it is 1600. While missions are left, it has no end.
    timeLab.endSecond = lastCount === 0 ? App.clock.serverSecond + DateUtil.getEndDaySec() : undefined;
  }
}
