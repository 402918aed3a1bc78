/*
 * Puts the lamp tabs into two frames: the fire draw shares its frame with a tab of packs, while
 * the weapon soul draw stands alone.
 */
import { GEvent } from "@/core/events/GEvent";
import { DayPacks } from "@/draw/dayPacks/protocol";
import { dayPackChecks } from "@/draw/dayPacks/redPoints";
import { TenDayPackView } from "@/draw/dayPacks/views/TenDayPackView";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { fireLampTab, weaponSoulTab } from "../lampTabs";
import { LAMP_PACK_TAB } from "../protocol";
import { hasFireLamps } from "../redPoints";

/** The sacred fires, and the packs that go with them. */
export class FireLampLotteryFrame extends TabFrame {
  /**
   * The pack tab's condition keeps it while the draw runs, and after that as long as a pack can be
   * claimed.
   */
  constructor(id: string) {
    super(id, [
      fireLampTab,
      {
        key: LAMP_PACK_TAB,
        label: "fll_packs",
        shown: hasFireLamps,
        background: fireLampTab.background,
        // Built directly, as its view is imported statically.
        page: () => new TenDayPackView(DayPacks.FireLamp),
        redDot: { check: dayPackChecks.checkFireLampLotteryPack, events: [GEvent.GOODPACKAGE_UPDATE] },
      },
    ]);
  }
}

export class WeaponSoulLotteryFrame extends TabFrame {
  constructor(id: string) {
    super(id, [weaponSoulTab]);
  }
}
