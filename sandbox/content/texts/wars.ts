import { defineContent } from "../build/defineContent";

/** Fights between players on shared maps, and the throne that they are about. */
export default defineContent({
  texts: {
    lxw11: "战场技能",
    lxw12: "复仇目标",
    lxw13: "当前对手",
    lxw34: "使用复活技能，可立即重返战场",
    lxw40: "目标已经倒下",
    lxw45: "已锁定目标",
    lxw47: "你尚未倒下，无需复活",
    lxw48: "目标不在此地",
    lxw30: "该技能暂时无法使用",
    familybattle25: "技能冷却中",
    fallf26: "你已倒下，无法施放技能",
    fd_32: "尚未轮到出战",
    lxsq26: "争夺正在进行，暂时无法挑战",
    lxsq28: "你已身居此位，无需挑战",
  },
});
