/*
 * Gathers what the band's screens share: two opening tasks, the chat bar's button, scenery,
 * entrance effects, icons and the bulk of the texts. Tasks are made from goals, and icons and
 * effects from drawing recipes, so little here is written as finished data. Screens find the
 * pieces by name, and several names end in a number that ties an effect, a picture and a title to
 * the same place. The button's content is the base, and the rest is added to it.
 */
import type { TaskTemp } from "@/core/config/rows";
import { TaskType } from "@/guide/task/protocol";
import { BeastEffect } from "@/warband/beast/rules";
import { aura } from "../art/effects/aura";
import { gateway } from "../art/emblems";
import { picture } from "../art/picture";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { treasure } from "../art/recipes/treasure";
import { circle } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { points, prize, whetstones } from "../guide/daily/prizes";
import { beatBosses, kill, type TaskGoal } from "../guide/taskGoals";
import { barButtons } from "../mainui/barButtons";
import { effectSheets } from "../widgets/effects/effectSheets";

/**
 * Task tids count up from here. The trial's deeds go into tasktemp too, starting at 732141, so
 * this list has room for 140 tasks before the tids would meet.
 */
const FIRST_TASK = 732_001;
/**
 * The count stands twice in each goal, once in the call and once in the Chinese text, and nothing
 * links them. Change both together, such as 300 in kill and in its sentence. The de and reward
 * written here win over any that the spread brings.
 */
const GOALS: readonly TaskGoal[] = [
  { ...kill(300), de: "清剿300只妖物，备足行装", reward: prize(whetstones(20)) },
  { ...beatBosses(3), de: "击败3名首领，扬名四方", reward: prize(points(30)) },
];
/**
 * The place in the list gives both tid and sort, so the goals become 732001 and 732002. A new goal
 * belongs at the end, since inserting one earlier shifts the tids of those after it. The goal is
 * spread last, so a field of the same name in it would replace the one set here.
 */
const tasks = GOALS.map(
  (goal, sort): TaskTemp => ({ tid: FIRST_TASK + sort, tt: TaskType.WarBandOpening, sort, ...goal }),
);

/**
 * A radius of 7 and half of the stroke reach 8 from the centre at 9, which leaves one pixel clear
 * on each side, so the rim is not cut off.
 */
const lamp = (color: string) =>
  picture(18, 18, () => circle(9, 9, 7, { fill: color, stroke: "#20242c", strokeWidth: 2 }));

/**
 * The key battle_team names the button, and its art gives the emblem, the label and the colour in
 * that order.
 */
const button = barButtons("chat", { battle_team: { art: ["swords-emblem", "战队", "blue"], index: 17 } });

/**
 * The colours of btm_enter1 to btm_enter6 match those of btm_place1 to btm_place6 number by
 * number, so recolour them in pairs. The story's backdrop uses band_camp by name, so renaming that
 * scenery needs a change there too. The furnace adds frames to a battleteam sheet as well, so
 * frame names must differ between the two. Where a text has two gaps, their order matters: btrc_1
 * takes the member sent away and then who did it, while btrc_2 takes the new captain and then the
 * former one.
 */
