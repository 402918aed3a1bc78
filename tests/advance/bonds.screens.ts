/*
 * Describes for the screen sweep the pages of bonds, sets and sea pets. Most need only a frame and
 * a tab, and the sets share one group of popups. Two screens first change the player on the
 * server, so that they show turn suits already active and pets already owned.
 */
import { CardAccount, turnSuits } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { seaPetSystem } from "@/advance/seaPet/seaPetSystem";
import { suitKey } from "@/advance/turnSuit/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";
import { once } from "../driver/sweep/once";
import { dismissShows } from "./cardSteps";

/**
 * Shared by the set pages of three systems, whose pieces and attribute button go by the same
 * names.
 */
const setPopups = { piece: "PieceItem[0]", attrs: "attrBtn" };

export default defineScreens({
  screens: {
    turnSuitActive: {
      frame: "FettersFrame",
      prepare: once(async (game) => {
        // Writes the suit levels straight into the record, 1 for the first and 4 for the second,
        // without raising cards. The reload after it gives the client the new levels.
        await game.onServer((player) => {
          Object.assign(turnSuits.of(player), { [suitKey(1)]: 1, [suitKey(2)]: 4 });
        });
        await game.reload();
      }),
      tabs: { top: "TurnSuitTopItem[1]" },
    },
    fetters: { frame: "FettersFrame", tabs: { rides: "TabRow > 坐骑" } },
    enlivenerEquip: { frame: "EnlivenerFrame", tabs: { equip: { open: "TabRow > 灵装", popups: setPopups } } },
    seaPet: {
      frame: "MountSeaPetFrame",
      popups: { attrs: "attrBtn" },
      tabs: { liqi: { open: "TabRow > 礼器", popups: setPopups } },
    },
    seaPetTasks: { frame: "MSPetTaskFrame" },
    inherited: { frame: "ChengFoFrame", tabs: { inherited: { open: "TabRow > 传承", popups: setPopups } } },
    seaPetOwned: {
      frame: "MountSeaPetFrame",
      async open(game) {
        await game.onServer((player) => {
          const account = new CardAccount(player, seaPetSystem);
          // The rules decide which of the five pets can take a star now. The list is complete
          // before the first one is raised, so a rise cannot alter the choice.
          const won = [1, 2, 3, 4, 5].filter((son) => account.rules.star(son).ok);
          for (const son of won) cardOperations.star(account, { son, kind: 0, oneKey: 0 });
        });
        // Raising the pets sets off shows, which are cleared before the frame opens.
        await dismissShows(game);
        await game.openFrame("MountSeaPetFrame");
      },
      popups: { attrs: "attrBtn" },
    },
  },
});
