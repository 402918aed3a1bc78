/*
 * Declares the screens of the fairy-finding frames for the sweep. Each entry names a frame, the
 * pop-ups reached from it by a control, and its tabs. The search entry has no preparation, while
 * friends and the pages built by pagesOf share befriend. That function writes records straight
 * into the server's state and then reloads the game.
 */
import { updateProfile } from "@sandbox/server/core/player/profile";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { puppets } from "@sandbox/server/fairy/finding/puppets";
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { once } from "@tests/driver/sweep/once";
import { StaticData } from "@/core/config/StaticData";
import { HOUR_SECONDS } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { Fairy } from "@/fairy/finding/protocol";
import { fairyFormulas } from "@/fairy/finding/rules/curves";
import { puppetSlots } from "@/fairy/finding/rules/puppets";

/** The player gains all fairies and a puppet, and is some way into their pages. */
const befriend = once(async (game) => {
  await game.onServer((player) => {
    const record = fairies.of(player);
    for (const fairy of Object.values(Fairy)) {
      // Dragons get star 14 and the others star 3.
      const star = fairy === Fairy.Dragons ? 14 : 3;
      // The formula's experience for that star plus 10, so the page shows some progress beyond it.
      record.fairies[fairy] = { star, exp: fairyFormulas.getFindFariyExp(star, fairy) + 10 };
    }
    Object.assign(record, { cur: Fairy.DirtRebirth, days: 9, vip: [3], ghosts: [1, 2, 3, 4] });
    updateProfile(player, { svip: 5 });
    const puppet = { uid: 1, name: "云中客", cap: 3_000_000, b: StaticData.AVATAR_DEFAULT, sex: 2 };
    // Both slots must exist, or neither is filled. The first holds the puppet since two hours ago,
    // the second stays empty.
    const [first, second] = puppetSlots();
    if (first && second)
      puppets.of(player).slots = {
        [first.id]: { since: player.second - 2 * HOUR_SECONDS, puppet },
        [second.id]: { since: 0 },
      };
  });
  // The client has not seen these direct writes, so it loads them afresh.
  await game.reload();
});

const pagesOf = (fairy: number) => ({
  frame: UIConst.FIND_FAIRY_PRI,
  prepare: befriend,
  // The fairy picks the page, and 0 opens its first tab.
  open: (game: Game) => game.openFrame(UIConst.FIND_FAIRY_PRI, fairy, 0),
});

export default defineScreens({
  screens: {
    search: {
      frame: UIConst.FIND_FAIRY,
      popups: { odds: "oddsBtn" },
      tabs: { fairies: "仙子", harmony: "鸿蒙仙子", stranger: "升星" },
    },
    friends: {
      frame: UIConst.FIND_FAIRY,
      prepare: befriend,
      tabs: {
        all: "仙子",
        harmonyAll: "鸿蒙仙子",
        raise: { open: "升星", popups: { attributes: "attrBtn", packs: "packBtn" } },
      },
    },
    sign: pagesOf(Fairy.SignIn),
    ghosts: { ...pagesOf(Fairy.Ghosts), popups: { ghost: "FindFairyPriCardItem[5]" } },
    puppets: {
      ...pagesOf(Fairy.DirtRebirth),
      popups: { players: "slot2 > touchGroup", skill: "skillBtn" },
      tabs: { craft: { open: "百工", popups: { box: "linkBtn" } } },
    },
    generals: pagesOf(Fairy.TianJiang),
  },
});
