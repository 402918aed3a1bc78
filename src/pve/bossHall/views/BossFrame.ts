/*
 * Sets up the hall with a single tab of its own, whose page is loaded lazily and whose dot is
 * checked again on the field events. It also keeps the guide informed, both when a tab changes and
 * when the hall closes.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BossTab } from "../protocol";
import { bossChecks, FIELD_EVENTS } from "../redPoints";

/** The boss hall. It owns the field bosses; every other tab comes from its feature. */
export class BossFrame extends TabFrame {
  constructor() {
    super(
      UIConst.BOSS,
      [
        {
          key: BossTab.Field,
          label: "boss_tab_field",
          name: "manyBtn",
          page: lazyPage("ManyBossView", () => import("./ManyBossView")),
          redDot: { check: bossChecks.checkManyBossRedpoint, events: FIELD_EVENTS },
        },
      ],
      { background: sceneryName("bosses") },
    );
  }

  protected override initEvent(): void {
    reportClosing(this, GuideView.Boss);
  }

  /**
   * Hands over the live tab group and close button, in the order declared for step 1 of this
   * view's guide report.
   */
  protected override tabChanged(): void {
    App.guide.execute(GuideView.Boss, 1, this.btnGroup, this.closeButton);
  }
}
