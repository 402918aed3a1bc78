/*
 * Lists the phantom screens for the sweep. The shared card screens are the base; the grown state
 * gets its own popups and tabs, and further states are added for the secret cards, the demon, the
 * gods space and the gallery. A state with an open function prepares the player on the server
 * first and opens the frame after that.
 */
import { GODWARE_PHANTOM, SECRET_PHANTOM } from "@sandbox/content/advance/phantom/cards";
import { PhantomAccount } from "@sandbox/server/advance/phantom/PhantomAccount";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import type { Game } from "../driver";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";
import { dismissShows } from "./cardSteps";

/**
 * The grown state is taken out of the shared ones, so that it can be extended below while the
 * others pass through unchanged.
 */
const { phantomGrown, ...screens } = cardScreens(phantomSystem);

/**
 * Stores parts at three different grades, 6, 1 and 11, before the tab is opened, so that it draws
 * them from the start.
 */
async function openStarredParts(game: Game): Promise<void> {
  await game.onServer((player) => new PhantomAccount(player).store("parts", { 11: 6, 12: 1, 18: 11 }));
  await game.tap("TabRow > 魄器");
}

export default defineScreens({
  screens: {
    ...screens,
    phantomGrown: {
      ...phantomGrown,
      popups: { ...phantomGrown?.popups, skill: "godSkillBtn", bless: "blessBtn" },
      tabs: {
        cards: { open: "TabRow > 幻化", popups: { cardSkill: "skillBtn" } },
        parts: { open: openStarredParts, popups: { part: "SlotButton[0]", suit: "suitBtn" } },
        skills: "TabRow > 神通",
      },
    },
    phantomSecret: {
      frame: phantomSystem.screen,
      async open(game) {
        await game.onServer((player) => {
          // Both special cards get a star, and the shows that follow are dismissed before the
          // frame opens.
          for (const card of [GODWARE_PHANTOM, SECRET_PHANTOM]) new PhantomAccount(player).raise("star", card);
        });
        await dismissShows(game);
        await game.openFrame(phantomSystem.screen);
      },
      tabs: { cards: "TabRow > 幻化", parts: "TabRow > 魄器" },
    },
    phantomDemon: { frame: "PhantomXianDemonFrame" },
    phantomFreed: {
      frame: "PhantomXianDemonFrame",
      async open(game) {
        // All four grades are set to 1 before the frame opens, so it is first drawn in the freed
        // state.
        await game.onServer((player) =>
          new PhantomAccount(player).store("main", { grd_1: 1, grd_2: 1, grd_3: 1, grd_4: 1 }),
        );
        await game.openFrame("PhantomXianDemonFrame");
      },
    },
    phantomSpace: { frame: "PhantomGodsSpaceFrame" },
    phantomGallery: { frame: "PhantomGodFrame" },
    phantomAct: { frame: "PhantomGodActFrame" },
  },
});
