/*
 * Registers the fight maps: it fills the robot controller's slot, lists the message proxies and
 * ties scene types to controllers. Both arenas use MapRoleObiter, but only SharedArena sets
 * sharedMoves.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { FIGHT_MAP_BARS } from "@/mainui/BarType";
import { HangupMsgProxy } from "@/world/drops/HangupMsgProxy";
import { SceneType } from "@/world/map/rules";
import { robotControllerSlot } from "@/world/scene/MapController";
import { MapHangupObiter } from "./MapHangupObiter";
import { MapMsgProxy } from "./MapMsgProxy";
import { MapRobotObiter } from "./MapRobotObiter";
import { MapRoleObiter } from "./MapRoleObiter";

export default defineFeature({
  register() {
    // The slot receives a function, not an obiter, so nothing is built at registration and each
    // call makes a fresh one.
    robotControllerSlot.fill(() => new MapRobotObiter());
  },
  proxies: [MapMsgProxy, HangupMsgProxy],
  maps: {
    [SceneType.Chapter]: { controller: MapHangupObiter, showTopView: true, huituRebirth: true },
    [SceneType.BossArena]: { controller: MapRoleObiter, huituRebirth: true, hiddenBars: FIGHT_MAP_BARS },
    [SceneType.SharedArena]: {
      controller: MapRoleObiter,
      sharedMoves: true,
      huituRebirth: true,
      hiddenBars: FIGHT_MAP_BARS,
    },
  },
});
