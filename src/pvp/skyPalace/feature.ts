/*
 * Registers the sky palace with the rest of the game. The module declarations give types to what
 * is added at run time: the lx model, events, red point checks, the open helper and the frames.
 * The exported definition then supplies the model, the message proxy and the frames, and its
 * register, config and start hooks add the ways in, the combined ranking and the rule for
 * returning. The ways in share one switch and one function that opens the palace.
 */
import { raceRewards } from "@/activity/races/raceRewards";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { palaceDot } from "./buildings";
import { combinedChecks } from "./combined/redPoints";
import type { CombLxRewardFrame } from "./combined/views/CombLxRewardFrame";
import { LingXiaoManager } from "./LingXiaoManager";
import { LingXiaoMsgProxy } from "./LingXiaoMsgProxy";
import { PALACE_JUMP, Seat, seatSwitch } from "./palace";
import type { LingXiaoFrame } from "./views/LingXiaoFrame";
import type { LingXiaoLeagueFrame } from "./views/LingXiaoLeagueFrame";
import type { LingXiaoTeamFrame } from "./views/LingXiaoTeamFrame";
import type { LingXiaoWarFrame } from "./views/LingXiaoWarFrame";

/**
 * Derived from the object that register passes on, so a check added to combinedChecks gets its
 * type in RedPointChecks without a change here.
 */
type CombinedChecks = typeof combinedChecks;

declare module "@/core/App" {
  interface AppMembers {
    lx: LingXiaoManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    LINGXIAO_MASTER_UPDATE: [];
    /** The water or the draw has changed. */
    LINGXIAO_UPDATE: [];
    YAOCHI_TREASURE_NAMING: [];
    LX_GODWARE_INFO: [];
    LING_XIAO_PYX: [];
    LXW_INFO_UPDATE: [];
    LXW_MAP_INFO: [];
    LXW_MAP_SCORE: [];
    LXW_MAP_SKILL: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CombinedChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The sky palace. */
    openLingXiao(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CombLxRewardFrame: CombLxRewardFrame;
    LingXiaoFrame: LingXiaoFrame;
    LingXiaoLeagueFrame: LingXiaoLeagueFrame;
    LingXiaoTeamFrame: LingXiaoTeamFrame;
    LingXiaoWarFrame: LingXiaoWarFrame;
  }
}

/**
 * The emperor's seat stands for the whole palace: its switch gates the open helper, the function
 * entry, the jump and the button in the bar.
 */
const SWITCH = seatSwitch(Seat.Emperor);
/**
 * Looks the helper up when it is called, not when the module loads, because openLingXiao is only
 * added in register.
 */
const open = () => SwitchHelps.openLingXiao();

function addEntrance(): void {
  addBarButton("chat", {
    type: "lingxiao_bottom",
    switches: [SWITCH],
    click: open,
    dot: hubRedDot(UIConst.LINGXIAO_LEAGUE, palaceDot),
  });
}

export default defineFeature({
  models: () => ({ lx: LingXiaoManager.instance }),
  proxies: [LingXiaoMsgProxy],
  frames: {
    // Each frame's module is fetched when its function is called. The frames are imported above as
    // types only, which keeps them out of the initial load; a normal import would undo that.
    [UIConst.LINGXIAO]: () => import("./views/LingXiaoFrame"),
    [UIConst.LINGXIAO_LEAGUE]: () => import("./views/LingXiaoLeagueFrame"),
    [UIConst.LINGXIAO_WAR]: () => import("./views/LingXiaoWarFrame"),
    LingXiaoTeamFrame: () => import("./views/LingXiaoTeamFrame"),
    CombLxRewardFrame: () => import("./combined/views/CombLxRewardFrame"),
  },
  register() {
    addRedPointChecks(combinedChecks);
    // Has to be registered under the very name that open calls and OpenHelpers declares.
    addOpenHelpers({ openLingXiao: openHelper({ screen: UIConst.LINGXIAO_LEAGUE, switches: [SWITCH] }) });
    functionEntries.register(SWITCH, open);
    addJump(PALACE_JUMP, open, { openType: SWITCH, page: UIConst.LINGXIAO_LEAGUE });
    addRankMode(RankType.COMB_LX_CAP_RANK, {
      title: "lx_combined_rank",
      score: "harry11",
      rewards: raceRewards(RankType.COMB_LX_CAP_RANK),
      // Asked for on demand, since the reward data can be absent; the end is then undefined.
      endSecond: () => App.funny.getCombLxRewardVo()?.showEnd,
    });
  },
  // By then every mode has added its tabs, which make the dots of the buildings.
  steps: { config: addEntrance },
  // The condition is a function, so it follows the reward data as it comes and goes, and it
  // concerns the one frame named in the set.
  start: () =>
    App.ui.returnOnlyWhile(() => App.funny.getCombLxRewardVo() !== undefined, new Set(["CombLxRewardFrame"])),
});
