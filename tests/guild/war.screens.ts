/*
 * Prepares the screens of the guild war for the sweep: the sign-up, the matched war, the map of
 * the battle and the result. The stages build on each other, since the battle needs a signed-up
 * guild and the result needs a battle that has been entered. Time is moved on the server's
 * schedule, and sign-up and the end of the battle are brought about directly instead of being
 * played.
 */
import { battles, endBattle } from "@sandbox/server/guild/war/battles";
import { WAR_DAYS } from "@sandbox/server/guild/war/schedule";
import { UIConst } from "@/core/ui/UIConst";
import { GuildRequest } from "@/guild/model/protocol";
import { GuildWarOp, WarPhase } from "@/guild/war/protocol";
import { WarTab } from "@/guild/war/rules";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "./guildSteps";
import { skipToStage } from "./warSteps";

async function signUp(game: Game): Promise<void> {
  await foundGuild(game);
  await skipToStage(game, WAR_DAYS, WarPhase.SignUp);
  await game.evaluate(
    ({ App }, [request, signUp, join]) => {
      // A guild that is signed up already sends nothing more, so this can be run again.
      if (App.familywar.warInfo.si) return;
      App.socket.sendArgs(request, signUp);
      // The sign-up goes out first, because a squad can only be joined in a war that the guild
      // takes part in.
      App.socket.sendArgs(request, join, 2);
    },
    [GuildRequest.operate, GuildWarOp.SignUp, GuildWarOp.Join] as const,
  );
  await skipToStage(game, WAR_DAYS, WarPhase.Matched);
}

const openPage = (game: Game) => game.openFrame(UIConst.FAMILY_WAR, WarTab.War);

/**
 * The page is opened before the battle begins and stays open, because entering the battle starts
 * with a tap on its button.
 */
async function awaitBattle(game: Game): Promise<void> {
  await signUp(game);
  await openPage(game);
  await skipToStage(game, WAR_DAYS, WarPhase.Battle);
}

async function enterBattle(game: Game): Promise<void> {
  await game.tap("FamilyWarView > mainBtn");
  await game.until("FamilyWarTopView", 20_000);
  // Gives the fight time to get going before the screen is looked at.
  await game.advance(14_000);
}

async function leave(game: Game): Promise<void> {
  // Leaving the map brings the war's frame back by itself. It has to be awaited and closed, or it
  // would lie over the next screen.
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.until("FamilyWarFrame", 20_000);
  await game.closeFrame(UIConst.FAMILY_WAR);
}

export default defineScreens({
  screens: {
    guildWarSignUp: {
      prepare: foundGuild,
      open: openPage,
      close: (game) => game.closeFrame(UIConst.FAMILY_WAR),
    },
    guildWar: {
      prepare: signUp,
      open: openPage,
      close: (game) => game.closeFrame(UIConst.FAMILY_WAR),
      popups: { squads: "mainBtn", records: "recordBtn", help: "helpBtn", team: "badgeImg[0]" },
    },
    guildWarMap: {
      prepare: awaitBattle,
      open: enterBattle,
      popups: { fighters: "infoBtn", kills: "killsBtn", skills: "FamilyWarSkillView > helpBtn" },
      close: leave,
      floating: ["SWarBarrageView"],
    },
    guildWarResult: {
      async prepare(game) {
        // The player has to be on the map when the battle ends, since the result is shown to him
        // there.
        await awaitBattle(game);
        await enterBattle(game);
        // By then somebody has felled a foe, and is named.
        await game.advance(20_000);
      },
      async open(game) {
        await game.onServer(({ world }) => {
          // Ends the battles at once on the server, without waiting for their time to run out.
          for (const battle of battles.all(world)) endBattle(world, battle);
        });
        await game.until("closeBtn", 20_000);
      },
      async close(game) {
        // Closing the result leads back to the war's frame, which then has to be closed as well.
        await game.tap("closeBtn");
        await game.until("FamilyWarFrame", 20_000);
        await game.closeFrame(UIConst.FAMILY_WAR);
      },
    },
  },
});
