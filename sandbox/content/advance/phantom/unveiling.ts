/*
 * Makes the demons to be unsealed, the space behind them, and the transformation skill that they
 * strengthen. One loop over DEMONS and SPACE gives each an upgrade row, its trial tasks and a
 * portrait in two sizes, collected in `book`, `tasks` and `files`. The skill is built separately:
 * it has one level per demon, and each level links a skill row, a buff row and an attribute row by
 * a shared number. All of this runs as the module loads, and the export at the end gathers the
 * results.
 */
import { GODS_SPACE } from "@/advance/phantom/PhantomState";
import { phantomIcons, TRANSFORMATION_TITLE, UnveilEffect } from "@/advance/phantom/phantomArt";
import { PhantomJump, PhantomSwitch, PhantomTask, PhantomType } from "@/advance/phantom/protocol";
import { BuffClass, BuffEffectType, BuffPeriod, BuffScope, TriggerNode } from "@/battle/buffs/buffKinds";
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { BuffTemp, SkillTemp, TaskTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import type { Tone } from "../../art/color";
import { aura } from "../../art/effects/aura";
import { beam } from "../../art/effects/beam";
import { ringBurst } from "../../art/effects/ringBurst";
import { godsGate } from "../../art/emblems";
import { halo } from "../../art/gradients";
import { type Picture, picture, place, resized } from "../../art/picture";
import { skillIcon } from "../../art/recipes/skillIcon";
import { circle, times } from "../../art/svg";
import { titlePictures } from "../../battle/calledSkill";
import { ON_GROUND, shockwave } from "../../battle/effects/shapes";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import type { TaskGoal } from "../../guide/taskGoals";
import { barButtons } from "../../mainui/barButtons";
import { PLANE_CHAPTER } from "../../pve/godsPlane/plane";
import { defineHowTo } from "../../widgets/defineHowTo";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { demon } from "../../world/creatures/bipeds";
import { headless, nineHeaded } from "../../world/creatures/legends";
import { creatureStill } from "../../world/creatures/recipes";
import { crowned, haloed } from "../../world/creatures/regalia";
import { serpent } from "../../world/creatures/waterFolk";
import { itemOf, RowBook } from "../shared/RowBook";

/**
 * The skill type in the thousands, and 1 within it. `skillIdOf` joins it with a level, while the
 * icon and SKILL_INFO use it as it is.
 */
const TRANSFORMATION = SkillType.PhantomGod * 1000 + 1;
/**
 * The son type times ten is added to this, so the first demon's tasks start at 31111 and the
 * fourth's at 31141.
 */
const FIRST_TASK = 31101;
/**
 * Also the most tasks that one demon can have: an eleventh task of the first would get 31121, the
 * id of the second demon's first.
 */
const TASKS_PER_DEMON = 10;
/**
 * The buff of the transformation itself. Adding a level gives the bonus buff of that level, 31102
 * to 31105, and the same number is the key of its attributes.
 */
const TRANSFORM_BUFF = 31101;
/**
 * In milliseconds. The skill's description divides it by 1000 and so reads 12 seconds.
 */
const TRANSFORMED_MS = 12_000;
const GAUGE = 1000;
/**
 * Opens the unsealing, and sets the first demon's chapter task, which asks for passing this same
 * chapter.
 */
const DEMON_CHAPTER = 9;
const SPACE_CHAPTER = PLANE_CHAPTER + 1;

interface Demon {
  name: string;
  quality: number;
  desc: string;
  art: Picture;
  glow: number;
  attrs: AttrValues;
  /**
   * Their order fixes their ids and the list in `p5`, so a task put in the middle shifts the ids
   * of the later ones.
   */
  tasks: TaskGoal[];
}

/**
 * Rewards are written as item id, comma and count.
 */
const food = (count: number) => `${itemOf(PhantomType.grade)},${count}`;
const card = (sonType: number) => `${itemOf(PhantomType.card, sonType)},1`;
const kills = (mv: number, reward: string): TaskGoal => ({
  type: TaskCondition.KillMonsters,
  mv,
  de: `斩妖${mv}只，以血破印`,
  reward,
});
/**
 * `mv` is one more than the chapter that the text asks to pass: `chapter(14, …)` reads 第13关.
 */
const chapter = (mv: number, reward: string): TaskGoal => ({
  type: TaskCondition.Chapter,
  mv,
  de: `通过第${mv - 1}关`,
  reward,
});
/**
 * The only one of these goals with a `jid`, which links it to the page of the cards.
 */
const activeCards = (mv: number, reward: string): TaskGoal => ({
  type: PhantomTask.ActiveCards,
  mv,
  de: `激活${mv}位幻神`,
  jid: PhantomJump.cards,
  reward,
});

/**
 * The place in this list, from 1, is the demon's son type. Its length is also the number of skill
 * levels, so another demon brings another level with its buff and attributes. From the second on,
 * the active cards asked for are one fewer than the demon's number.
 */
const DEMONS: readonly Demon[] = [
  {
    name: "兵主·蚩尤",
    quality: 4,
    desc: "封印一破，「法天象地」从此归你所有",
    art: creatureStill(
      crowned(demon(0xc8483a, { arms: "axe", hair: 0x2c1c2c, cloth: 0xf0b040, bull: true }), 0xffc83c),
    ),
    glow: 0xff6a2c,
    attrs: { atk: 120, henshin_charge: 5 },
    tasks: [kills(20, food(30)), chapter(DEMON_CHAPTER + 1, card(1))],
  },
  {
    name: "九首·相柳",
    quality: 5,
    desc: "毒泽之主，解封后化身伤害更高",
    art: creatureStill(nineHeaded(0x3c9c7a, 0xd8ffb0, 0x9a5cf0)),
    glow: 0x3ce09c,
    attrs: { atk: 200, hp: 4000, henshin_charge: 1 },
    tasks: [kills(200, food(60)), activeCards(1, card(1)), chapter(14, card(2))],
  },
  {
    name: "不屈·刑天",
    quality: 6,
    desc: "断首犹战，解封后化身更为持久",
    art: creatureStill(haloed(headless(0xc88468, 0x5a3a4c), 0xffa03c)),
    glow: 0xffb43c,
    attrs: { atk: 320, def: 200, henshin_time: 1000 },
    tasks: [kills(500, food(100)), activeCards(2, card(2)), chapter(20, card(3))],
  },
  {
    name: "衔烛·烛龙",
    quality: 7,
    desc: "睁眼为昼，闭眼为夜，解封后聚魂更快",
    art: creatureStill(haloed(serpent(0xd8383c, 0xffe6a0, 0xffb43c), 0xff8a2c)),
    glow: 0xff4a3c,
    attrs: { atk: 480, hp: 9000, henshin_charge: 2 },
    tasks: [kills(1000, food(160)), activeCards(3, card(3)), chapter(28, card(4))],
  },
];

/**
 * Shaped like a demon so that the loop can treat it as one, but kept out of DEMONS: it adds no
 * skill level, and its son type is GODS_SPACE instead of a place in the list.
 */
const SPACE: Demon = {
  name: "诸神空间",
  quality: 8,
  desc: "四魔归位，诸神之门为你而开",
  art: godsGate,
  glow: 0xffe2a0,
  attrs: { atk: 800, hp: 16000, def: 400 },
  tasks: [activeCards(4, card(4)), chapter(SPACE_CHAPTER + 1, food(300))],
};

function portraitOf({ art, glow }: Demon): Picture {
  // Brings the longer side to 236, inside a glow 296 wide, and keeps the proportions. Art of 472
  // by 300 is halved, and smaller art is enlarged.
  const fitted = 236 / Math.max(art.width, art.height);
  return picture(300, 300, () => [circle(150, 150, 148, { fill: halo(glow, 0.8) }), place(art, 150, 154, fitted)]);
}

const book = new RowBook();
const tasks: TaskTemp[] = [];
const files: Record<string, Picture> = {};

for (const [index, one] of [...DEMONS, SPACE].entries()) {
  // SPACE is told apart by identity, so the loop must be given that very object and not a copy.
  const sonType = one === SPACE ? GODS_SPACE : index + 1;
  const id = { masType: PhantomType.mainSkill, sonType };
  const firstTask = FIRST_TASK + sonType * TASKS_PER_DEMON;
  // The row lists these ids in `p5`, and the tasks pushed below count from the same `firstTask`.
  // The two must stay in step, or the demon would point at tasks that are not its own.
  const ids = one.tasks.map((_, place) => firstTask + place);
  // With one grade there is one set of attributes. Only the first demon's row names the
  // transformation skill, at level 0; the others leave `skillid` undefined.
  book.addRow({
    ...id,
    maxgrade: 1,
    name: one.name,
    desc: one.desc,
    qua: one.quality,
    icon: sonType,
    attrid: book.addAttrs(id, [one.attrs]),
    skillid: sonType === 1 ? skillIdOf(TRANSFORMATION, 0) : undefined,
    p5: ids.join(),
  });
  const portrait = portraitOf(one);
  files[phantomIcons.getDemon(sonType)] = portrait;
  files[phantomIcons.getSmallDemon(sonType)] = resized(portrait, 96);
  // The goal is spread first, so the id and task type given here win over anything it carries.
  tasks.push(...one.tasks.map((goal, place) => ({ ...goal, tid: firstTask + place, tt: TaskType.GodDemon })));
}

/**
 * Spread into every buff below, so that the changed form and its bonus share one trigger, target
 * and base duration.
 */
const onSelf = {
  triggerNode: TriggerNode.BeforeAttack,
  scopeType: BuffScope.Self,
  pnltype: BuffClass.Helpful,
  periodType: BuffPeriod.Timed,
  periodValue: TRANSFORMED_MS,
};
const levels = times(DEMONS.length, (index) => index + 1);
/**
 * In per mille: level 1 gives 200, which is 20%, and level 4 gives 350. The buff text, the
 * attribute row and the skill's `damagep1` all take it from here, so they agree.
 */
const bonusOf = (level: number) => 150 + 50 * level;
/**
 * The form comes once and is the same at all levels, followed by one bonus per level. A bonus buff
 * uses its own id as `attrid`, which must match a key of `attrtemp` in the export.
 */
const buffs: BuffTemp[] = [
  { ...onSelf, id: TRANSFORM_BUFF, desc: "法天象地：化身幻神", type: BuffEffectType.Transform },
  ...levels.map((level) => ({
    ...onSelf,
    id: TRANSFORM_BUFF + level,
    desc: `幻神之力：伤害提高${bonusOf(level) / 10}%`,
    type: BuffEffectType.FlatAttrs,
    attrid: TRANSFORM_BUFF + level,
    longerBy: "henshin_time" as const,
  })),
];
/**
 * Each level casts two buffs, the common form and its own bonus: level 2 has `31101,31103`. The
 * `{}` stays in the description, and only the seconds are filled in here.
 */
const skills = levels.map(
  (level): SkillTemp => ({
    id: skillIdOf(TRANSFORMATION, level),
    name: "法天象地",
    mtype: SkillType.PhantomGod,
    icon: TRANSFORMATION,
    cd: 40,
    atkcount: 6,
    p1: GAUGE,
    damagep1: bonusOf(level),
    buff: `${TRANSFORM_BUFF},${TRANSFORM_BUFF + level}`,
    desc: `聚满神魂后化身幻神${TRANSFORMED_MS / 1000}秒，伤害提高{}%，并可施放上阵幻神的绝技。`,
  }),
);

const functions = defineFunctions([
  { id: PhantomSwitch.Demon, name: "神魔解封", opens: atChapter(DEMON_CHAPTER) },
  { id: PhantomSwitch.GodsSpace, name: "诸神空间", opens: atChapter(SPACE_CHAPTER) },
]);
const howTo = defineHowTo("phantom", "如何化身幻神", "orange", [
  ["crossed-swords", "完成试炼", "斩妖闯关，逐一击碎封印的锁链"],
  ["breaking-chain", "解封神魔", "锁链尽断，释放被镇压的力量"],
  ["sky-giant", "法天象地", "战斗中聚满神魂，点击技能化身幻神"],
]);
/**
 * Its `y` is a default: the descent spreads this and then sets -70, while the burst keeps -90.
 */
const light = (tone: Tone) => ({ frames: beam(tone, { width: 150, height: 300 }), y: -90 });

const button = barButtons("top", {
  phantom_demon: { art: ["breaking-chain", "神魔", "red"], index: 40, chapter: 12 },
});

/**
 * The name `phd_descend` occurs twice, as the skill's `cast` and as the key of its animation, and
 * both have to match. The same goes for the numbers in `attrtemp` and the `attrid` of the buffs.
 */
export default defineContent(button, howTo, functions, book.content, {
  texts: {
    phantom_transformation: "法天象地",
    phantom_sealed: "封印中",
    phantom_sealed_hint: "解封神魔后获得",
    phantom_demon_title: "神魔解封",
    phantom_space_title: "诸神空间",
    phantom_gallery_title: "神魔图录",
    phantom_act_title: "幻神降世",
    phantom_demon_link: "神魔解封",
    phantom_tasks_first: "先完成全部试炼并领取奖励，方可解封",
    phantom_unveil: "解 封",
    phantom_unveiled: "已解封",
    phantom_go: "前往解封",
    phantom_go_demon: "挑战封印",
    attr30: "变身增伤",
  },
  tables: {
    attrtemp: Object.fromEntries(levels.map((level) => [TRANSFORM_BUFF + level, { dmgup: bonusOf(level) }])),
    bufftemp: rowsBy("id", buffs),
    skilltemp: rowsBy("id", skills),
    tasktemp: rowsBy("tid", tasks),
  },
  json: { output: { [PhantomJump.demon]: "神魔解封" } },
  staticData: {
    SKILL_INFO: {
      [TRANSFORMATION]: {
        action: "aII",
        cast: "phd_descend",
        bruise: "hit_flame",
        bruiseDelay: 300,
        atkrange: 280,
        shakeRate: 100,
        shakeRange: 5,
        shakeTime: 320,
      },
    },
  },
  files: {
    ...files,
    ...titlePictures(TRANSFORMATION_TITLE, "法天象地", "sky-giant", "orange"),
    [IconManager.getSkillIconByIcon(TRANSFORMATION)]: skillIcon("sky-giant", "orange"),
  },
  animations: effectSheets({
    phd_descend: {
      ftime: 55,
      layers: [
        { frames: shockwave("orange", 320), ...ON_GROUND },
        { ...light("gold"), y: -70 },
        ringBurst("orange", { size: 240 }),
      ],
    },
    [UnveilEffect.burst]: { ftime: 70, layers: [light("orange"), ringBurst("gold", { size: 380 })] },
    [UnveilEffect.aura]: { ftime: 90, layers: [aura("orange", { size: 330 })] },
  }),
});
