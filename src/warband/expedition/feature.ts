/*
 * Connects the expedition to the rest of the game: its screens, boss map, red dot check,
 * purchases, rank list and entry among the band's modes. Most of what it registers is a function,
 * so challenge counts, progress and configured terms are read when they are asked for, not at
 * registration. The band's mode opens the chapter list through the same helper that other code
 * reaches by `SwitchHelps`, so the switch and the band membership are checked in one place.
 */
import { expeditionProgressSlot } from "@/battle/hud/hudSlots";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { usableNow } from "@/items/tips/tipSlots";
import { CampType } from "@/pve/campaign/camps";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { RankType } from "@/social/ranks/RankType";
import { BuyType, buyTypes } from "@/widgets/buy/buyTypes";
import { BattleTeamMsgProxy } from "../model/BattleTeamMsgProxy";
import { BandMode, bandModes } from "../model/bandModes";
import { bandScreens, isInBand } from "../model/bandScreens";
import { ExpeditionOp } from "../model/protocol";
import { BandSwitch } from "../model/rules";
import { addBandRank, bandRankDot } from "../ranks/addBandRank";
import { MapBattleTeamExpedObiter } from "./MapBattleTeamExpedObiter";
import { EXPEDITION_PASS } from "./protocol";
import { checkBattleTeamExpedRP, layersDot } from "./redPoints";
import { EXPEDITION_REWARDS, expeditionTerms } from "./rules";
import type { BattleTeamExpedFrame } from "./views/BattleTeamExpedFrame";
import type { ExpeditionFrame } from "./views/ExpeditionFrame";

/**
 * Merges the check's name into the shared interface, so that `addRedPointChecks` below and its
 * users are typed. The name must match the key passed there.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkBattleTeamExpedRP(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BattleTeamExpedFrame: BattleTeamExpedFrame;
    ExpeditionFrame: ExpeditionFrame;
  }
}
/**
 * Declares the helper that `addOpenHelpers` supplies at run time; without that call the type would
 * promise a function that doesn't exist.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openBattleTeamExped(): void;
  }
}

export default defineFeature({
  frames: {
    BattleTeamExpedFrame: () => import("./views/BattleTeamExpedFrame"),
    [UIConst.EXPEDITION]: () => import("./views/ExpeditionFrame"),
  },
  maps: { [CampType.WarBandExpedition]: bossScene(MapBattleTeamExpedObiter) },
  register() {
    bandScreens.add("BattleTeamExpedFrame").add(UIConst.EXPEDITION);
    // A pass can be used only below the cap: with 3 held of at most 5 it can, with 5 it can't. If
    // the configuration is absent, `mostHeld` is 0 and the pass isn't usable.
    usableNow.register(EXPEDITION_PASS, () => (App.bt.expeditonInfo.ecc ?? 0) < expeditionTerms().mostHeld);
    expeditionProgressSlot.fill(() => App.bt.expeditonInfo.ep ?? 0);
    addRedPointChecks({ checkBattleTeamExpedRP });
    addOpenHelpers({
      openBattleTeamExped: openHelper({
        screen: "BattleTeamExpedFrame",
        switches: [BandSwitch.Band],
        allows: isInBand,
      }),
    });
    buyTypes.register(BuyType.Expedition, {
      send: (count) => BattleTeamMsgProxy.reqBTExpedition(ExpeditionOp.Buy, count),
    });
    addBandRank(RankType.BATTLE_TEAM_EXPED, {
      title: "band_expedition_rank",
      rewards: EXPEDITION_REWARDS,
      // Built on demand, as the least score comes from configuration that may not be loaded yet at
      // registration.
      limit: () => Language.getString("bt110", expeditionTerms().leastScore),
    });
    bandModes.register(BandMode.Expedition, {
      label: "band_expedition",
      // The helper is looked up at the call, not when the mode is registered.
      open: () => SwitchHelps.openBattleTeamExped(),
      dot: anyDot(layersDot, bandRankDot(RankType.BATTLE_TEAM_EXPED)),
      refresh: () => BattleTeamMsgProxy.reqBTExpedition(ExpeditionOp.Refresh),
    });
  },
});
