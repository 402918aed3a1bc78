import { defineContent } from "../build/defineContent";

/** What the maps of all camps and boss modes share. */
export default defineContent({
  texts: {
    campaign28: "本场收获",
    monster_no_spoils: "还没有收获",
    monster_leave: "已到手的收获会保留，确定离开吗？",
    map7: "击杀：{}",
    map19: "获得铜钱：{}",
    map20: "铜钱加成：+{}%",
    map28: "材料加成：+{}%",
    map29: "击杀：{}",
    map30: "获得材料：{}",
    map_exp: "获得经验：{}",
    map_boxes: "开启宝箱：{}",
    fight_goes_on: "「{}」之战尚未结束，是否重返战场？",
    map_blessing: "战鼓",
    map_blessing_ask: "是否花费<font color=#41ff28>{}</font>仙玉擂响战鼓？<br/>{}",
    map25: "近身之敌",
    belong_strike_back: "反击",
    belong_attack: "攻击",
    belong_nobody: "四下无人与你相争",
    devil8: "不能抢夺同盟道友的首领",
    damage_rank_more: "点击查看全部",
    damage_best: "伤害第一",
    public213: "{}/秒",
    boss_lucky: "幸运降临，战利品翻倍！",
    lucky_roll_at_fall: "首领倒下时，凡出手者皆可掷点争夺",
    lucky_roll_title: "幸运掷点",
    lucky_roll_won: "<font color=#f5c65a>恭喜{}</font>，珍宝归你所有！",
    lucky_roll_lost: "珍宝归<font color=#f5c65a>{}</font>所有",
  },
});
