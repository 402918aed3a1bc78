/*
 * Supplies the wording for cards, skills and attributes, keyed by text id. Most entries are
 * written out, while the rows for the elements are generated from a list and spread in among them.
 * Several ids carry the same wording, so a change of phrase may have to be made in more than one
 * place.
 */
import { defineContent } from "../build/defineContent";

/**
 * The order fixes the ids, which count from 1: the first element becomes shikigami101_1,
 * "火焰之力：{}级", and the sixth shikigami101_6. Append rather than insert, or the later names move to
 * other ids.
 */
const ELEMENTS = ["火焰", "寒冰", "雷电", "剧毒", "暗影", "圣光"];

/** Cards, skills and attributes. */
export default defineContent({
  texts: {
    // Kinds of cards
    chat140: "神剑",
    ff_21: "仙子",
    athena_0: "天女",

    // Levels
    imm26: "{}级",
    family49: "{}级",
    ff03: "{} {}级",
    fairyroad53: "{} {}级",
    shikigami91: "{} {}级",
    store164: "{}·{}阶",
    public010: "未激活",
    devour18: "已达最高等级",
    athena_9: "好感达到{}级后开启",
    athena_27: "好感达到{}级后开启",
    fairyroad13: "{}达到{}级后开启",

    // Fetters
    child26: "{}：点亮全部成员<font color={}>（{}/{}）</font>",
    child29: "{}：全部成员觉醒<font color={}>（{}/{}）</font>",

    // Sections
    imm37: "当前效果",
    knight28: "下级效果",
    fairyroad3: "进阶效果",
    fairyroad15: "套装属性",
    ra_14: "光环加成",
    quartet2: "技能效果",
    shikigami14: "技能效果",
    phantom018: "点击即可上阵",
    shikigami131: '<font color="{}">{}</font>',

    // A skill's rows
    skilldesc1: "攻击目标",
    skilldesc18: "攻击目标",
    skilldesc101: "{}个",
    skilldesc105: "单体",
    skilldesc5: "全屏",
    skilldesc2: "冷却时间",
    skilldesc17: "冷却时间",
    skilldesc12: "技能伤害",
    skilldesc103: "{}%",
    skilldesc13: "附加伤害",
    skilldesc14: "攻击频率",
    skilldesc15: "每秒{}次",
    skilldesc6: "<font color=#f5c65a>{}</font>：{}",
    ...Object.fromEntries(ELEMENTS.map((element, index) => [`shikigami101_${index + 1}`, `${element}之力：{}级`])),

    // The second collection
    cts_2: "剑诀",
    cts_20: "剑魄",
    cts_26: "剑心",
    cts_3: "秘技",
    cts_13: "神通",
    cts_25: "仙法",
    cts_24: "灵猴",
  },
});
