import { defineServerFeature, Order } from "@sandbox/server/runtime";
import { PlayerPush } from "@/core/player/protocol";

/** Closes the initial data, once every other feature has sent its share. */
export default defineServerFeature({
  order: Order.Last,
  onLogin(player) {
    player.world.finish();
    player.push(PlayerPush.sendOver, undefined);
  },
});
