/*
 * Defines one screen for each entry of LANDS, reached by sending the player to the first chapter
 * that plays there and waiting for the map and then its foes.
 */
import { LANDS } from "@sandbox/content/world/maps/lands";
import { shownMap } from "@tests/support/steps";
import { defineScreens } from "../driver/sweep/defineScreens";
import { dismissRewards } from "../pve/worldSteps";

/**
 * Chapters count from 1 in the order of LANDS. Lists of three and two names give first as 1 and 4,
 * so a reordered list shifts the numbers.
 */
let chapter = 1;
const lands = LANDS.map(({ mapId, chapters }) => {
  const first = chapter;
  chapter += chapters.split(" ").length;
  return { mapId, first };
});

/** Every landscape of the road, with the first monsters in it. */
export default defineScreens({
  start: (game) => game.login("ann", { hangup: true, seed: (player) => player.runGmCommand("level 30") }),
  screens: {
    road: {
      tabs: Object.fromEntries(
        lands.map(({ mapId, first }) => [
          String(mapId),
          async (game) => {
            await game.gm(`chapter ${first}`);
            await game.until(async () => (await shownMap(game)) === mapId);
            await game.until(() => game.evaluate(({ fight }) => fight.foes().length > 0));
            // What the chapter brings would hide the view.
            await dismissRewards(game);
          },
        ]),
      ),
    },
  },
});
