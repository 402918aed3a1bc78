import type { AttributeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { BEAST_JUMP } from "@/guild/beast/rules";
import { collegeBall, collegeCardIcon, collegeTabIcon } from "@/guild/college/collegeArt";
import { COLLEGE_JUMP, COLLEGE_SWITCH, CollegeType, LEVELS_PER_ADVANCE, POSITIONS } from "@/guild/college/rules";
import { COLLEGE_TYPE, SLOTS_PER_DISCIPLINE } from "@/guild/model/college";
import { GUILD_COIN } from "@/guild/model/rules";
import { RowBook } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { card } from "../art/recipes/card";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { skillIcon } from "../art/recipes/skillIcon";
import { tabIcons } from "../art/recipes/tabIcons";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { CollegeGoods } from "./collegeGoods";

/** Those of the disciplines, two of each. */
const QUALITIES = [4, 5, 6] as const;
const TOP_ADVANCE = 11;
const TOP_LEVEL = TOP_ADVANCE * LEVELS_PER_ADVANCE;
const TOP_POSITION = 10;
const FIRST_SKILL_ICON = 31_840;

interface Recipe {
  name: string;
  art: [subject: string, tone: Tone];
  tab: number;
  /** The guild's level that opens it. */
  opens: number;
  skills: readonly [ofAdvance: string, ofElements: string];
  /** What each kind of growth gives. */
  attrs: AttributeTemp;
}

const DISCIPLINES: readonly Recipe[] = [
  {
    name: "剑经",
    art: ["sword-brandish", "red"],
    tab: 1,
    opens: 1,
    skills: ["剑心通明", "五行剑罡"],
    attrs: { atk: 12, hit: 4 },
  },
  {
    name: "心经",
    art: ["enlightenment", "cyan"],
    tab: 1,
    opens: 2,
    skills: ["心若止水", "五行归元"],
    attrs: { hp: 240, def: 4 },
  },
  {
    name: "丹经",
    art: ["cauldron", "orange"],
    tab: 2,
    opens: 3,
    skills: ["九转金丹", "五行丹火"],
    attrs: { hp: 320, block: 6 },
  },
  {
    name: "符经",
    art: ["tied-scroll", "gold"],
    tab: 2,
    opens: 4,
    skills: ["画符成阵", "五行灵符"],
    attrs: { atk: 14, crit: 6 },
  },
  {
    name: "阵经",
    art: ["yin-yang", "jade"],
    tab: 3,
    opens: 5,
    skills: ["八门金锁", "五行大阵"],
    attrs: { def: 12, dodge: 6 },
  },
  {
    name: "星经",
    art: ["star-swirl", "violet"],
    tab: 3,
    opens: 6,
    skills: ["周天星斗", "五行七曜"],
    attrs: { atk: 16, hp: 200 },
  },
];
const TABS: readonly [name: string, subject: string, tone: Tone][] = [
  ["剑心", "pointy-sword", "blue"],
  ["丹符", "tied-scroll", "gold"],
  ["阵星", "star-swirl", "violet"],
];
const ELEMENTS: readonly [subject: string, tone: Tone][] = [
  ["metal-disc", "gold"],
  ["bamboo", "green"],
  ["wave-crest", "blue"],
  ["flame", "red"],
  ["mountains", "bronze"],
  ["yin-yang", "silver"],
];
const STARS: readonly [name: string, tone: Tone][] = [
  ["天枢", "gold"],
  ["天璇", "cyan"],
  ["天玑", "violet"],
  ["天权", "jade"],
  ["玉衡", "orange"],
  ["开阳", "red"],
];

const scaled = (attrs: AttributeTemp, factor: number): AttributeTemp =>
  Object.fromEntries(Object.entries(attrs).map(([key, value]) => [key, Number(value) * factor]));

const book = new RowBook();
const files = book.files;
for (const [index, [, subject, tone]] of TABS.entries()) {
  Object.assign(files, Object.fromEntries(tabIcons(collegeTabIcon, index + 1, subject, tone)));
}

for (const [index, { name, art, tab, opens, skills, attrs }] of DISCIPLINES.entries()) {
  const sonType = index + 1;
  const first = DISCIPLINES.find((each) => each.tab === tab);
  const icon = (place: number) => FIRST_SKILL_ICON + sonType * SLOTS_PER_DISCIPLINE + place;
  const add = (masType: number, son: number, factor: number, row: Partial<Parameters<RowBook["addRow"]>[0]>) => {
    const id = { masType, sonType: son };
    book.addRow({ ...id, maxgrade: TOP_POSITION, attrid: book.addAttrs(id, [scaled(attrs, factor)]), ...row });
  };
  files[collegeCardIcon(sonType)] = card(...art);
  files[IconManager.getSkillIconByIcon(icon(7))] = skillIcon(...art);
  files[IconManager.getSkillIconByIcon(icon(8))] = skillIcon("star-formation", art[1]);
  add(COLLEGE_TYPE, sonType, 1, {
    name,
    qua: QUALITIES[Math.floor(index / 2)],
    maxgrade: TOP_LEVEL,
    cost: `${CollegeGoods.page}`,
    fp: 4,
    p1: opens,
    p2: first?.opens,
    p3: tab,
  });
  const advance = { name: skills[0], icon: icon(7), maxgrade: TOP_ADVANCE, cost: `${CollegeGoods.leaf}`, fp: 2 };
  add(CollegeType.Advance, sonType, 6, advance);
  add(CollegeType.ElementSkill, sonType, 8, { name: skills[1], icon: icon(8) });
  for (const position of POSITIONS) {
    const slot = sonType * SLOTS_PER_DISCIPLINE + position;
    const [star, tone] = STARS[position - 1] ?? ["", "gold"];
    files[IconManager.getSkillIconByIcon(icon(position))] = skillIcon("stars-stack", tone);
    const elementCost = { cost: `${CollegeGoods.element},${GUILD_COIN}`, fp: "2,10" };
    add(CollegeType.Element, slot, 2, { ...elementCost, p1: 1 + Math.ceil(position / 2) });
    add(CollegeType.Star, slot, 4, {
      name: star,
      icon: icon(position),
      cost: `${CollegeGoods.star}`,
      fp: 2,
      p1: 2 + position,
    });
  }
}

const source = { jumpid: String(BEAST_JUMP), fucjumpid: COLLEGE_JUMP, outsrc: "仙盟神兽" };
const goods = defineGoods([
  {
    tid: CollegeGoods.page,
    name: "藏经残页",
    qua: 3,
    desc: "用于在藏经阁修习经典。",
    surplus: 1,
    ...source,
    art: goodsIcon("papers", "bronze"),
  },
  {
    tid: CollegeGoods.leaf,
    name: "菩提叶",
    qua: 4,
    desc: "用于参悟、突破藏经阁经典。",
    surplus: 4,
    ...source,
    art: goodsIcon("linden-leaf", "jade"),
  },
  {
    tid: CollegeGoods.element,
    name: "五行石",
    qua: 4,
    desc: "用于提升经典的六合。",
    surplus: 4,
    ...source,
    art: goodsIcon("crystal-cluster", "cyan"),
  },
  {
    tid: CollegeGoods.star,
    name: "星髓",
    qua: 5,
    desc: "用于点亮经典的星位。",
    surplus: 4,
    ...source,
    art: goodsIcon("star-swirl", "pink"),
  },
]);
const functions = defineFunctions([{ id: COLLEGE_SWITCH, name: "藏经阁", opens: atChapter(35) }]);

const frameOf = (key: string) => key.replace("familycollege_json.", "").replace(/_png$/, "");

export default defineContent(functions, book.content, goods, {
  files: files,
  images: pageScenery({ college: ["dusk", 0.6, "library"] }),
  sheets: {
    familycollege: {
      group: "FamilyCollegeFrame",
      frames: Object.fromEntries(
        POSITIONS.flatMap((position) => {
          const [subject = "", tone = "gold"] = ELEMENTS[position - 1] ?? [];
          const [, starTone = "gold"] = STARS[position - 1] ?? [];
          return [
            [frameOf(collegeBall("element", position)), medallion(subject, "", { tone, size: 60 })],
            [frameOf(collegeBall("star", position)), medallion("stars-stack", "", { tone: starTone, size: 60 })],
          ];
        }),
      ),
    },
  },
  texts: {
    ...Object.fromEntries(TABS.map(([tab], index) => [`family_college_tab_${index + 1}`, tab])),
    family_college_upgrade: "修习",
    family_college_elements: "六合",
    family_college_stars: "星位",
    family_college_skill: "经典神通",
    family_college_grade: "《{}》 {}级",
    family_college_next_levels: "可修习至{}级",
    familycollege_advance_first: "需先突破，才能继续修习",
    public208: "{}阶",
    family_college_advance: "阶",
    familycollege01: "提升",
    familycollege04: "修习",
    familycollege05: "点亮",
    familycollege07: "《{}》达到{}阶",
    familycollege08: "《{}》六合均达到{}级",
    familycollege09: "《{}》的此星达到{}级",
    familycollege12: "修习属性",
    familycollege13: "六合属性",
    familycollege14: "星位属性",
    family311: "仙盟达到{}级后可修习",
    family313: "仙盟{}级",
  },
});