export default defineContent(button, {
  tables: { tasktemp: rowsBy("tid", tasks) },
  images: pageScenery({
    band_camp: ["dusk", 0.45, "bridge"],
    band_isle: ["heaven", 0.55],
    band_lair: ["mystic", 0.45, "grotto"],
  }),
  animations: effectSheets({
    btm_enter1: aura("jade", { size: 190 }),
    btm_enter2: aura("gold", { size: 190 }),
    btm_enter3: aura("red", { size: 190 }),
    btm_enter4: aura("violet", { size: 190 }),
    btm_enter5: aura("blue", { size: 190 }),
    btm_enter6: aura("cyan", { size: 190 }),
  }),
  sheets: {
    battleteam: {
      group: "screens",
      frames: {
        bt_green: lamp("#4eff28"),
        bt_black: lamp("#6b7280"),
        captain: medallion("crown", "", { tone: "gold", size: 40 }),
        btm_mode1: medallion("crossed-swords", "", { tone: "red" }),
        btm_mode2: medallion("stairs", "", { tone: "violet" }),
        btm_mode3: medallion("treasure-map", "", { tone: "jade" }),
        btm_mode4: medallion("star-swirl", "", { tone: "gold" }),
        btm_mode5: medallion("scroll-unfurled", "", { tone: "blue" }),
        btm_mode6: medallion("swap-bag", "", { tone: "orange" }),
        btm_place1: treasure("fruit-tree", "jade", { size: 132 }),
        btm_place2: treasure(gateway, "gold", { size: 132 }),
        btm_place3: treasure("anvil-impact", "red", { size: 132 }),
        btm_place4: treasure("paw", "violet", { size: 132 }),
        btm_place5: treasure("pagoda", "blue", { size: 132 }),
        btm_place6: treasure("junk", "cyan", { size: 132 }),
        [`beast_effect_${BeastEffect.DrawPrice}`]: medallion("two-coins", "", { tone: "gold", size: 56 }),
        [`beast_effect_${BeastEffect.Merit}`]: medallion("command-token", "", { tone: "violet", size: 56 }),
        beast_skill: medallion("paw", "", { tone: "gold" }),
        beast_target: medallion("on-target", "", { tone: "red" }),
      },
    },
  },
  json: {
    desc: {
      BAND_BEAST: [
        "任一成员都可用神兽灵果喂养护队神兽，神兽升级后全队受益。",
        "成员得到的四神精魄会自动归入战队，由队长点亮四神化形。",
        "化形每点亮一星，可多停留七日；到期后需重新点亮。",
      ].join("\n"),
    },
  },
  texts: {
    friend26_warband: "战队",
    band_title: "战队",
    band_hub: "灵岛",
    band_rank: "赛季榜",
    band_flags: "旗号",
    band_records: "战队纪事",
    band_packs: "战队礼包",
    band_beast: "护队神兽",
    band_beast_skill: "神兽技",
    band_beast_skin: "四神化形",
    band_beast_target: "目标",
    band_enter: "前往战队",
    band_opening_tasks: "入队准备",
    band_opening_desc: "独行虽快，结伴方远。四位道友可组成一支战队，共养神兽、同争赛季，一起踏遍山海。",
    band_found_desc: "为战队取一个响亮的名字，六个汉字以内。",
    band_invitations: "战队邀请",
    band_invited: "已邀请",
    band_applicants: "入队申请",
    band_no_applicants: "还没有人申请入队",
    band_chat: "私聊",
    band_member: "队员",
    band_profile: "查看资料",
    band_hand_over: "移交队长",
    band_hand_over_ask: "确定将队长之位移交给{}？",
    band_remove: "请离战队",
    band_remove_ask: "确定将{}请离战队？",
    band_leave: "离开战队",
    band_leave_ask: "确定离开战队？",
    band_dissolve_ask: "你是战队最后一名成员，离开后战队便会解散，所有积累都将不复存在。确定离开？",
    band_season_prize: "赛季头名奖励",
    band_grade: "战队{}级",
    band_grades: "战队等级",
    band_grade_reached: "已达成",
    band_merit_needed: "累计战功{}",
    band_merit_desc: "签到、纪事与各种战队玩法都能增加战功",
    band_badges: "队徽",
    band_deeds: "战队功绩",
    band_no_deeds: "还没有功绩。添一位队员、一同签到与出战，都会记在这里",
    band_news: "战队动态",
    band_grade_rewards: "等级奖励",
    band_grade_rewards_taken: "各级奖励均已领取",
    band_grade_rewards_hint: "神兽每升一级，每位成员都可领取一份奖励",
    band_skin_star: "点亮",
    band_skin_wear: "化形",
    band_skin_off: "恢复原形",
    band_skin_raised: "化形升星",
    eudemon_pao1: "有我守着，谁也别想欺负你们。",
    eudemon_pao2: "这身新模样，威风不威风？",
    eudemon_pao3: "四神之力，尽归战队！",
    eudemon_pao4: "吼——今天打哪一家？",
    eudemon_pao21: "青龙在天，风雨随行！",
    eudemon_pao22: "白虎一啸，百兽俯首！",
    eudemon_pao23: "朱雀展翼，万火来朝！",
    eudemon_pao24: "玄武坐镇，稳如泰山。",
    band_skin_days: "每点亮一星，可停留{}日",
    btm_place2: "神域远征",
    btm_place3: "黑心工坊",
    btm_place4: "护队神兽",
    eudemon_fourglod2: "神兽技",
    eudemon_fourglod3: "四神之佑",
    bt1: "创建战队",
    bt2: "加入战队",
    bt5: "请输入战队名字",
    bt13: "战队改名",
    bt14: "战队名字不能为空",
    bt15: "战队名字太长",
    bt17: "战队改名成功",
    bt33: "暂时没有可邀请的道友",
    bt36: "邀请道友",
    bt62_1: "战队积分达到{}方可上榜",
    bt119: "首个赛季即将开启，先召集同袍，备战天下！",
    bt206: "本赛季：{} 至 {}",
    bt302: "第{}天",
    bt901: "该名字含有不当内容，请换一个",
    btc7: "一个人走得快，一群人走得远！",
    btc8: "{}后开启",
    btc9: "战队由至多四名道友组成，可共养神兽、同争赛季。",
    btrc_1: "{}被{}请离了战队",
    btrc_2: "{}从{}手中接过队长之位",
    btrc_3: "战队更名为“{}”",
    btrc_4: "{}将护队神兽喂养至{}级",
    btrc_5: "{}创建了战队",
    btrc_6: "{}加入了战队",
    btrc_7: "{}离开了战队",
    campaign46: "邀请",
    gameset34: "确定",
    public242_1: "{} {}",
    revivie9: "{}级",
  },
});
