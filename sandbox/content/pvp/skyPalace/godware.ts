/*
 * Builds an upgradeable godware for each palace seat, with its upgrade row, food item, passive
 * skills, pictures and texts. A table describes the seats, and one loop turns each entry into all
 * of these, adding them to a shared book, a list of skills and a record of texts. The export reads
 * those three, so it has to come after the loop. The same figures give both the skill's attributes
 * and the words describing them, which keeps the two in agreement.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { cardSystemIcons } from "@/advance/shared/icons";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { SkillType } from "@/battle/records/SkillType";
import { childSystem } from "@/child/model/childSystems";
import type { SkillTemp } from "@/core/config/rows";
import { godwareSkillIcon } from "@/pvp/skyPalace/godware/godwareArt";
import { godwareJump } from "@/pvp/skyPalace/godware/protocol";
import { godwareSwitch } from "@/pvp/skyPalace/godware/rules";
import { PALACE_JUMP, PALACE_SHOP_JUMP, SEATS, Seat } from "@/pvp/skyPalace/palace";
import { SkgmType } from "@/shikigami/model/protocol";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { emblem, type Subject } from "../../art/icon";
import { picture, place } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { skillIcon } from "../../art/recipes/skillIcon";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { showLine } from "../../social/chat/showLine";
import { PALACE_CHAPTER } from "./chapters";
import { ironBar } from "./ironBar";

const TOP_GRADE = 30;
const EXP_BASE = 30;
const VETERAN_FOOD = 12;
/**
 * Seat 1 has its block at 32300100: its first effects are 32300101 to 32300103 and its second
 * 32300151 to 32300153. Each half of a block has room for fifty levels.
 */
const FIRST_SKILL = 32_300_000;
const SKILL_BLOCK = 100;
/** Where the second effects of a skill's levels begin. */
const SECOND_EFFECTS = 50;
/** The powers that awaken the levels of a skill: for the throne all power, for the other seats that of their kind. */
const POWERS = { all: [1_000_000, 5_000_000, 10_000_000], own: [50_000, 120_000, 200_000] };

/**
 * Drawn once and placed in the picture of each seat below.
 */
const HOW_TO_ADVANCE = lettering("供奉神器\n即可进阶", { size: 26 });

/**
 * The gain is step times the level, so a step of 300 gives 300, 600 and 900. The words are what
 * players read and attr is what is granted, so both must name the same attribute.
 */
type Effect = readonly [words: string, attr: "atk" | "def" | "hp" | "hit" | "dodge" | "crit", step: number];

interface Godware {
  /** The card whose look it is: the last of its system. */
  card: readonly [masType: number, sonType: number];
  /**
   * The name of the item offered to the godware. It also goes into the seat's lxsq30 text.
   */
  food: string;
  sign: Subject;
  tone: Tone;
  /** The two things that its skill strengthens, and by how much at each level. */
  skill: readonly [Effect, Effect];
  skillSign: string;
  /**
   * Words for the power that is measured, set into the awakening text. They should fit the
   * thresholds chosen for the seat: total power for the emperor, one kind for the others.
   */
  power: string;
}

/**
 * The Record type makes a seat without an entry a type error. The order within a skill counts: the
 * first effect takes the lower ids and the second those from the middle of the block.
 */
const GODWARES: Record<Seat, Godware> = {
  [Seat.Emperor]: {
    card: [SkgmType.Card, 16],
    food: "天帝香",
    sign: "candle-flame",
    tone: "gold",
    skill: [
      ["攻击", "atk", 300],
      ["生命", "hp", 3000],
    ],
    skillSign: "imperial-crown",
    power: "总战力",
  },
  [Seat.War]: {
    card: [talismanSystem.types.card, 5],
    food: "战魂砂",
    sign: "powder",
    tone: "red",
    skill: [
      ["暴击", "crit", 120],
      ["攻击", "atk", 60],
    ],
    skillSign: "sword-clash",
    power: "坐骑、剑意与法器战力",
  },
  [Seat.Mine]: {
    card: [wingSystem.types.card, 5],
    food: "玄晶屑",
    sign: "crystal-shine",
    tone: "cyan",
    skill: [
      ["闪避", "dodge", 120],
      ["生命", "hp", 1200],
    ],
    skillSign: "boots",
    power: "仙翼战力",
  },
  [Seat.GuildWar]: {
    card: [artifactSystem.types.card, 5],
    food: "万宗铁",
    sign: ironBar,
    tone: "jade",
    skill: [
      ["命中", "hit", 120],
      ["攻击", "atk", 60],
    ],
    skillSign: "bullseye",
    power: "神兵战力",
  },
  [Seat.GuildBoss]: {
    card: [childSystem.types.card, 7],
    food: "伏魔符",
    sign: "tied-scroll",
    tone: "blue",
    skill: [
      ["防御", "def", 160],
      ["生命", "hp", 1200],
    ],
    skillSign: "bordered-shield",
    power: "仙童战力",
  },
  [Seat.Team]: {
    card: [phantomSystem.types.card, 5],
    food: "御天珠",
    sign: "dragon-orb",
    tone: "pink",
    skill: [
      ["生命", "hp", 6000],
      ["防御", "def", 30],
    ],
    skillSign: "crowned-heart",
    power: "幻神战力",
  },
};

