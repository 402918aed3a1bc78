import { DAY } from "@sandbox/server/runtime";
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import { MASCOT_GROUP } from "@/guild/mascot/rules";
import { foundGuild } from "./guildSteps";

/** The mascot comes for the second time, and some residents have their first sword. */
const DAYS = 19;
const tabOf = (type: number) => `activity_${type}`;

async function watchBattle(game: Game): Promise<void> {
  await game.tap("battleBtn");
  await game.tap("fightBtn");
  await game.advance(2200);
}

/** What the members do together beside the guild's town. */
export default defineScreens({
  async start(game) {
    await game.login("veteran");
    await foundGuild(game);
    await game.skip(DAYS * DAY);
    await game.reload();
  },
  screens: {
    mascot: {
      open: (game) => game.evaluate(({ SwitchHelps }, group) => SwitchHelps.openFunnyFrame(group), MASCOT_GROUP),
      tabs: {
        main: {
          open: tabOf(ActivityType.Mascot),
          popups: { rewards: "rewardBtn", battle: "battleBtn", fight: watchBattle },
        },
        tasks: tabOf(ActivityType.MascotTasks),
        contribution: tabOf(ActivityType.MascotContribution),
        packs: tabOf(ActivityType.MascotPack),
      },
    },
    swordPool: { frame: "SwordPoolFrame" },
    hunter: {
      async open(game) {
        await game.openFrame("FamilyHunterFrame");
        for (let blow = 0; blow < 3; blow++) {
          await game.tap("bossArea");
          await game.advance(1500);
        }
        await game.tap("FamilyHunterItem[0] > actBtn");
        await game.tap("FamilyHunterItem[1] > actBtn");
        await game.advance(1000);
        await game.tap("FamilyHunterItem[0] > actBtn");
      },
      close: (game) => game.closeFrame("FamilyHunterFrame"),
      popups: { help: "speedBtn", target: "targetBtn" },
    },
  },
});
