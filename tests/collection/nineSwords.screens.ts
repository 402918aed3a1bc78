import { nineSwordsOf } from "@sandbox/server/collection/nineSwords";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

/** Five swords, the first of which has come furthest. */
async function openGrown(game: Game): Promise<void> {
  await game.onServer((player) => {
    const { gradeInfo } = nineSwordsOf(player);
    for (const sword of [1, 2, 3, 4, 5]) Object.assign(gradeInfo, { [`star_${sword}`]: 6 - sword });
  });
  await game.reload();
  await game.openFrame("NineFairySwordFrame");
}

export default defineScreens({
  screens: {
    nineSwordShow: { frame: "NineFairySwordShowFrame" },
    nineSwords: { frame: "NineFairySwordFrame" },
    nineSwordsGrown: { frame: "NineFairySwordFrame", open: openGrown, popups: { attrs: "attrBtn" } },
  },
});
