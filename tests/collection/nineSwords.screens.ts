/*
 * Describes the nine swords for the sweep, untouched and grown, the latter through a preparation
 * on the server followed by a reload.
 */
import { nineSwordsOf } from "@sandbox/server/collection/nineSwords";
import { defineScreens } from "../driver/sweep/defineScreens";
import { once } from "../driver/sweep/once";

/** Five swords, the first of which has come furthest. */
const grow = once(async (game) => {
  await game.onServer((player) => {
    const { gradeInfo } = nineSwordsOf(player);
    // Grades run against the numbers: star_1 gets 5, star_2 gets 4, and star_5 ends at 1.
    for (const sword of [1, 2, 3, 4, 5]) Object.assign(gradeInfo, { [`star_${sword}`]: 6 - sword });
  });
  await game.reload();
});

export default defineScreens({
  screens: {
    nineSwordShow: { frame: "NineFairySwordShowFrame" },
    nineSwords: { frame: "NineFairySwordFrame" },
    nineSwordsGrown: { frame: "NineFairySwordFrame", prepare: grow, popups: { attrs: "attrBtn" } },
  },
});
