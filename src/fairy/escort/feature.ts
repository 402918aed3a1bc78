/*
 * Plugs the escort into the game: its model, message proxy, screen and popups, and on registration
 * its red points, opener, entry, jump and road mode. The module declarations add the matching
 * types to shared interfaces, so that `App.yaochi` and `SwitchHelps.openYaoChi` type-check. The
 * opener, the entry and the jump share one switch, and a single `open` function serves the entry,
 * the jump and the road mode.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { POOL_SWITCH } from "@/pvp/skyPalace/pool/rules";
import { RankType } from "@/social/ranks/RankType";
import { MODE_SWITCHES, RoadMode } from "../road/protocol";
import { roadModes } from "../road/roadModes";
import { ESCORT_JUMP, EscortCount, type RobberyResult } from "./protocol";
import { ESCORT_EVENTS, escortChecks } from "./redPoints";
import { dailyLimits } from "./rules";
import type { YaoChiEscortPop } from "./views/YaoChiEscortPop";
import type { YaoChiFrame } from "./views/YaoChiFrame";
import type { YaoChiHistoryPop } from "./views/YaoChiHistoryPop";
import type { YaoChiRevengePop } from "./views/YaoChiRevengePop";
import type { YaoChiRewardPop } from "./views/YaoChiRewardPop";
import type { YaoChiStagePop } from "./views/YaoChiStagePop";
import { YaoChiManager } from "./YaoChiManager";
import { YaoChiMsgProxy } from "./YaoChiMsgProxy";

type EscortChecks = typeof escortChecks;

declare module "@/core/App" {
  interface AppMembers {
    yaochi: YaoChiManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    YAOCHI_INFO_UPDATE: [];
    /** The player's box has arrived. */
    YAOCHI_BOX_POINT: [];
    YAOCHI_ROBBERY: [result: RobberyResult];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Takes its members from `escortChecks` itself, so a check added there is typed here without
  // another edit.
  interface RedPointChecks extends EscortChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openYaoChi(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    YaoChiFrame: YaoChiFrame;
  }
  interface Popups {
    YaoChiEscortPop: YaoChiEscortPop;
    YaoChiHistoryPop: YaoChiHistoryPop;
    YaoChiRevengePop: YaoChiRevengePop;
    YaoChiRewardPop: YaoChiRewardPop;
    YaoChiStagePop: YaoChiStagePop;
  }
}

/**
 * `checkYaochiPoint` is gated by the same entry, so the red point and the opener follow one
 * switch.
 */
const SWITCH = MODE_SWITCHES[RoadMode.JadePool];

export default defineFeature({
  models: () => ({ yaochi: YaoChiManager.instance }),
  proxies: [YaoChiMsgProxy],
  frames: { [UIConst.YAO_CHI]: () => import("./views/YaoChiFrame") },
  popups: {
    // The views are imported above as types only, which leaves no trace at run time, so these
    // loaders are what fetches their code.
    YaoChiEscortPop: () => import("./views/YaoChiEscortPop"),
    YaoChiHistoryPop: () => import("./views/YaoChiHistoryPop"),
    YaoChiRevengePop: () => import("./views/YaoChiRevengePop"),
    YaoChiRewardPop: () => import("./views/YaoChiRewardPop"),
    YaoChiStagePop: () => import("./views/YaoChiStagePop"),
  },
  register() {
    // Looks the helper up at the moment of the call, since `addOpenHelpers` supplies it only
    // below.
    const open = () => SwitchHelps.openYaoChi();
    addRedPointChecks(escortChecks);
    addOpenHelpers({ openYaoChi: openHelper({ screen: UIConst.YAO_CHI, switches: [SWITCH] }) });
    functionEntries.register(SWITCH, open);
    addJump(ESCORT_JUMP, open, { openType: SWITCH, page: UIConst.YAO_CHI });
    roadModes.register(RoadMode.JadePool, {
      open,
      redDot: { check: escortChecks.checkYaochiPoint, events: ESCORT_EVENTS },
      // The pool ranks who waters its tree.
      rank: () => (isopen(POOL_SWITCH, false) ? RankType.YAOCHI_1 : undefined),
      rankKey: "yaochi_rank",
      clock: () => ({ seconds: DateUtil.getEndDaySec() }),
      note() {
        // The count is 0 until the server has sent one, which gives the `sff2d2d` colour. With 2
        // left of 3, the text gets `s4eff28`, 2 and 3; the limit is the second number of
        // `JADE_POOL_DAY_COUNT`, or 0 while that is absent.
        const left = App.yaochi.countOf(EscortCount.Escorts);
        return Language.getString("yaochi24", left > 0 ? Color.s4eff28 : Color.sff2d2d, left, dailyLimits().escorts);
      },
      events: ESCORT_EVENTS,
    });
  },
});
