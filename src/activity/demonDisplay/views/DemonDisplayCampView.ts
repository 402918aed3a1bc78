/*
 * Adapts the shared camp view to the demon display: the constructor passes the camp's rewards, its
 * change event and the request that sweeps a floor. On top of that it adds a door button that
 * opens the defence screen, and starts a guide step when the page is shown.
 */
import { EditionCampView } from "@/activity/editions/views/EditionCampView";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { UIConst } from "@/core/ui/UIConst";
import { roundButton } from "@/widgets/theme";
import { DemonDisplayMsgProxy } from "../DemonDisplayMsgProxy";
import { demonPicture } from "../demonArt";
import { DemonPage } from "../protocol";
import { DEMON_EVENTS, demonChecks } from "../redPoints";
import { CAMP_REWARDS } from "../rules";

/** The demons' camp, with the door to the defence. */
export class DemonDisplayCampView extends EditionCampView {
  constructor() {
    super("DemonDisplayCampView", {
      ...CAMP_REWARDS,
      event: App.dd,
      changed: GEvent.DEMON_DISPLAY,
      back: [UIConst.DEMON_DISPLAY_MAIN, DemonPage.Camp - 1],
      sweep: ({ mapid }) => DemonDisplayMsgProxy.sweepFloor(mapid),
    });
  }

  override pageShown(): void {
    super.pageShown();
    App.guide.execute(GuideView.Demon, 2, this.parts.goBtn);
  }

  protected override initView(): void {
    const door = roundButton(demonPicture("defence"), "dd_defence", { name: "defenceBtn", left: 16, top: 60 });
    this.addChild(door);
    this.onTap(door, () => void App.ui.open("DemonsDefendFrame"));
    // The camp's tab in `demonPages` asks this same check, so a dot on the door also puts one on
    // the tab.
    bindRedPoint(door, demonChecks.checkDemonDefendRp, DEMON_EVENTS);
  }
}
