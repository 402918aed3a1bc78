import { defineServerFeature, type Player, playerRecord } from "@sandbox/server/runtime";

const presence = playerRecord("lastSeen", (player) => ({ second: player.second }));

/** The server second at which the player was last online. */
export function lastSeen(player: Player): number {
  return player.online ? player.second : presence.of(player).second;
}

export default defineServerFeature({
  onLogout(player) {
    presence.of(player).second = player.second;
  },
});
