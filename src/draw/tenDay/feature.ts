/*
 * Makes the ten-lantern draw reachable: it registers the screen, the helper that opens it, two
 * jumps, the draw page entry and a button in the top bar. All these ways in go through
 * openTenDayDraw and so through the one switch given to its helper. The red dot checks of the draw
 * and of the day packs are registered here together, and the bar button's dot uses one of each.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { dayPackChecks } from "../dayPacks/redPoints";
import { drawPages } from "../shared/drawPages";
import { LuckType } from "../shared/protocol";
import { TEN_DAY_JUMP, TEN_DAY_PACK_JUMP, TEN_DAY_SWITCH, TenDayPage } from "./protocol";
import { TEN_DAY_EVENTS, tenDayChecks } from "./redPoints";
import type { TenDayDrawFrame } from "./views/TenDayDrawFrame";

/**
 * Derived from the check objects themselves, so a check added to either is also known to
 * RedPointChecks.
 */
type TenDayChecks = typeof tenDayChecks & typeof dayPackChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TenDayChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openTenDayDraw(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    TenDayDrawFrame: TenDayDrawFrame;
  }
}

export default defineFeature({
  frames: { TenDayDrawFrame: () => import("./views/TenDayDrawFrame") },
  register() {
    // Takes no arguments, so whatever a caller passes cannot be mistaken for a page. The helper is
    // looked up only when open runs, which is why this line may stand before addOpenHelpers.
    const open = () => SwitchHelps.openTenDayDraw();
    addRedPointChecks({ ...tenDayChecks, ...dayPackChecks });
    addOpenHelpers({ openTenDayDraw: openHelper({ screen: "TenDayDrawFrame", switches: [TEN_DAY_SWITCH] }) });
    functionEntries.register(TEN_DAY_SWITCH, open);
    addJump(TEN_DAY_JUMP, open, { openType: TEN_DAY_SWITCH, page: "TenDayDrawFrame" });
    // Opens the same screen on page 1, the packs, where the other jump names no page.
    addJump(TEN_DAY_PACK_JUMP, () => SwitchHelps.openTenDayDraw(TenDayPage.Packs), { openType: TEN_DAY_SWITCH });
    drawPages.register(LuckType.TenDay, open);
    addBarButton("top", {
      type: "ten_day",
      switches: [TEN_DAY_SWITCH],
      click: open,
      dot: dotOfChecks(
        [tenDayChecks.checkTenDayDrawRed, dayPackChecks.checkTenDayPack],
        [...TEN_DAY_EVENTS, GEvent.GOODPACKAGE_UPDATE],
      ),
    });
  },
});
