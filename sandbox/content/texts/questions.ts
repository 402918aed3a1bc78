/*
 * Supplies the questions put to the player before a cost or a risk, keyed by text id. Three
 * helpers fix the word for the thing bought as the module loads, and leave the {} blanks for the
 * values known later.
 */
import { defineContent } from "../build/defineContent";

const buyChallenge = (what: string) =>
  `是否花费<font color=#41ff28>{}</font>仙玉购买一次${what}？<br>今日已购买：{}/{}`;
/**
 * Has the same three blanks in the same order as buyChallenge: the price, then the two numbers of
 * today's count.
 */
const offerChallenges = (what: string) =>
  `每次${what}需<font color=#41ff28>{}</font>仙玉，是否购买？<br>今日已购买：{}/{}`;
/**
 * Leaves four blanks: a highlighted heading, a line below it, the amount, and what is paid with.
 */
const buySkill = (verb: string) =>
  `<font color=#f5c65a>{}</font><br>{}<br>是否花费<font color=#41ff28>{}</font>个{}${verb}？`;

/** What is asked before something is spent or risked. */
export default defineContent({
  texts: {
    campaign24: "贵族等级不足，是否前往提升？",
    campaign80: "是否邀请仙盟的道友前来助战？",
    campaign119: "是否花费<font color=#41ff28>{}</font>{}购买一次挑战？",
    challenge30: "你的战力低于推荐战力，仍要挑战吗？",
    godcamp16: "前方妖魔凶悍，以你的战力恐难取胜，仍要挑战吗？",
    upcap2: "前方强敌战力惊人，仍要挑战吗？<br><u>查看变强之道</u>",
    explore35: "是否使用<font color=#41ff28>{}</font>加速时间？",
    fairyroad73: offerChallenges("云游"),
    fairyroad75: buyChallenge("护送"),
    fairyroad77: buyChallenge("段位赛"),
    fairyroad78: offerChallenges("论道"),
    fallf19: buySkill("施放"),
    lxw50: buySkill("购买"),
    lottery50: '是否花费<font color="{}">{}</font>仙玉抽取？',
    lx39: '挑战需要消耗1个{}（拥有<font color="{}">{}</font>），是否继续？',
  },
});
