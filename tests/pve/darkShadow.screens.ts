/*
 * Declares three dark shadow screens for the screen sweep, two of which close their frame by
 * themselves, while the album needs its state prepared first.
 */
import { sendShadow, shadows } from "@sandbox/server/pve/darkShadow/shadow";
import { UIConst } from "@/core/ui/UIConst";
import { RoadTab } from "@/fairy/road/protocol";
import { HARMONY_TAB } from "@/pve/darkShadow/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    darkShadow: {
      open: (game) => game.openFrame(UIConst.FAIRY_ROAD, RoadTab.DarkShadow),
      close: (game) => game.closeFrame(UIConst.FAIRY_ROAD),
    },
    shadowCamp: {
      open: (game) => game.openFrame(UIConst.DARKSHADOWCAMP, 1),
      close: (game) => game.closeFrame(UIConst.DARKSHADOWCAMP),
    },
    harmonyAlbum: {
      frame: UIConst.COLLECTION,
      async prepare(game) {
        await game.onServer((player) => {
          // The state is changed on the server, and sendShadow is queued for the commit, so the
          // client hears of it without a reload.
          shadows.of(player).io = 1;
          player.beforeCommit(sendShadow);
        });
      },
      open: (game) => game.openFrame(UIConst.COLLECTION, HARMONY_TAB),
    },
  },
});
