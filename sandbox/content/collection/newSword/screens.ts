/*
 * Supplies the labels, backgrounds and tempering ball of the sword screens. The two tab labels
 * build their keys from KINDS, giving upgradecard61 and upgradecard62, so they follow a change of
 * those numbers.
 */
import { UIConst } from "@/core/ui/UIConst";
import { defineContent } from "../../build/defineContent";
import { KINDS } from "./kinds";
import { swordScenes, temperingBall } from "./swordScenes";

/**
 * Empty braces are slots for values, so a reworded text has to keep their number and order: ns_3
 * has four, and the second is a colour, not something the player reads.
 */
export default defineContent({
  texts: {
    [`upgradecard${KINDS.world}`]: "凡世名剑",
    [`upgradecard${KINDS.heaven}`]: "天外神剑",
    friend26_collection: "收藏",
    show_type_336: "神剑",
    ns_tab_star: "铸剑",
    ns_tab_up: "淬炼",
    ns_tab_fight: "御剑",
    ns_part: "剑材",
    ns_up_part: "剑诀",
    ns_sword_skill: "神剑技能",
    ns_skill_of: "「{}」的技能",
    ns_suit: "铸剑进度",
    ns_3: "全部剑材达到{}星可升星：<font color={}>{}/{}</font>",
    ns_13: "全部剑材达到{}星可铸成神剑：<font color={}>{}/{}</font>",
    ns_4: "剑材属性",
    ns_10: "飞剑攻击",
    ns_12: "请先铸成神剑",
    ns_16: "铸成「{}」 <font color={}>{}/{}</font>",
    ns_17: "「{}」升至{}星 <font color={}>{}/{}</font>",
    ns_18: "<font color={}>{}星 {}</font>",
    ns_19: "铸成「{}」后习得",
    ns_20: "「{}」已达{}星",
    ns_feed_hint: "点击提升一级，长按连续淬炼",
    blade15: "尚未放入神剑",
    ns_fight_hint: "御剑位上的神剑会在战斗中自动出鞘",
    ns_choose: "选择神剑",
    ns_leave: "收回神剑",
    ns_none_owned: "尚未铸成任何神剑",
    ns_position_empty: "点击放入神剑",
    ns_position_locked: "该御剑位尚未开启",
    gameset06: "{}级解锁",
    familyboss23: "未获得",
    attr11: "技能伤害",
  },
  images: swordScenes,
  sheets: { sword: { group: UIConst.NEW_SWORD, frames: { sword_ball: temperingBall } } },
});
