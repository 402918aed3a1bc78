/*
 * Gathers what the growth pages have in common: icon frames, skill ribbons, a card frame,
 * backdrops, looping effects and texts. The pictures are first collected in records keyed by frame
 * name, and the `defineContent` call at the end files them under their sheets, images, files and
 * animations. Many names and sizes come from constants imported from the client code, so that what
 * is drawn here matches what is asked for there. The text helpers only wrap words in colour markup
 * and leave the placeholders to be filled later.
 */
import type { Tone } from "@sandbox/content/art/color";
import { animateSquare, swell } from "@sandbox/content/art/effects/animate";
import { borderSweep } from "@sandbox/content/art/effects/borderSweep";
import { halo } from "@sandbox/content/art/gradients";
import { glint } from "@sandbox/content/art/ornaments";
import type { Picture } from "@sandbox/content/art/picture";
import { backdrop, type Mood } from "@sandbox/content/art/recipes/backdrop";
import { ribbon } from "@sandbox/content/art/recipes/badge";
import { cardFrame } from "@sandbox/content/art/recipes/card";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { skillIcon } from "@sandbox/content/art/recipes/skillIcon";
import { circle, path } from "@sandbox/content/art/svg";
import { defineContent } from "@sandbox/content/build/defineContent";
import { effectSheets } from "@sandbox/content/widgets/effects/effectSheets";
import { sheen } from "@sandbox/content/widgets/effects/lights";
import type { AdvanceArtName, SkillKind } from "@/advance/shared/advanceArt";
import { CARD_FRAME, FetterEffect } from "@/advance/shared/advanceArt";
import { AWAKE_MOON } from "@/advance/shared/awakeMoon";
import { PLAIN_QUALITY } from "@/core/goods/qualities";
import { IconManager } from "@/core/resources/IconManager";
import { SCREENS_GROUP, SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { CardKind } from "./CardSystemRecipe";
import { FETTER_SKILL_ICON } from "./cardRows";
import { GODWARE_KIND } from "./godwareSource";

/**
 * The key type is built from `AdvanceArtName`, so a name added there without a picture here, or a
 * misspelt key, fails to compile. The keys are used unchanged as frame names in the `advance`
 * sheet.
 */
const frames: Record<`advance_${AdvanceArtName}`, Picture> = {
  advance_attrs: goodsIcon("scroll-unfurled"),
  advance_pill: goodsIcon("cauldron"),
  advance_wear: goodsIcon("magic-swirl"),
  advance_fetter: goodsIcon("linked-rings"),
  advance_suit: goodsIcon("hanfu"),
  advance_show: goodsIcon("chat-bubble"),
  advance_pack: goodsIcon("present"),
  advance_inherit: goodsIcon("tied-scroll"),
  advance_story: goodsIcon("scroll-brush"),
  advance_awake: goodsIcon("moon", "violet"),
  advance_spare: goodsIcon("card-pick"),
  advance_star: goodsIcon("round-star"),
  advance_fight: goodsIcon("crossed-swords"),
};

/**
 * Typed by `SkillKind`, so a new kind needs its word and tone here before this compiles.
 */
const SKILL_KINDS: Record<SkillKind, [word: string, tone: Tone]> = {
  zd: ["主动", "red"],
  cf: ["触发", "violet"],
  bd: ["被动", "jade"],
};
/**
 * Pairs of frame name and picture, turned into a record where the `game` sheet is defined: the
 * kind `zd` gives the frame `game_zd_skillicon`, a red ribbon.
 */
const skillKinds = Object.entries(SKILL_KINDS).map(([kind, [word, tone]]) => [
  `game_${kind}_skillicon`,
  ribbon(word, tone, 26),
]);

/**
 * Kept apart from `frames`, whose key type admits only names that begin with `advance_`; the two
 * are spread together into one sheet. The size comes from `CARD_FRAME`, so a change there also
 * changes the picture.
 */
const cardFrames = { card_frame: cardFrame(PLAIN_QUALITY, CARD_FRAME.width, CARD_FRAME.height) };

/**
 * The shared backdrops differ by mood alone. They have the height of those in `gradeArtOf`, but
 * another `dim`, and no seed taken from a system's name.
 */
const scene = (mood: Mood) => backdrop(mood, { height: 756, dim: 0.85, pagoda: false, orb: false });

/** A crescent that breathes, with a spark that runs down its edge. Loops. */
const moon = animateSquare(48, 12, (time) => [
  circle(0, 0, 34 + 12 * swell(time), { fill: halo(0xffd87a, 0.5) }),
  path("M12-38A38 38 0 1 0 12 38A44 44 0 0 1 12-38Z", { fill: 0xffdc6a, stroke: 0x8a5410, strokeWidth: 5 }),
  glint(-22 - 12 * swell(time), -34 + 68 * time, 26 * swell(time), 0xffffff),
]);

/**
 * The argument may hold placeholders, which stay in the text: `green("+{}")` colours the plus sign
 * together with the number that is filled in later.
 */
const green = (text: string) => `<font color=#41ff28>${text}</font>`;
/**
 * Can also wrap a whole line with several placeholders, as in `swa15`, where all four end up
 * inside the grey.
 */
const grey = (text: string) => `<font color=#989898>${text}</font>`;
/**
 * Brings three placeholders of its own: a colour, then the two numbers around the slash. They come
 * after those of the text before it, so `fetter4` takes four values, the name first, and `trump05`
 * takes five. Whoever fills such a text has to pass the colour just before the two numbers.
 */
const COUNT = "<font color={}>（{}/{}）</font>";

/**
 * The placeholders in the texts carry no numbers, so a new wording has to keep their count and
 * order, or values land in the wrong place. Some keys are computed: the two godware kinds,
 * `GODWARE_KIND` and `CardKind.OwnedOnly`, get the same tab title, and a change of either constant
 * moves its key along. The icon in `files` goes by `FETTER_SKILL_ICON`, the number that
 * `fetterGift` writes into each fetter's skill, so one picture serves them all.
 */
export default defineContent({
  sheets: {
    advance: { group: SCREENS_GROUP, frames: { ...frames, ...cardFrames } },
    game: { group: SECOND_WAVE_GROUP, frames: Object.fromEntries(skillKinds) },
  },
  images: {
    "trump_bg2.jpg": scene("night"),
    "trump_bg4.jpg": scene("mystic"),
    "trump_bg5.jpg": scene("inferno"),
    "trump_bg6.jpg": scene("dusk"),
  },
  files: { [IconManager.getSkillIconByIcon(FETTER_SKILL_ICON)]: skillIcon("crossed-swords", "red") },
  animations: effectSheets({
    [FetterEffect.Frame]: borderSweep("gold", { width: 84, height: 84 }),
    [FetterEffect.Name]: sheen(150, 32),
    [AWAKE_MOON]: { layers: [{ frames: moon, sx: 0.5, sy: 0.5 }] },
  }),
  texts: {
    advance_tab_grade: "进阶",
    advance_tab_cards: "幻化",
    advance_tab_fetters: "羁绊",
    advance_attrs: "属性",
    advance_wear: "幻化",
    advance_worn: "幻化中",
    advance_pills: "丹药",
    advance_show: "炫耀",
    advance_pack: "礼包",
    advance_story: "宿缘",
    advance_ok: "确定",
    advance_power: `战力 ${green("+{}")}`,
    advance_dimmed: grey("{}"),
    advance_unknown: "暂时无法进行此操作",
    advance_star_condition: "指定外观达到{}星",
    public012: "激活",
    public014: "已满级",
    public088: "进阶",
    public105: "{}级",
    414: `拥有：${green("{}")}`,

    // The grade track
    store088: "一键进阶",
    advance_step: "{}阶",
    advance_inactive: "未激活",
    advance_activated: "激活成功",
    advance_stepped_up: "进阶成功",
    advance_needs_star: "已达当前星级的上限，请先升星",
    advance_skill: "技能",
    advance_skill_allowed: "可升至{}级",
    advance_skill_up: "升级",
    advance_talent: "天赋",
    advance_learn: "领悟",
    advance_learnt: "已领悟",
    advance_not_learnt: "未领悟",
    advance_cast: "施放等级",
    advance_effect: "效果",
    advance_next_effect: "下级效果",
    advance_levels: "各级效果",
    skilldesc16: "冷却时间",
    skilldesc102: "{}秒",
    advance_attr_gain: "属性加成",
    pinion24: "<font color={}>{}级：{}</font>",
    public247: "前往<u>{}</u>",
    trump16: "{}阶解锁",
    shikigami41: "已达最高等级",

    // Cards
    upgradecard2: "典藏",
    upgradecard3: "尊享",
    [`upgradecard${GODWARE_KIND}`]: "天宫",
    [`upgradecard${CardKind.OwnedOnly}`]: "天宫",
    upgradecard998: "限定",
    upgradecard999: "专属",
    advance_special: "特殊效果",
    advance_not_active: "尚未激活",
    advance_gift_taken: "激活奖励已领取",
    public274: grey("{}（{}星解锁）"),
    imm21: "已满星",
    public223: "已达最高星级",
    public262: "此传说外观已臻圆满",
    treasure_2_6: "已满星，多余的卡片可用于觉醒",
    shikigami158: "是否消耗<font color={}>{}</font>×{}，代替不足的<font color={}>{}</font>？",
    chat134: "是否将它展示到聊天频道？",
    lottery53: "已展示到聊天频道",
    platform7: "展示过于频繁，请稍后再试",

    // Sets
    advance_part: "部件",
    public008: "升级",
    skill079: "升级成功",
    saft3: "套装效果",
    saft4: "已集齐：{}/{}",
    advance_suit_member: "{}{}星",
    shikigami06: "请先激活对应的式神",

    // Pills
    pinion29: `已服用：${green("{}/{}")}`,
    pinion30: "当前加成",
    pinion31: "一键使用",
    pinion32: "服用数量已达上限",
    advance_pill_room: "服用上限",
    advance_pill_full: "已达上限",
    advance_pill_later: "升星后方可服用",
    advance_pool_room: `每颗星使上限${green("+{}")}，现有{}星`,
    advance_talent_line: "{}：{}",
    advance_passives: "天赋与特殊效果",
    swa2: "达到{}星后开启",
    swa9: "服用成功",
    swa11: "达到{}星后可服用更多丹药",
    swa14: `{}星：可服用${green("{}")}颗`,
    swa15: grey("{}星：可服用{}颗（{}/{}）"),
    trump17: "暂时不能服用这种丹药",

    // Awakening
    fetter1: "觉醒",
    advance_awake_closed: "满星后方可觉醒",
    advance_awake_done: "觉醒成功",
    advance_awake_level: "觉醒{}重",
    advance_all_stars: "满星",
    advance_awake_cost: "觉醒消耗",
    fightingwin006: "觉醒奖励",
    advance_awake_need: `<font color={}>多余的{}卡片</font>${COUNT}`,
    advance_awake_hint: "优先消耗已满星者的卡片，不足时以{}代替",
    advance_awake_substitute: "是否消耗{}，代替不足的卡片来觉醒？",
    advance_awake_spares: "已满星者的卡片可用于觉醒",

    // Fetters
    fetter2: "技能预览",
    fetter4: `{}：全部成员觉醒${COUNT}`,
    fetter5: "羁绊技能",
    fetter6: "激活效果",
    trump05: `{}·{}重：点亮全部成员${COUNT}`,
    advance_fetter_stars: `{}：集齐全部{}星成员${COUNT}`,
    advance_fetter_rate: "对首领伤害",
    advance_stars: "{}星",
    advance_light_up: "点击点亮",
    advance_lit: "已点亮",
    advance_awakened: "已觉醒",
    advance_not_awakened: "未觉醒",
    public091: "已达最高等级",
    public113: "尚未满足条件",
  },
});
