/*
 * Describes the sword screens for the sweep, once for a player as he comes and once for one with
 * grown swords. The profile and the grown screen share one preparation, which writes parts,
 * swords, experience and places on the server and then reloads the client.
 */
import { swordsOf } from "@sandbox/server/collection/newSwords";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { SwordType } from "@/collection/newSword/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";
import { once } from "../driver/sweep/once";

const FED = 60_000;

/** Gives the player some swords that have come far, two of them in the fight. */
const grow = once(async (game) => {
  await game.onServer((player) => {
    const { starInfo, upInfo } = swordsOf(player);
    // The remainder spreads the parts over grades 1 to 4: a sonType of 6 gives 1 + 2 = 3.
    for (const { sonType } of rowsOf(SwordType.StarPart)) starInfo.part[sonType] = 1 + (sonType % 4);
    for (const [index, { sonType }] of rowsOf(SwordType.Star).slice(0, 4).entries()) {
      starInfo.sword[sonType] = index + 1;
      // Grades rise from 1 to 4 while experience falls: 60000, 30000, 20000, 15000.
      upInfo.exp[sonType] = FED / (index + 1);
      // Places in the fight count from 1, so indexes 0 and 1 fill places 1 and 2.
      if (index < 2) starInfo.fight[index + 1] = sonType;
    }
  });
  await game.reload();
});

export default defineScreens({
  screens: {
    newSword: { frame: UIConst.NEW_SWORD, tabs: { up: "TabRow > 淬炼", fight: "TabRow > 御剑" } },
    swordProfile: {
      prepare: grow,
      async open(game) {
        await game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid));
        await game.tap("PlayerInfoAlert > 神剑");
      },
      close: "closeBtn",
    },
    newSwordGrown: {
      frame: UIConst.NEW_SWORD,
      prepare: grow,
      popups: { part: "NewSwordStarItem[0]", skill: "skillBtn", attrs: "attrBtn" },
      tabs: {
        heaven: "天外神剑",
        up: { open: "TabRow > 淬炼", popups: { part: "NewSwordUpItem[0]" } },
        fight: { open: "TabRow > 御剑", popups: { choose: "NewSwordFightItem[0]" } },
      },
    },
  },
});
