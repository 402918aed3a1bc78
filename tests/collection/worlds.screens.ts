/*
 * Describes the worlds for the sweep, one asleep and three grown. The grown ones are built by one
 * helper that supplies the frame, the shared preparation and an opener for the given index, and
 * each adds the popups of its own tracks. The preparation writes the state on the server and then
 * reloads, so the client opens with it.
 */
import { swordsOf } from "@sandbox/server/collection/newSwords";
import { worldsOf } from "@sandbox/server/collection/worlds";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { wingSystem } from "@/advance/wings/wingSystem";
import { SwordType } from "@/collection/newSword/protocol";
import { tracksOf, WORLDS } from "@/collection/worlds/worlds";
import { UIConst } from "@/core/ui/UIConst";
import { grow } from "../advance/cardSteps";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { once } from "../driver/sweep/once";

/** The worlds have come some way. Wings and a sword open the second and the third. */
const growWorlds = once(async (game) => {
  await game.onServer((player) => {
    grow(player, wingSystem);
    // One grade on the first sword of the table is enough here; 0 covers an empty table.
    swordsOf(player).starInfo.sword[rowsOf(SwordType.Star)[0]?.sonType ?? 0] = 1;
    for (const world of WORLDS) {
      const { sword, points, skills, suit, animals, refine } = tracksOf(world);
      // The outer keys are the track numbers of this world and the inner ones are sons with their
      // grades: under skills, { 1: 7, 2: 3 } puts the first skill at 7 and the second at 3.
      worldsOf(player).merge({
        [world.type]: { 1: 3 },
        [refine]: { 1: 24 },
        [sword]: { 1: 2 },
        [points]: { 1: 4, 2: 3, 3: 2, 4: 2 },
        [skills]: { 1: 7, 2: 3 },
        [suit]: { 1: 1 },
        [animals]: { 1: 3, 2: 1 },
      });
    }
  });
  await game.reload();
});

/**
 * Meant to be spread into a screen; the index counts worlds from 0.
 */
const world = (index: number) => ({
  frame: UIConst.COLLECTION_SEC,
  prepare: growWorlds,
  open: (game: Game) => game.openFrame(UIConst.COLLECTION_SEC, index),
});

export default defineScreens({
  screens: {
    asleep: { frame: UIConst.COLLECTION_SEC },
    spirits: {
      ...world(0),
      popups: {
        skill: "skillBtn",
        sword: "cts_2",
        skills: { open: "cts_3", popups: { stars: "CollectionSecSkillPopUI > skillBtn" } },
        animals: "cts_1",
        refine: "collection14",
      },
    },
    attire: {
      ...world(1),
      popups: { sword: "cts_20", skills: "cts_13", animals: "cts_14" },
    },
    arms: {
      ...world(2),
      popups: { sword: "cts_26", animals: "cts_24", attrs: "attrBtn" },
    },
  },
});
