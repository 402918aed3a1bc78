/*
 * The screen of the week pack, with a tab for the normal and one for the SVIP track. Both pages
 * inherit their behaviour from WeekPageView and differ in the track flag, the description line and
 * what a tap on the claim button does. The flag given to weekTab has to agree with that of the
 * page it creates, since the dot is worked out from the former.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { seekGrade } from "@/shop/vip/seekGrade";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { isTrackOpen } from "../rules";
import { WeekPageView } from "./WeekPageView";

class WeekNormalView extends WeekPageView {
  constructor() {
    super("WeekNormalView", false);
    // The parts exist once super has built the skin, so the line is hidden afterwards.
    this.parts.descLab.visible = false;
  }
}

/** Its rewards wait for players of a higher grade, and lead the others to where they can get it. */
class WeekSVIPView extends WeekPageView {
  constructor() {
    super("WeekSVIPView", true);
    this.parts.descLab.text = Language.getString("week_svip", StringUtil.getVipStr(StaticData.WEEK_PACK_SVIP));
  }

  /**
   * The claim button is visible whatever the grade. A grade equal to WEEK_PACK_SVIP already
   * claims; a lower one sends no request.
   */
  protected override claim(): void {
    if (isTrackOpen(true, App.vip.svipGrade)) super.claim();
    else seekGrade();
  }
}

/**
 * The key counts from 0 and the name from 1: key 1 becomes btn_2.
 */
function weekTab(key: number, svip: boolean, page: () => WeekPageView): Tab {
  const [label, title, scene] = svip ? ["week_tab_svip", "wp_title_2", "week_svip"] : ["week_tab", "wp_title", "week"];
  const redDot = {
    check: () => RedPointUtils.checkWeekTogRed(svip),
    events: [GEvent.WEEK_PACK, GEvent.VIP_INFO_UPDATE],
  };
  return { key, label, title, background: sceneryName(scene), name: `btn_${key + 1}`, page, redDot };
}

export class WeekPeakFrame extends TabFrame {
  constructor(id: string) {
    super(id, [weekTab(0, false, () => new WeekNormalView()), weekTab(1, true, () => new WeekSVIPView())]);
  }
}
