import { defineServerFeature, Order, type Player } from "@sandbox/server/runtime";
import { type UnfinishedFight, UnfinishedPush } from "@/pve/modes/unfinished/protocol";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** The fight that has gone on without the player since he lost his link, and that he can return to. */
    unfinishedFight?(player: Player): UnfinishedFight | undefined;
  }
}

export default defineServerFeature({
  // Before a team is told of, whose screen would open over the question.
  order: Order.Early,
  onLogin(player) {
    for (const feature of player.world.features.list) {
      const fight = feature.unfinishedFight?.(player);
      if (fight) player.push(UnfinishedPush.fight, fight);
    }
  },
});
