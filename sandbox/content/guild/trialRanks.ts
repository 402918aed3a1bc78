/*
 * Builds the prize previews for the first five places of the trial ranking, with its texts. Sizes
 * fall from 8 to 2, so first place gets points(120), chests(8) and 40 honour, fifth points(30),
 * chests(2) and 10.
 */
import { GUILD_HONOUR } from "@/guild/model/rules";
import { TRIAL_RANK_REWARDS } from "@/guild/trials/rules";
import { defineContent } from "../build/defineContent";
import { chests, join, points } from "../shop/growthGoods";

/** The first places earn more. */
const prizes = [8, 6, 4, 3, 2].map((size, index) => [
  `${TRIAL_RANK_REWARDS.preview}_${index + 1}`,
  join(points(15 * size), chests(size), `${GUILD_HONOUR},${5 * size}`),
]);

export default defineContent({
  tables: { previewtemp: Object.fromEntries(prizes) },
  texts: {
    guild_trial_guilds: "试炼盟榜",
    guild_trial_people: "试炼榜",
    familyboss80: "本周击败试炼首领，即可上榜",
    familyboss108: "试炼积分",
  },
});
