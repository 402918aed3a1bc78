/*
 * Supplies the art and texts of the rank screens, and the titles for first places. Two tables
 * drive most of it: LISTS gives each list its tab, score caption and own line through perList, and
 * TITLES gives each title a ribbon and a row in appelltemp. The keys of LISTS are the list numbers
 * of RankConfig in ranks.ts, so a list added there needs a row here too.
 */
import { ORDINARY_STAGES } from "@/core/player/rebirth";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { sequence } from "@/core/utils/lists";
import { LAST_STAGE } from "@/cultivation/turnup/rules/rebirth";
import type { Tone } from "../../art/color";
import { emblem } from "../../art/icon";
import { picture } from "../../art/picture";
import { ribbon, textBadge } from "../../art/recipes/badge";
import { lettering, pageTitle } from "../../art/recipes/lettering";
import { defineContent, rowsBy } from "../../build/defineContent";
import { mailTexts } from "../mail/mailTexts";

/**
 * The one quality shared by all the titles in TITLES.
 */
const HEAVENLY = 6;

/** The tab, the caption of the first score, and the player's own line. */
const LISTS: Record<string, [tab: string, score: string]> = {
  1: ["战力", "战力"],
  2: ["等级", "等级"],
  3: ["仙子", "仙子战力"],
  4: ["式神", "式神战力"],
  5: ["神兵", "神兵战力"],
  6: ["时装", "时装战力"],
  7: ["仙翼", "仙翼战力"],
  8: ["飞剑", "飞剑战力"],
  9: ["法器", "法器战力"],
  10: ["坐骑", "坐骑战力"],
  11: ["器灵", "器灵战力"],
  12: ["转生", "转生"],
};
/**
 * Makes one entry per list: `key` builds the name from the list's number and `value` picks from
 * its pair. For list 3, the tab call gives ranks3 as 仙子 and the line call gives rank9_3 as
 * 仙子战力：{}.
 */
const perList = <Value>(key: (index: string) => string, value: (list: [string, string]) => Value) =>
  Object.fromEntries(Object.entries(LISTS).map(([index, list]) => [key(index), value(list)]));

/** Those of first places. */
const TITLES: Record<number, [name: string, tone: Tone]> = {
  100001: ["天下第一", "red"],
  100002: ["道法通玄", "violet"],
  100003: ["万灵之主", "jade"],
  100005: ["仙缘深厚", "pink"],
  100006: ["神兵无双", "red"],
  100007: ["霓裳倾城", "pink"],
  100008: ["翼蔽苍穹", "blue"],
  100009: ["驭风天骑", "orange"],
  100010: ["剑气凌霄", "cyan"],
  100011: ["法器至尊", "violet"],
  100012: ["万器有灵", "jade"],
};

/** The first place's stage of rebirth, whose number follows. The gods count theirs anew. */
const rebirthCaption = (turns: number) =>
  lettering(turns === 0 ? "未转生" : turns > ORDINARY_STAGES ? "神转" : "转生", { size: 22 });

/**
 * The 21s are half of 42 and centre the emblem, so a new size means changing them as well.
 */
const symbol = (subject: string) => picture(42, 42, () => emblem(subject, 21, 21, 42));

/**
 * Object.keys yields strings, hence the Number around the id for tid. The + 1 on LAST_STAGE makes
 * room for stage 0, those not yet reborn, besides the last stage itself. A stage equal to
 * ORDINARY_STAGES still gets the ordinary caption; the one for gods starts a stage later. The
 * caption rank_999_cap stands apart from the lists and keeps clear of their numbers, which end at
 * 12. The rank_reward letter needs two values, the list's name and then the place, while its title
 * takes one.
 */
export default defineContent({
  files: Object.fromEntries(
    Object.entries(TITLES).map(([id, [name, tone]]) => [IconManager.getAppellIconById(id), ribbon(name, tone)]),
  ),
  tables: {
    appelltemp: rowsBy(
      "tid",
      Object.keys(TITLES).map((id) => ({ tid: Number(id), quality: HEAVENLY })),
    ),
  },
  sheets: {
    core: {
      frames: {
        core_rank_enter: symbol("honour-roll"),
        core_rank_global: ribbon("跨服", "red"),
        core_icon_rank1: textBadge("1", "gold", { shape: "flower" }),
        core_icon_rank2: textBadge("2", "silver", { shape: "flower" }),
        core_icon_rank3: textBadge("3", "orange", { shape: "flower" }),
      },
    },
    rank: {
      group: UIConst.RANKFRAME,
      frames: {
        rank_title: pageTitle("排行榜"),
        rank_worship: symbol("prayer"),
        rank_deeds: symbol("ding"),
        rank_999_cap: lettering("巅峰等级", { size: 22 }),
        ...Object.fromEntries(sequence(LAST_STAGE + 1).map((turns) => [`rank_xx_${turns}`, rebirthCaption(turns)])),
        ...perList(
          (index) => `rank_${index}_cap`,
          ([, score]) => lettering(score, { size: 22 }),
        ),
      },
    },
  },
  texts: {
    ...perList(
      (index) => `ranks${index}`,
      ([tab]) => tab,
    ),
    ...perList(
      (index) => `rank9_${index}`,
      ([, score]) => `${score}：{}`,
    ),
    rank208: "{}名以外",
    rankpop6: "{}\n{}",
    rankpop_17101: "战力三甲",
    rankpop_17102: "征途三甲",
    rankpop_17103: "仙盟首领三甲",
    rankpop_17104: "试炼塔三甲",
    rankpop_17105: "仙盟矿战三甲",
    rank_enter: "排行",
    rank_cross: "跨服",
    rank_worship: "膜拜",
    rank_worships: "受拜{}次",
    rank_worshipped: "今日已膜拜过了",
    rank_deeds_desc: "达成目标即可领取奖励，率先达成者名留仙榜",
    rank_deed: "达到{}（首位：{}）",
    rank_places: "查看",
    rank_place_earns: "每名可得",
    rank_last: "上期排名",
    rank_last_reward: "上期奖励",
    rank_last_none: "上期无人上榜",
    rank_ends_in: "距离结算还有<font color=#41ff28>{}</font>",
    ...mailTexts({
      rank_reward: ["{}奖励", "{}已经落幕，最终名次为第{}名，奖励随信奉上。"],
      rank_unclaimed: ["未领的排名奖励", "往期榜单上有道友的名次，奖励尚未领取，特随信奉上。"],
    }),
  },
});
