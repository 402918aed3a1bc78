/*
 * Sets up the band relay: its duel map, the prizes for a match and for the ranks, its figures, its
 * scenery and its texts, including the mails for members who had gone offline. The map's content
 * is the base to which the rest is added. The prizes are stored in previewtemp, under a RelayPrize
 * key for a match and a numbered key for a rank.
 */
import { BEAST_EXP } from "@/warband/beast/rules";
import { BAND_TOKEN } from "@/warband/draw/protocol";
import { EXPEDITION_PASS } from "@/warband/expedition/protocol";
import { RELAY_MAP, RELAY_REWARDS, RELAY_SCENE, RelayPrize } from "@/warband/relay/rules";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { inOrder } from "../core/inOrder";
import { points, prize } from "../guide/daily/prizes";
import { duelMap } from "../pvp/maps";
import { mailTexts } from "../social/mail/mailTexts";
import { mapContent } from "../world/maps/mapContent";
import { BandHerb } from "./furnace";

const maps = mapContent(duelMap(RELAY_MAP, RELAY_SCENE, "战队擂台"));
const amount = (tid: number, count: number) => ({ tid, count });

/**
 * Both sides of a match get tokens and a herb, but only victory adds an expedition pass. The rank
 * sizes become keys _1 to _6: the first holds 150 points, 50 tokens and 30 beast food, the sixth
 * 30, 10 and 6. In the config, one victory at 16 passes the leastScore of 12, and three defeats at
 * 4 just meet it.
 */
export default defineContent(maps, {
  tables: {
    previewtemp: {
      [RelayPrize.Victory]: prize(amount(BAND_TOKEN, 12), amount(EXPEDITION_PASS, 1), amount(BandHerb.moonstone, 1)),
      [RelayPrize.Defeat]: prize(amount(BAND_TOKEN, 5), amount(BandHerb.grass, 1)),
      ...Object.fromEntries(
        [10, 8, 6, 4, 3, 2].map((size, index) => [
          `${RELAY_REWARDS.preview}_${index + 1}`,
          prize(points(15 * size), amount(BAND_TOKEN, 5 * size), amount(BEAST_EXP, 3 * size)),
        ]),
      ),
    },
  },
  config: {
    FIGHT_TEAM_SPORTS_CONFIGS: inOrder({ aDay: 5, victory: 16, defeat: 4, fallenFoe: 2, sideSize: 4, leastScore: 12 }),
  },
  images: pageScenery({ band_relay: ["dawn", 0.55, "bridge"] }),
  texts: {
    ...mailTexts({
      band_relay_victory: ["接力捷报", "你离线之后，队友接着打完了与“{}”的接力，并拿下了胜利！奖励特随信奉上。"],
      band_relay_defeat: ["接力战报", "你离线之后，队友接着打完了与“{}”的接力，可惜未能取胜。奖励特随信奉上。"],
    }),
    band_relay: "战队接力",
    band_relay_rank: "接力榜",
    band_relay_match: "匹配对手",
    band_relay_desc: "两队轮番上阵，倒下一人，换上一人，直到一方无人可战。队中空位由路过的道友补上。",
    band_relay_prize: "获胜奖励",
    band_relay_won: "今日已胜{}场",
    band_relay_fallen: "败",
    band_relay_alone: "暂时没有可以较量的战队",
    bt62: "接力积分达到{}方可上榜",
  },
});
