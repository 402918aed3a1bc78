import { defineContent } from "../build/defineContent";
import { mailTexts } from "../social/mail/mailTexts";

/** What a boss shouts while it is beaten. */
const TAUNTS = [
  "就这点力气？",
  "哎哟，轻点轻点！",
  "再来，再来！",
  "给我挠痒痒呢？",
  "有本事别走！",
  "我皮厚，不怕！",
  "你吃过饭了没有？",
  "打坏了要赔的！",
  "让我歇口气……",
  "宝贝可不能给你！",
  "救命啊，仙人打妖啦！",
  "这一下有点疼……",
  "你等着，我去叫大王！",
  "别打脸，别打脸！",
  "我认输还不行吗？",
  "哼，我还能再撑一会儿！",
];

/** Bosses and the maps that they are fought on. */
export default defineContent({
  texts: {
    ...mailTexts({
      boss_felled_absent: ["首领讨伐奖励", "你离线之后，“{}”被众人击倒。你也曾出手，应得的奖励随信奉上。"],
    }),
    campaign10: "收益加成：+{}%",
    campaign12: "收益加成：未开启",
    campaign69: "首领生命降至<font color=#f5c65a>{}%</font>时开启幸运掷点",
    campaign69_1: "首领生命降至<font color=#f5c65a>{}%</font>，幸运掷点开启！",
    luck11: "<font color=#f5c65a>{}</font>掷出<font color=#41ff28>{}</font>点",
    cptrial6: "仙侣伤害",
    teamcopy30: "我的伤害",
    familyboss47: "伤害",
    cptrial17: "最后一击：<font color=#f5c65a>{}</font>",
    result1: "你击败了<font color=#f5c65a>{}</font>",
    map4: "对手列表",
    ruinsboss27: "归属者",
    southrelic14: "{}的首领",
    mine21: "同盟道友：{}人",
    mine22: "收益：+{}%",
    mine32: "没有找到这处矿脉",

    ...Object.fromEntries(TAUNTS.map((taunt, index) => [`familyboss71_${index + 1}`, taunt])),

    // Levels of difficulty
    fallf08_1: "普通",
    fallf08_2: "困难",
    fallf08_3: "噩梦",
    fallf08_4: "炼狱",
    fallf08_5: "深渊",
    fallf08_6: "天劫",
    fallf08_7: "混沌",
    fallf08_8: "寂灭",
    fallf08_9: "无间",
  },
});
