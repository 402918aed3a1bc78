/*
 * Lists the screens of aura, territory, devouring and titles for the sweep. The aura appears
 * twice, once untouched and once active. The active state comes from one shared preparation that
 * writes the server's accounts directly, and the screens that need it name it under prepare.
 */
import { updateProfile } from "@sandbox/server/core/player/profile";
import { aura } from "@sandbox/server/cultivation/aura";
import { devoured } from "@sandbox/server/cultivation/devour";
import { territory } from "@sandbox/server/cultivation/territory";
import { buyPack, packById } from "@sandbox/server/shop/packs";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { once } from "@tests/driver/sweep/once";
import { UIConst } from "@/core/ui/UIConst";

/** A patron whose aura and eggs are active, and who has begun to devour. */
const activateAura = once(async (game) => {
  // Several screens share this preparation, and wrapping it in once keeps the packs from being
  // bought anew for each of them.
  await game.onServer((player) => {
    updateProfile(player, { charge: 300 });
    for (const pack of [87001, 87002, 87003]) buyPack(player, packById(pack));
    aura.of(player).exp = { 1: 310_000, 2: 4000 };
    territory.of(player).step = 3;
    // Enough for a first step, behind which the next shows.
    devoured.of(player)[1] = 20;
  });
  // The accounts were written behind the client's back, so it has to load them afresh before a
  // screen is opened.
  await game.reload();
});

export default defineScreens({
  screens: {
    auraAsleep: { frame: UIConst.ROLE_AURA },
    aura: {
      frame: UIConst.ROLE_AURA,
      prepare: activateAura,
      popups: { daily: "getBtn" },
      tabs: { egg: { open: "RoleAuraTopItem[1]", popups: { hatching: "drawGroup" } }, cards: "cardTab" },
    },
    territory: {
      frame: "TerritoryFrame",
      prepare: activateAura,
      popups: {
        skill: "skillIcon",
        attributes: "attrBtn",
        play: { open: "playBtn", close: "TerritoryShowTerrPop" },
      },
    },
    devour: {
      prepare: activateAura,
      open: async (game) => {
        // Devouring sits in a tab of the TURNUP frame. The rebirth is set before that frame opens,
        // so that the frame is built for a player who has reached it.
        await game.gm("rebirth 4 2");
        await game.openFrame(UIConst.TURNUP);
        await game.tap("devourTab");
      },
      close: "closeBtn",
      popups: { attributes: "attrBtn" },
    },
    titles: { frame: UIConst.ROLE, tabs: { deeds: "appellBtn", treasures: "PersonalizeBtnItem[2]" } },
  },
});
