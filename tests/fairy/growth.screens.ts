/*
 * Declares the screens of the pages for raising what fairies bring, all in one frame. The sweep's
 * start is begin, which logs in and gives one player a half-raised state, so that the pages show
 * raised entries beside untouched ones. Each screen then opens the page of its own fairy.
 */
import { refreshPower } from "@sandbox/server/core/player/power";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { growth } from "@sandbox/server/fairy/growth/growth";
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { Fairy } from "@/fairy/finding/protocol";

/**
 * Six steps, with the third one further than the others.
 */
const SIX = { 1: 1, 2: 1, 3: 2, 4: 1, 5: 1, 6: 1 };

/** A player who has all fairies, and has begun to raise what they bring. */
async function begin(game: Game): Promise<void> {
  await game.login("veteran");
  await game.onServer((player) => {
    // Every fairy is present, so no page shows the state in which she is missing.
    for (const fairy of Object.values(Fairy)) fairies.of(player).fairies[fairy] = { star: 1, exp: 0 };
    const all = growth.of(player);
    // Only ids 1 and 2 get a grade here, which leaves others for the untamed tab.
    Object.assign(all.dragons, { grades: { 1: 13, 2: 4 }, exps: { 1: 870, 2: 150 }, skills: { 1: 2, 2: 1 } });
    Object.assign(all.tenBodies, { grades: { 1: 16, 2: 3 }, exps: { 1: 1300, 2: 110 }, skills: { 11: 1 } });
    all.fiveRays.grades = { 2: 1 };
    all.godRules.grades = { 1: 2, 3: 1 };
    // Ware 3 has a step but no grade, so the list shows different stages side by side.
    Object.assign(all.godWares, { grades: { 1: 14, 2: 10 }, steps: { 1: 2, 2: 1, 3: 1 } });
    Object.assign(all.microCosms, { grades: { 1: 6, 3: 10 }, steps: SIX, big: 1, time: player.second - 7200 });
    // Follows the last write, since the records were changed directly and power has to take all of
    // them in.
    refreshPower(player);
  });
  await game.reload();
}

/**
 * Binds the fairy now and takes the game later, when the screen is opened.
 */
const pagesOf = (fairy: Fairy) => (game: Game) => game.openFrame(UIConst.FIND_FAIRY_PRI, fairy);
const frame = UIConst.FIND_FAIRY_PRI;

export default defineScreens({
  start: begin,
  screens: {
    dragons: {
      frame,
      open: pagesOf(Fairy.Dragons),
      popups: { skill: "skillIcon" },
      tabs: { untamed: "FindFairyDragonCardItem[2]" },
    },
    bodies: {
      frame,
      open: pagesOf(Fairy.TenBodies),
      popups: { attributes: "attrBtn", talent: "FindFairyTelentItem[1]" },
      tabs: { asleep: "FindFairyTenCardItem[2]" },
    },
    rules: { frame, open: pagesOf(Fairy.GodRules), popups: { attributes: "attrBtn" } },
    rays: { frame, open: pagesOf(Fairy.FiveRays), popups: { skill: "skillIcon" } },
    cosms: {
      frame,
      open: pagesOf(Fairy.MicroCosms),
      popups: { attributes: "attrBtn", output: "outputBtn", big: "FindFairyMicroCosmItem2" },
    },
    wares: {
      frame,
      open: pagesOf(Fairy.GodWares),
      popups: { attributes: "attrBtn", forge: "FindFairyGodWareItem[0]", asleep: "FindFairyGodWareItem[4]" },
      tabs: { ocean: "乱星海" },
    },
  },
});
