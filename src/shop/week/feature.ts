/*
 * Registers the week pack with the game: model, message proxy, screen, login day condition, red
 * point checks and the button on the top bar. The proxy writes pushed state into App.wp, and the
 * checks, the condition and the button read it from there. WEEK_PACK is the signal that ties them
 * together.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { sequence } from "@/core/utils/lists";
import { addBarButton } from "@/mainui/addBarButton";
import { LOGIN_DAYS_CONDITION, WEEK_PACK_SWITCH } from "./rules";
import type { WeekPeakFrame } from "./views/WeekPeakFrame";
import { WeekPackManager } from "./WeekPackManager";
import { WeekPackMsgproxy } from "./WeekPackMsgproxy";

/**
 * A declaration for the compiler; the instance itself comes from models below, under the same key.
 */
declare module "@/core/App" {
  interface AppMembers {
    wp: WeekPackManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    WEEK_PACK: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkWeekItemRed(day: number, svip: boolean): boolean;
    checkWeekTogRed(svip: boolean): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    WeekPeakFrame: WeekPeakFrame;
  }
}

const checkWeekItemRed = (day: number, svip: boolean) => App.wp.isDue(day, svip);
/**
 * A track has a dot as soon as one of its days is due, counting days from 1.
 */
const checkWeekTogRed = (svip: boolean) =>
  sequence(StaticData.WEEK_PACK_DAY, 1).some((day) => checkWeekItemRed(day, svip));
const openWeekPack = openHelper({ screen: "WeekPeakFrame", switches: [WEEK_PACK_SWITCH] });

export default defineFeature({
  models: () => ({ wp: WeekPackManager.instance }),
  proxies: [WeekPackMsgproxy],
  frames: { WeekPeakFrame: () => import("./views/WeekPeakFrame") },
  register() {
    // Progress is the count of login days in the mirrored state, which is 0 until a push sets it.
    addCondition(LOGIN_DAYS_CONDITION, {
      progress: () => App.wp.weekPackData.ld,
      text: "public131",
      packText: "public131",
    });
    addRedPointChecks({ checkWeekItemRed, checkWeekTogRed });
    functionEntries.register(WEEK_PACK_SWITCH, () => openWeekPack());
    addBarButton("top", {
      type: "week_pack",
      switches: [WEEK_PACK_SWITCH],
      // The week is over when both tracks are fully claimed. With os at 127 and vs at 0 the button
      // stays, even for a player whose grade does not open the SVIP track.
      check: () => !App.wp.isOver(),
      recheckOn: [GEvent.WEEK_PACK],
      click: () => openWeekPack(),
      dot: {
        // A due day on either track is enough. The SVIP half depends on the player's grade, which
        // is why the dot also listens for VIP_INFO_UPDATE.
        check: () => checkWeekTogRed(false) || checkWeekTogRed(true),
        events: [GEvent.WEEK_PACK, GEvent.VIP_INFO_UPDATE],
      },
    });
  },
});
