/*
 * Scripts the prologue: the hero fights a band of imps, meets the silencer, calls two spirits,
 * sees the song shattered and falls from the mountain. The steps are the backbone; they refer to
 * meetings by number, to stories by name and to goods and skills by id. The same constants file
 * the pictures, sheets and rows at the end, so each reference has its content. Steps, meetings and
 * skill shows travel inside the map's data, while stories, goods and files are handed over beside
 * it.
 */
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillIdOf } from "@/battle/records/skillTables";
import { FightEffects } from "@/battle/visuals/FightEffects";
import { skillNameImage } from "@/battle/visuals/fightArt";
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import {
  type CallRequest,
  OPENING_DONE,
  OPENING_MAP,
  OpeningEffect,
  type ScriptedContent,
  type ScriptNode,
  Speaker,
} from "@/guide/opening/script";
import { getStoryTxt, StoryNodeType } from "@/guide/story/StoryNode";
import { HidePart } from "@/world/avatar/FigureUtils";
import { SceneType } from "@/world/map/rules";
import { aura } from "../art/effects/aura";
import { ringBurst } from "../art/effects/ringBurst";
import { emblem } from "../art/icon";
import { picture } from "../art/picture";
import { ribbon } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { InlaidSkill } from "../battle/sampleSkills";
import { skillBust } from "../battle/skillBust";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { effectSheets } from "../widgets/effects/effectSheets";
import { creaturePortrait, creatureSheets } from "../world/creatures/recipes";
import { MONSTERS, SILENCER } from "../world/creatures/roster";
import { joinSheets } from "../world/figureSheets";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { TERRACE } from "../world/maps/paint/terrace";
import { CAST, FIRE_SPIRIT, FROST_SPIRIT } from "./story/cast";
import { narrate, talk } from "./story/script";

/**
 * A spirit's name here has four uses: its model in the script, the title of its skill show, the
 * picture of the skill's name and its creature sheets.
 */
const Model = { silencer: SILENCER.model, fire: "opening_fire", frost: "opening_frost" };
/**
 * The id ties the dropitem step to the goods defined below, which give it a name and a picture.
 */
const TORN_SCORE = 330707001;
/**
 * Both spirits cast this one skill, and the skilltemp row at the end is built with the same id.
 * Their casts differ in the spirit's number and in eff.
 */
const SPIRIT_SKILL = skillIdOf(SkillType.Shikigami * 1000 + 901, 1);
const ENTRANCE = { showeff: FightEffects.SHOW_EFFECT, showdelay: 300 };
/**
 * One object shared by both spirits, so a change here reaches both alike.
 */
const SPIRIT_ATTR = { shikigami_atk: 20_000 };
/**
 * Numbered from 1, because steps that name no meeting are given the id 0.
 */
const Meeting = { Imps: 1, Silencer: 2 };
const Spirit = { Fire: 1, Frost: 2 };

/**
 * Places are offsets from the terrace, so the whole scene moves along if TERRACE does. For
 * instance, spot(-140, 50) takes 140 off its x and adds 50 to its y.
 */
const spot = (x: number, y: number) => ({ x: TERRACE.x + x, y: TERRACE.y + y });
const { imp } = MONSTERS;

/**
 * Keyed by the numbers that the steps carry as their id. Each imp gets a path of a single place
 * and 9000 hp; the silencer is the one monster marked as a boss.
 */
const nodes: Record<number, ScriptedContent> = {
  [Meeting.Imps]: {
    name: imp.name,
    monsters: [spot(-30, 40), spot(10, -40), spot(20, 110), spot(70, 30)].map((place) => ({
      model: imp.model,
      paths: [place],
      attr: { hp: 9000 },
    })),
  },
  [Meeting.Silencer]: {
    name: CAST.silencer.name,
    monsters: [
      {
        isboss: true,
        model: Model.silencer,
        icon: SILENCER.icon,
        hpc: 30,
        paths: [spot(130, 20)],
        attr: { hp: 400_000, atk: 90_000 },
      },
    ],
  },
};

/**
 * Order and repeats are kept: swords, flame, swords gives three ids, of which the first and the
 * last are the same.
 */
const skills = (...families: number[]) => families.map((family) => skillIdOf(family, 1));
/**
 * eff counts from 0 where spirits count from 1: Fire gives 0 and Frost gives 1, the places of
 * their entries in skillShows. Spirit and skillShows therefore have to keep the same order.
 */
