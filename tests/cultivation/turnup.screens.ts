/*
 * Lists the screens of the turnup frames that a sweep visits, with the tabs and pop-ups to open on
 * them. The plain frame is taken once without preparation and once after standAtStage, which lets
 * grow fill the server's books and then sets the rebirth.
 */
import { houses, starSpirits } from "@sandbox/server/cultivation/houses";
import { spiritRoots } from "@sandbox/server/cultivation/roots";
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { once } from "@tests/driver/sweep/once";
import { turnTo } from "@tests/driver/sweep/turnTo";
import { UIConst } from "@/core/ui/UIConst";
import { TurnupTab } from "@/cultivation/turnup/protocol";

/** A cultivator some way up the road. */
const grow = once(async (game) => {
  await game.onServer((player) => {
    // The two roots stand at different points on purpose: the first is used for the growing
    // pop-up, the second, at step 10, for the breaking one.
    Object.assign(spiritRoots.of(player), { 1: { grade: 15, step: 4, star: 2 }, 2: { grade: 11, step: 10, star: 1 } });
    Object.assign(starSpirits.of(player), { 1: 3, 4: 1, 5: 2, 8: 2 });
    // House 1 was last collected at 0 and house 2 at this very second, so one has a yield waiting
    // and the other has none.
    houses.of(player)[1] = { collected: 0, vein: 7, fighters: ["149,1", "149,2", "149,3"] };
    houses.of(player)[2] = { collected: player.second, vein: 3, fighters: ["149,4"] };
  });
  await game.reload();
});

/** The pop-ups take him further on every visit. */
async function standAtStage(game: Game): Promise<void> {
  await grow(game);
  // Kept outside grow, because the step and stage pop-ups move him to 12 4 and 13 5, and a later
  // visit has to start from 11 4 again.
  await game.gm("rebirth 11 4");
}

export default defineScreens({
  screens: {
    turnupAtFirst: { frame: UIConst.TURNUP },
    turnup: {
      frame: UIConst.TURNUP,
      prepare: standAtStage,
      popups: {
        preview: "previewBtn",
        stages: "lvBtn",
        god: "shenshiBtn",
        step: { open: (game) => game.gm("rebirth 12 4"), close: "RebirthTipS" },
        stage: { open: (game) => game.gm("rebirth 13 5"), close: "RebirthTipM" },
      },
      tabs: {
        houses: {
          open: "houseTab",
          popups: {
            vein: "house1 > hotGroup",
            spirits: {
              open: "spiritBtn",
              popups: { skill: { open: "StarSpiritItem[7]", close: "StarSpiritSkillPop" } },
            },
          },
        },
        roots: {
          open: "rootTab",
          popups: { growing: "LingGenItem[0] > openBtn", breaking: "LingGenItem[1] > openBtn" },
        },
        fairies: turnTo(TurnupTab.Fairies),
      },
    },
    turnupGifts: { frame: UIConst.TURNUP_FUC },
    turnupPacks: { frame: UIConst.TURNUP_PACKAGE, tabs: { rewards: "rewardTab", skills: "skillTab" } },
  },
});
