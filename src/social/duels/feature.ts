/*
 * Plugs duels between friends into the game: a menu option on a player, a boss scene in which the
 * friend's copy is met, and the windows and report that follow. The option sends the challenge,
 * and the outcome goes back through the same proxy.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { RobotKind } from "@/pve/campaign/robots";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { MapMirrorObiter } from "@/pve/modes/mirror/MapMirrorObiter";
import { mirrorOutcomes } from "@/pve/modes/mirror/mirrorOutcomes";
import { MapOutcome } from "@/world/map/protocol";
import { playerOptions } from "../chat/playerOptions";
import { FriendDuelMsgProxy } from "./FriendDuelMsgProxy";
import { FRIEND_DUEL_SCENE } from "./protocol";

export default defineFeature({
  proxies: [FriendDuelMsgProxy],
  maps: { [FRIEND_DUEL_SCENE]: bossScene(MapMirrorObiter, { clientPvP: true }) },
  register() {
    playerOptions.register("duel", {
      label: "friend_duel",
      order: 45,
      // Only friends get the option.
      shown: ({ uid }) => App.friend.checkIsFriend(uid),
      choose({ uid }) {
        // While the scene may not be switched, the tap sends nothing.
        if (App.scene.isCanSwitc()) FriendDuelMsgProxy.challenge(uid);
      },
    });
    addResultOpener([FRIEND_DUEL_SCENE], byOutcome("PvPWinFrame", "PvPLoseFrame"));
    mirrorOutcomes.register(RobotKind.Friend, {
      // The win flag becomes a MapOutcome, the form that report expects.
      report: (won) => FriendDuelMsgProxy.report(won ? MapOutcome.Win : MapOutcome.Loss),
      showsBars: true,
    });
  },
});