const spiritCasts = (spirit: number) => ({ sjskill: spirit, sid: SPIRIT_SKILL, eff: spirit - 1 });
const lantern: CallRequest = ["c", "lantern_spirit", 3000];
/**
 * The bustEff step asks for this name, and the skeleton at the end is filed under it through
 * getBonesByName.
 */
const SWORD_BUST = "skill_bust_swords";
/** Worn by whoever still guards the song. */
const HERO_TITLE = 307_001;
/**
 * The flags are joined with a bitwise or, so one number stands for body, mount and wings together.
 */
const SWORD_ALONE = HidePart.Body | HidePart.Mount | HidePart.Wing;

/**
 * The order matters. Skills are set before the fighting that follows them, the spirits are brought
 * in by sj before they cast, and the torn score drops before it is picked up. OPENING_DONE comes
 * at the very end, after the last story. Each story name here has to be a key of stories.
 */
const steps: Partial<ScriptNode>[] = [
  { playerattr: { hp: 400_000, atk: 60_000 }, next: true },
  { story: "opening_prologue" },
  { skills: skills(InlaidSkill.flame, InlaidSkill.thunder), next: true },
  { id: Meeting.Imps, startRun: true, paths: [spot(-140, 50)] },
  { atk: true },
  { wait: 700 },

  { id: Meeting.Silencer, pauseRun: true, bossmaxdam: 18_000, movec: spot(-50, 20), delay: 700 },
  { story: "opening_silencer" },
  { lockc: true, next: true },
  { skills: skills(InlaidSkill.frost, InlaidSkill.thunder), next: true },
  { startRun: true, atkboss: true, next: true },
  { atk: true, wait: 2500 },
  {
    pauseRun: true,
    chatpop: Speaker.Boss,
    predata: "守歌人，就只有这点声响？",
    voice: SoundIds.long_kaichan2,
    delay: 1600,
  },

  { popup: "NewbieCallFrame", predata: lantern },
  {
    sj: [
      { i: Spirit.Fire, n: "赤翎", m: Model.fire, attr: SPIRIT_ATTR, ...ENTRANCE, ...spot(-110, -50) },
      { i: Spirit.Frost, n: "霜鳞", m: Model.frost, attr: SPIRIT_ATTR, ...ENTRANCE, ...spot(-100, 130) },
    ],
  },
  { startRun: true, atkboss: true, next: true },
  { chatpop: Speaker.Player, predata: "赤翎、霜鳞，随我一战！", voice: SoundIds.zhujiao_kaichang3, next: true },
  spiritCasts(Spirit.Fire),
  spiritCasts(Spirit.Frost),
  { skills: skills(InlaidSkill.swords, InlaidSkill.flame, InlaidSkill.swords), next: true },
  { bustEff: SWORD_BUST, next: true },
  { atk: true, wait: 2200 },

  { pauseRun: true, story: "opening_shatter" },
  { dropitem: [{ id: TORN_SCORE, count: 5 }] },
  { retreat: true },
  { figure: [{ name: "云岫剑", flag: SWORD_ALONE, ax: 126, offy: -230, delay: 200 }], next: true },
  { pickup: { delay: 1800 } },
  { story: "opening_fall" },
  { progress: OPENING_DONE },
];

/**
 * The keys serve twice: opening_fall lists them as its txts, and files holds a lettered picture
 * for each. A line added here gets both, in the order written.
 */
const PARTING_WORDS = { parting_1: "歌可碎，不可绝。", parting_2: "带上剑，把五音找回来。" };

/**
 * One entry for each of the four story steps, under the same name. The first node of opening_fall
 * is written out, as its txts are names of pictures; the other nodes are built from the words
 * themselves by narrate and talk.
 */
