import { defineContent } from "../build/defineContent";

/** Rank lists: titles, columns, places and the player's own line. */
export default defineContent({
  texts: {
    // Titles and columns
    rank84: "排名",
    rank89: "排行榜",
    teamcopy10: "伤害排行",
    teamcopy18: "仙盟",
    task49: "伤害",
    crossarena64: "积分",
    cptrial3: "积分",
    soaring08: "积分",
    funny100: "拼团次数",

    // Captions of the player's own line
    public204: "我的排名",
    public205: "我的积分",
    campaign77: "本盟排名",
    rank_own_score: "我的{}",
    rank_guild_score: "本盟{}",
    funny112: "本盟积分",
    ps_6: "本盟积分",

    // Places and scores
    southrelic67: "{}名以外",
    public042: "未上榜",
    rank88: "第{}名",
    rank_first: "榜首",
    task64: "{}-{}",
    rank0: "我的排名：{}",
    rank48: "我的伤害：{}",
    rank111: "仙盟伤害达到{}方可上榜",
    rank_least: "{}达到{}方可上榜",
    rank112: "伤害达到{}方可上榜",
    soaring06: "积分：{}",
    wushen7: "伤害：{}",
    lx8: "虚位以待",
    rank113: "承让承让，诸位道友还需努力|高处不胜寒，有谁能与我一战？|修行之路，唯勤而已|想追上我？先过了这一关再说",
  },
});
