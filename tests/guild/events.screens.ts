/*
 * Describes the guild's shared events to the screen sweep: the mascot's activity pages, the sword
 * pool and the hunters' boxes. One start serves them all, with a world aged by some days and a
 * veteran in a guild. The hunters' page is filled with made-up data on the client, so that boxes
 * in different states show side by side.
 */
import { DAY } from "@sandbox/server/runtime";
import type { Game } from "@tests/driver";
import { activityTab, openActivities } from "@tests/driver/sweep/activityPages";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import { boxKinds } from "@/guild/hunter/rules";
import { MASCOT_GROUP } from "@/guild/mascot/rules";
import { foundGuild } from "./guildSteps";

/** The mascot comes for the second time, and some residents have their first sword. */
const DAYS = 19;

async function watchBattle(game: Game): Promise<void> {
  await game.tap("battleBtn");
  await game.tap("fightBtn");
  // Stops while the battle is still running, which is what the screen is meant to show.
  await game.advance(2200);
}

/** Its result shows at once. */
async function leaveBattle(game: Game): Promise<void> {
  // Closing early brings up the result, which needs a confirmation of its own before the page is
  // free again.
  await game.tap("closeBtn");
  await game.tap("确定");
}

/** What the members do together beside the guild's town. */
export default defineScreens({
  async start(game) {
    // The days pass before the login, so the veteran enters a world that is already that old.
    await game.skip(DAYS * DAY);
    await game.login("veteran");
    await foundGuild(game);
  },
  screens: {
    mascot: {
      open: openActivities(MASCOT_GROUP),
      tabs: {
        main: {
          open: activityTab(ActivityType.Mascot),
          popups: { rewards: "rewardBtn", battle: "battleBtn", fight: { open: watchBattle, close: leaveBattle } },
        },
        tasks: activityTab(ActivityType.MascotTasks),
        contribution: activityTab(ActivityType.MascotContribution),
        packs: activityTab(ActivityType.MascotPack),
      },
    },
    swordPool: { frame: "SwordPoolFrame" },
    hunter: {
      async open(game) {
        await game.openFrame("FamilyHunterFrame");
        // The kinds come from the server as a doubled list without its first entry. Kinds a, b, c
        // give b, c, a, b, c, so the four boxes take b, c, a and b.
        await game.evaluate(
          ({ App, DispatcherManager }, kinds) => {
            const end = App.clock.serverSecond + 5000;
            // The first box has no end time, the second and third end 5000 seconds from now, and
            // the last ended long ago.
            const boxs = [0, end, end, 1].map((end, index) => ({
              boxid: index,
              privilegeid: kinds[index],
              end,
              count: 2,
            }));
            const request = { boxid: 9, privilegeid: kinds[1], position: 1, name: "凌波" };
            Object.assign(App.family.hunterInfo, { boxs, invite: [2], sulist: [request], record: [request] });
            // Writing into the object tells nobody, so the event is sent by hand to make the open
            // frame draw the new data.
            DispatcherManager.dispatch("FAMILY_HUNTER_BOX");
          },
          await game.onServer(() => [...boxKinds(), ...boxKinds()].slice(1).map(({ id }) => id)),
        );
      },
      close: (game) => game.closeFrame("FamilyHunterFrame"),
      popups: { help: "speedBtn", target: "targetBtn", boxes: "boxBtn" },
    },
  },
});