const stories = {
  opening_prologue: [narrate("云岫山有一曲长歌，", "歌在，则万魔不醒。", "今夜，歌停了。")],
  opening_silencer: [
    talk(
      ["silencer", "一千年了。本君要这天下，再没有一点声音。", SoundIds.long_kaichan1],
      ["hero", "守歌人还剩一个。你过不去。", SoundIds.zhujiao_kaichang1],
    ),
  ],
  opening_shatter: [
    talk(
      ["silencer", "好剑。可惜本君要斩的不是你，是这卷歌谱！", SoundIds.long_kaichan3],
      ["hero", "长歌碎了……我以一身修为，护住残谱！", SoundIds.zhujiao_kaichang2],
    ),
  ],
  opening_fall: [
    { type: StoryNodeType.Talk, role: "master", txts: Object.keys(PARTING_WORDS) },
    talk(["xiu", "山要塌啦，快跳上来！我叫小岫，是这山里的一朵云，我给你带路！"]),
    narrate("修为散尽，羽翼成灰。", "一朵云把你送到了山下的竹林，", "长歌，要从第一个音唱起。"),
  ],
};

/**
 * The action, timing and shaking that both shows share. Each show adds its title, its kind of
 * attack and its two effects.
 */
const spiritShow = { action: "a", bruiseDelay: 260, shakeRate: 100, shakeRange: 4, shakeTime: 240 };
/**
 * The title is the spirit's model name, and the lettering of the skill's name is filed under that
 * same name.
 */
const skillShows: SkillShow[] = [
  { ...spiritShow, title: Model.fire, atktype: "shoot", attack: "skill_flame", bruise: "hit_flame" },
  { ...spiritShow, title: Model.frost, atktype: "impale", attack: "skill_frost", bruise: "hit_frost" },
];

const recipe = arena(OPENING_MAP, SceneType.Newbie, "云岫绝顶", ArenaMap.Boss);
/**
 * The step is spread over the 0, so the two steps that open a meeting keep their own id.
 */
const script = steps.map((step): ScriptNode => ({ id: 0, ...step }));
/**
 * The recipe's data is spread once more inside, or the arena's own data would be lost when the
 * script is added. exit and cox stand after that spread, so they win over the recipe's values.
 */
const map = mapContent({
  ...recipe,
  data: { ...recipe.data, exit: false, cox: -70, opening: { script, nodes, skillShows } },
});
const goods = defineGoods([
  {
    tid: TORN_SCORE,
    name: "长歌残谱",
    qua: 5,
    desc: "被噬音魔君斩碎的歌谱。",
    art: goodsIcon("scroll-unfurled", "gold", { mark: "谱" }),
  },
]);

/**
 * Several ids here have a partner above. SILENCER.icon is set in the meeting and files the
 * portrait, and HERO_TITLE is the new player's title and files the ribbon. Changing one side alone
 * would part the reference from its picture.
 */
export default defineContent(map, goods, {
  texts: { opening_skip: "跳过序章", opening_call: "点亮唤灵灯" },
  json: { story_data: stories },
  tables: {
    skilltemp: rowsBy("id", [{ id: SPIRIT_SKILL, name: "灵鸣", mtype: SkillType.Shikigami, damagep1: 6000 }]),
  },
  staticData: { NEW_PLAYER_APPELL: HERO_TITLE },
  skeletons: {
    [IconManager.getBonesByName(SWORD_BUST)]: skillBust(
      "万剑归宗",
      "gold",
      picture(200, 200, () => emblem("sword-array", 100, 100, 196)),
    ),
  },
  files: {
    [IconManager.getAppellIconById(HERO_TITLE)]: ribbon("守歌人", "gold"),
    [IconManager.getBossHeadIconById(SILENCER.icon)]: creaturePortrait(SILENCER.creature),
    [skillNameImage(Model.fire)]: lettering("赤羽流火", { size: 26, tone: "orange" }),
    [skillNameImage(Model.frost)]: lettering("霜鳞凝锋", { size: 26, tone: "cyan" }),
    ...Object.fromEntries(
      Object.entries(PARTING_WORDS).map(([name, words]) => [getStoryTxt(name), lettering(words, { size: 36 })]),
    ),
  },
  animations: {
    ...joinSheets(
      creatureSheets(Model.silencer, SILENCER.creature, SILENCER.scale),
      creatureSheets(Model.fire, FIRE_SPIRIT),
      creatureSheets(Model.frost, FROST_SPIRIT),
    ),
    ...effectSheets({
      [OpeningEffect.Glow]: { layers: [{ frames: aura("gold", { size: 192 }), sx: 2, sy: 2 }] },
      [OpeningEffect.Reveal]: { layers: [{ frames: ringBurst("gold", { size: 160 }), sx: 2.4, sy: 2.4 }] },
    }),
  },
});