const book = new RowBook();
const skills: SkillTemp[] = [];
const texts: Record<string, string> = {};
for (const seat of SEATS) {
  const { card, food, sign, tone, skill, skillSign, power } = GODWARES[seat];
  const id = { masType: UpgradeType.Godware, sonType: seat };
  // The treasury shop finds its goods with the same call, so what it sells is this very food.
  const tid = itemOf(id.masType, seat);
  const levels = seat === Seat.Emperor ? POWERS.all : POWERS.own;
  // The base itself has no skill row; level 1 is the base plus 1. The same holds for p4.
  const skillid = FIRST_SKILL + seat * SKILL_BLOCK;
  const p4 = skillid + SECOND_EFFECTS;
  // Within this loop, place is the position of the effect, 0 or 1, and hides the drawing function
  // of that name, which the picture further down uses.
  for (const [place, [words, , step]] of skill.entries()) {
    // Just the position is needed here, as the level; the thresholds themselves go into p5.
    for (const [index] of levels.entries()) {
      const desc = `${place === 0 ? "神器护主" : "威加四方"}，${words}提升${step * (index + 1)}点`;
      skills.push({ id: (place === 0 ? skillid : p4) + index + 1, name: "神器之威", mtype: SkillType.Passive, desc });
    }
  }
  // The attributes of level 2 for the emperor come out as atk 600 and hp 6000. They are gathered
  // by attribute name, so a skill whose two effects shared one would keep just the second.
  book.addRow({
    ...id,
    icon: seat,
    qua: 8,
    maxgrade: TOP_GRADE,
    fp: EXP_BASE,
    cost: `${tid},1`,
    skillid,
    p2: card[0],
    p3: card[1],
    p4,
    p5: levels.join(),
    attrid: book.addAttrs(id, [basicAttrs(40)]),
    attrid2: book.addAttrs(
      id,
      levels.map((_, index) => Object.fromEntries(skill.map(([, attr, step]) => [attr, step * (index + 1)]))),
      1,
    ),
  });
  book.goods.push({
    tid,
    name: food,
    qua: 6,
    art: goodsIcon(sign, tone, { precious: true }),
    desc: "供奉天宫神器所用，可提升其等阶。",
    surplus: 20,
    jumpid: `${PALACE_JUMP},${PALACE_SHOP_JUMP}`,
    fucjumpid: godwareJump(seat),
  });
  book.files[godwareSkillIcon(seat)] = skillIcon(skillSign, tone);
  book.files[cardSystemIcons.getLxGodwareAdvImg(seat)] = picture(140, 182, () => [
    emblem(sign, 70, 68, 84, tone),
    place(HOW_TO_ADVANCE, 70, 148),
  ]);
  // The seat and its power are filled in now, while the empty braces stay in the text for the
  // threshold.
  texts[`lxsq16_${seat}`] = `登临宝座且${power}达到{}`;
  texts[`lxsq23_${seat}`] = "已觉醒";
}

const functions = defineFunctions(
  SEATS.map((seat) => ({ id: godwareSwitch(seat), name: "天宫神器", opens: atChapter(PALACE_CHAPTER + 2) })),
);

/**
 * The veteran goods are read from the foods the loop has pushed, twelve of each, so a new seat
 * joins them by itself.
 */
export default defineContent(functions, book.content, {
  tables: {
    skilltemp: rowsBy("id", skills),
  },
  config: { VETERAN_GODWARE_GOODS: book.goods.map(({ tid }) => `${tid},${VETERAN_FOOD}`).join("|") },
  texts: {
    ...texts,
    [`chat39_${UpgradeType.Godware}`]: showLine("由神器化身而来"),
    lx51: "前往宝座",
    lxsq_godware: "神器",
    lxsq_skill: "神器之威",
    lxsq_awaken: "觉醒",
    lxsq_use: "幻化",
    lxsq_show: "展示",
    lxsq_owner: "宝座之主",
    lxsq_not_holder: "唯有宝座之主可觉醒神器之威",
    lxsq01: "登临此座，或每日朝拜座主，可得以下宝物",
    lxsq02: "宝座奖励",
    lxsq03: "欲得神器之威，先登天帝之位！",
    lxsq04: "神器在手，天下谁敌？",
    lxsq05: "登临此座，方可觉醒神器之威。",
    lxsq09: "{}重",
    lxsq12: "将神器化身的仙童展示给众仙友？",
    lxsq14: "凌霄殿尚未开启",
    lxsq15: "宝座之争尚未开启",
    lxsq20: "等阶永不失去，座主还可觉醒神器之威",
    lxsq29: "神器属性·{}阶",
    ...Object.fromEntries(SEATS.map((seat) => [`lxsq30_${seat}`, `以${GODWARES[seat].food}供奉升阶，首次即得化身`])),
  },
});
