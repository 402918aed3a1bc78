/*
 * Describes the guild's demon hunt to the screen sweep in four stages: sign-up, battle page, camp
 * and result. The preparations build on one another, from founding the guild to standing in the
 * camp. They ask the client or server what has been done already, so they can run again in a game
 * that an earlier screen has moved on.
 */
import { lastBand } from "@sandbox/server/guild/devil/bands";
import { endCamp } from "@sandbox/server/guild/devil/camps";
import { guildOf } from "@sandbox/server/guild/guilds";
import { DEVIL_DAYS } from "@sandbox/server/guild/war/schedule";
import { UIConst } from "@/core/ui/UIConst";
import { DevilOp, DevilRequest, DevilStep } from "@/guild/devil/protocol";
import { WarTab } from "@/guild/war/rules";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "./guildSteps";
import { skipToStage } from "./warSteps";

const open = (game: Game) => game.openFrame(UIConst.FAMILY_WAR, WarTab.KillDevil);
const close = (game: Game) => game.closeFrame(UIConst.FAMILY_WAR);

async function awaitBattle(game: Game): Promise<void> {
  await foundGuild(game);
  // Signing up is skipped if the client already knows of it, but the move to the battle stage
  // below is made either way.
  if (!(await game.evaluate(({ App }) => App.fkd.warInfo.si))) {
    await skipToStage(game, DEVIL_DAYS, DevilStep.SignUp);
    // The request ids are handed over as an argument, because the function runs inside the game
    // and not in this module.
    await game.evaluate(
      ({ App }, [request, signUp, join]) => {
        App.socket.sendArgs(request, signUp);
        // Joining a squad follows the sign-up, on which it depends.
        App.socket.sendArgs(request, join, 2);
      },
      [DevilRequest.act, DevilOp.SignUp, DevilOp.Join] as const,
    );
  }
  await skipToStage(game, DEVIL_DAYS, DevilStep.Battle);
}

async function standBeforeCamp(game: Game): Promise<void> {
  await awaitBattle(game);
  await open(game);
  await game.onServer((player) => {
    const guild = guildOf(player);
    // Sets the count only where it is 0 or unset: 0 becomes 1, while 3 stays 3.
    if (guild) lastBand(player.world, guild).starts ||= 1;
  });
  // The same button first begins the battle and afterwards enters the camp. Tapping it without
  // this check would walk into the camp too early on a second visit.
  if (!(await game.evaluate(({ App }) => App.fkd.warInfo.bs))) {
    await game.tap("FamilyKillDevilView > mainBtn");
    await game.advance(500);
  }
}

async function enterCamp(game: Game): Promise<void> {
  await game.tap("FamilyKillDevilView > mainBtn");
  await game.until("FKDRewardView", 20_000);
  // The demon readies its skill.
  await game.advance(21_000);
}

export default defineScreens({
  screens: {
    guildDevilSignUp: {
      prepare: foundGuild,
      open,
      close,
    },
    guildDevil: {
      prepare: awaitBattle,
      open,
      close,
      popups: {
        box: "boxBtn",
        kills: "killBtn",
        skill: "skillBtn",
        help: "helpBtn",
        squads: "squadBtn",
        team: "badgeImg[1]",
      },
    },
    guildDevilCamp: {
      prepare: standBeforeCamp,
      open: enterCamp,
      popups: { skills: "FamilyWarSkillView > helpBtn" },
      // Leaving for the chapter brings the guild's frame back by itself, so it has to be awaited
      // and then closed as well.
      async close(game) {
        await game.evaluate(({ App }) => App.scene.enterChapter());
        await game.until("FamilyWarFrame", 20_000);
        // A method's name is not in scope in its own body, so this calls the `close` declared at
        // the top and does not recurse.
        await close(game);
      },
      floating: ["SWarBarrageView", "WarningTipsPop"],
    },
    guildDevilResult: {
      async prepare(game) {
        await standBeforeCamp(game);
        await enterCamp(game);
      },
      async open(game) {
        // The camp is ended here and not in `prepare`, so that the result appears only when the
        // sweep opens this screen.
        await game.onServer((player) => {
          const guild = guildOf(player);
          if (guild) endCamp(player.world, guild);
        });
        await game.until("closeBtn", 20_000);
      },
      async close(game) {
        await game.tap("closeBtn");
        await game.until("FamilyWarFrame", 20_000);
        await close(game);
      },
    },
  },
});
