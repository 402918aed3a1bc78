/*
 * Describes the anecdote frame for the sweep, with a card popup to begin with and further popups
 * under two of its tabs.
 */
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    anecdotes: {
      frame: "AnecdoteFrame",
      popups: { card: "AnecdoteCardItem[0]" },
      tabs: {
        tales: "TabRow > 奇谈",
        beasts: { open: "TabRow > 异兽", popups: { rare: "AnecdoteCardItem[0]", sources: "linkBtn" } },
        relics: { open: "TabRow > 时光圣物", popups: { relic: "AnecdoteCardItem[0]", book: "圣物图谱" } },
      },
    },
  },
});
