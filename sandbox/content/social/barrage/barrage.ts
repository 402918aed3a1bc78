/*
 * Supplies the stock remarks that float over the screen, in separate pools for the opening,
 * bosses, war bands and the hunters' camp, along with two templates for lines filled in at run
 * time, whose bare placeholders depend on the order of their values.
 */
import { defineContent } from "../../build/defineContent";

export default defineContent({
  staticData: {
    BARRAGE: {
      opening: [
        "前方高能！",
        "这一剑，帅！",
        "新道友加油！",
        "好强的剑意",
        "谁家弟子，如此生猛？",
        "那妖王要撑不住了",
        "当年我也是这么过来的",
        "稳住，我们能赢",
        "天降奇才啊",
        "看得我热血沸腾",
      ],
      // Also heard where players fight each other.
      boss: [
        "好戏开场了！",
        "血量掉得好快",
        "这身法，学到了",
        "看得我手痒",
        "小心对面的大招",
        "再加把劲",
        "漂亮的一击！",
        "这波稳了",
      ],
      warBand: [
        "缺一位队长，谁来？",
        "组队出征，来者不拒",
        "战队名我都想好了",
        "一起冲榜吧",
        "求收留，每日在线",
        "同生共死，不离不弃",
      ],
      hunter: ["今日猎到一头大妖", "箱子快满了", "还差一点就能开箱", "同门们快来帮忙", "这头妖兽皮真厚", "收获颇丰！"],
    },
  },
  texts: {
    barrage12: "{}在{}获得{}×{}",
    familywar34_1: "{}：{}",
  },
});
