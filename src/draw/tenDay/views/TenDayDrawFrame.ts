/*
 * Puts the draw and its packs as two tabs into one frame with a shared background. Each tab brings
 * its own red dot check and the events for it, so a change in the packs concerns only their tab.
 * The keys come from TenDayPage, the same values that a jump passes to open a given page.
 */
import { GEvent } from "@/core/events/GEvent";
import { DayPacks } from "@/draw/dayPacks/protocol";
import { dayPackChecks } from "@/draw/dayPacks/redPoints";
import { TenDayPackView } from "@/draw/dayPacks/views/TenDayPackView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { TenDayPage } from "../protocol";
import { TEN_DAY_EVENTS, tenDayChecks } from "../redPoints";
import { TenDayDrawView } from "./TenDayDrawView";

/** The draw of the ten lanterns, and the packs that go with it. */
export class TenDayDrawFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: TenDayPage.Draw,
          label: "td_title",
          // A function, so building the tab list creates no view yet.
          page: () => new TenDayDrawView(),
          redDot: { check: tenDayChecks.checkTenDayDrawRed, events: TEN_DAY_EVENTS },
        },
        {
          key: TenDayPage.Packs,
          label: "td_packs",
          page: () => new TenDayPackView(DayPacks.TenDay),
          redDot: { check: dayPackChecks.checkTenDayPack, events: [GEvent.GOODPACKAGE_UPDATE] },
        },
      ],
      { background: sceneryName("ten_day") },
    );
  }
}
