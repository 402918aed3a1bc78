/*
 * A tab frame with a single tab for the war band's pass. The tab's button and page are given as
 * factories, and its dot asks the check that the feature registers. The frame also watches the
 * pass while it is open and closes itself once the pass is no longer on display.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { PassType } from "@/shop/passes/rules";
import { FuLiGuanTogBtn } from "@/shop/passes/views/FuLiGuanTogBtn";
import { FrameEffectGroup } from "@/widgets/frame/frameVariants";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { WAR_BAND_PASS_EVENTS } from "../redPoints";
import { BattleTeamFlgView } from "./BattleTeamFlgView";

/** The war band's pass has tasks of its own, and therefore a screen apart from the hall of the passes. */
export class BattleTeamFlgFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: 0,
          label: "flg_tab_war_band",
          title: "flg_war_band",
          button: () => new FuLiGuanTogBtn(PassType.WarBand),
          page: () => new BattleTeamFlgView(),
          redDot: { check: () => RedPointUtils.checkBattleTeamFLGRedPoint(), events: WAR_BAND_PASS_EVENTS },
        },
      ],
      { kind: FrameEffectGroup },
    );
  }

  protected override initData(): void {
    this.addGevent(GEvent.FU_LI_GUAN, () => {
      // The event also arrives for changes that leave the pass on display, so the condition is
      // tested again before closing.
      if (!App.flg.checkTogDisplay(PassType.WarBand)) App.ui.close(this.id);
    });
  }
}
