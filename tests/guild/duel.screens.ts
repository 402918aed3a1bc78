/*
 * Describes the guild duel to the screen sweep: the sign-up, the frame during the fight, and the
 * map where a challenge takes place. `awaitFight` brings the game to the fight stage for the last
 * two and can be repeated, and the map is reached through the frame that `openDuel` leaves open.
 */
import { effortOf } from "@sandbox/server/guild/duel/duels";
import { DUEL_DAYS } from "@sandbox/server/guild/war/schedule";
import { DuelOp, DuelRequest, DuelStep } from "@/guild/duel/protocol";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "./guildSteps";
import { skipToStage } from "./warSteps";

const FRAME = "FamilyDuelFrame";

async function awaitFight(game: Game): Promise<void> {
  await foundGuild(game);
  // An empty list of enemies is taken to mean that the guild has not signed up yet. With enemies
  // present, the sign-up stage is passed over.
  if (await game.evaluate(({ App }) => App.fd.enemyList.length === 0)) {
    await skipToStage(game, DUEL_DAYS, DuelStep.SignUp);
    await game.evaluate(({ App }, [id, op]) => App.socket.sendArgs(id, op), [DuelRequest.act, DuelOp.SignUp] as const);
  }
  await skipToStage(game, DUEL_DAYS, DuelStep.Fight);
}

/**
 * The frame alone is not enough: its fight buttons must have appeared before anything can be
 * tapped.
 */
async function openDuel(game: Game): Promise<void> {
  await game.openFrame(FRAME);
  await game.until("fightBtn");
}

export default defineScreens({
  screens: {
    guildDuelSignUp: {
      frame: FRAME,
      prepare: foundGuild,
    },
    guildDuel: {
      prepare: awaitFight,
      open: openDuel,
      close: (game) => game.closeFrame(FRAME),
      popups: { records: "recordBtn", rewards: "rewardBtn", damage: "FamilyDuelFoeItem[0] > rankBtn", help: "helpBtn" },
    },
    guildDuelMap: {
      async prepare(game) {
        await awaitFight(game);
        // There are fewer challenges than visits.
        await game.onServer((player) => Object.assign(effortOf(player), { used: 0 }));
        // Opened only after the challenges have been reset, so that the frame starts from the new
        // count.
        await openDuel(game);
      },
      async open(game) {
        await game.tap("FamilyDuelFoeItem[0] > fightBtn");
        await game.until("FamilyDuelSideView", 20_000);
        // Gives the fight some time to get going before the screen is looked at.
        await game.advance(5000);
      },
      async close(game) {
        // Leaving the map brings the duel's frame back, which must be closed too or it would cover
        // the next screen.
        await game.evaluate(({ App }) => App.scene.enterChapter());
        await game.until(FRAME, 20_000);
        await game.closeFrame(FRAME);
      },
      floating: ["SWarBarrageView"],
    },
  },
});
