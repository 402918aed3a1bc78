/*
 * Defines Athena's weapon: six parts raised with fragments, and a suit of ten steps above them
 * with a passive skill. The list of parts gives the upgrade rows, the fragment items and the
 * recipes for surplus fragments, all numbered by position from one. A single attack formula feeds
 * both the suit's attributes and the skill's descriptions, so what the player reads matches what
 * the row grants.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { TipButton } from "@/core/goods/goodsKinds";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { GODS_DRAW_JUMP } from "@/draw/godsSpace/protocol";
import { athenaArt } from "@/pve/athena/athenaArt";
import { AthenaTab, athenaJump } from "@/pve/athena/protocol";
import { ATHENA, PlaneCondition, PlaneTrack } from "@/pve/godsPlane/protocol";
import { SPACE_JUMP } from "@/pve/godsSpace/protocol";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { glow } from "../../art/filters";
import { halo } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { rays } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { skillIcon } from "../../art/recipes/skillIcon";
import { circle, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { surplusRecipe } from "../../items/surplus";
import { weaponItem } from "./materials";

/**
 * Also the grade in the condition of the surplus recipe, so fragments can be smelted once their
 * part has reached this top.
 */
const TOP_GRADE = 60;
/**
 * The suit's top grade, its attribute list and the skill rows all take this length. A step without
 * its own skill row would have no description.
 */
const TOP_STEP = 10;
/** The smelting coins for what a complete part leaves over. */
const COINS_PER_FRAGMENT = 20;
/**
 * The base from which the skill ids of each step are made. The suit's icon uses the same number,
 * both in the skill rows and in the path of the picture.
 */
const SKILL_FAMILY = SkillType.Passive * 1000 + 402;
/**
 * The picture is a square of this side, and its centre and radii are taken from it as halves.
 */
const SIDE = 240;

/**
 * The position of a part fixes its item and its `sonType`. The god camps hand out
 * `weaponItem(place)` by the same count, so the first camp yields the first part here and a new
 * order would change which camp feeds which part.
 */
const PARTS: readonly [name: string, icon: string, tone: Tone, desc: string][] = [
  ["圣剑之锋", "pointy-sword", "silver", "天宫城头的第一缕晨光，凝成剑锋。"],
  ["圣剑之柄", "sword-hilt", "bronze", "橄榄神木所制，千年不朽。"],
  ["神盾之面", "winged-shield", "gold", "映照真实的盾面，谎言无所遁形。"],
  ["神盾之环", "ring", "violet", "环绕盾缘的星辰之力。"],
  ["智慧之枭", "owl", "blue", "立在剑格的银枭，洞见黑夜。"],
  ["胜利之翼", "feathered-wing", "red", "随剑而展的羽翼，所指皆胜。"],
];

/**
 * Collects the rows and attributes of parts and suit, and the recipes as well, so that the export
 * can pass on `content` as a whole.
 */
const book = new RowBook();
for (const [index, [name]] of PARTS.entries()) {
  const id = { masType: PlaneTrack.WeaponPart, sonType: index + 1 };
  // A part has a single set of attributes for all its sixty grades, unlike the suit below, which
  // lists one set for each step.
  book.addRow({
    ...id,
    name,
    qua: 6,
    maxgrade: TOP_GRADE,
    cost: `${weaponItem(index + 1)}`,
    attrid: book.addAttrs(id, [basicAttrs(24)]),
    p2: ATHENA,
    p4: ATHENA,
  });
  // `as const` keeps this a fixed pair of condition and value instead of a plain array of numbers.
  const isFull = [PlaneCondition.WeaponPart, TOP_GRADE] as const;
  // The recipe turns leftover fragments of this part into 20 coins apiece, and carries the part's
  // number so that the condition looks at the right part.
  book.recipes.push(surplusRecipe(weaponItem(index + 1), COINS_PER_FRAGMENT, isFull, id.sonType));
}
const suit = { masType: PlaneTrack.WeaponSuit, sonType: ATHENA };
/**
 * Step 4 gives 1040 attack, and life is ten times that, 10400. Both the attributes and the skill
 * text call this.
 */
const attack = (step: number) => 260 * step;
// The row names the skill at level 0, while the skill table in the export has levels 1 to 10, one
// for each step.
book.addRow({
  ...suit,
  name: "胜利之剑",
  maxgrade: TOP_STEP,
  skillid: skillIdOf(SKILL_FAMILY, 0),
  attrid: book.addAttrs(
    suit,
    times(TOP_STEP, (index) => ({ atk: attack(index + 1), hp: 10 * attack(index + 1) })),
  ),
});

/**
 * Each fragment finds its part through `masttype` and `sontype`, which must equal the `masType`
 * and `sonType` of the part's row. It can be won in the god camps or in the draw, hence the two
 * jumps.
 */
const goods = defineGoods(
  PARTS.map(([name, icon, tone, desc], index) => ({
    tid: weaponItem(index + 1),
    name: `${name}残片`,
    qua: 6,
    desc: `${desc}满级之后，余下的可以分解。`,
    resolve: 1,
    masttype: PlaneTrack.WeaponPart,
    sontype: index + 1,
    p8: TipButton.Use,
    jumpid: [SPACE_JUMP, GODS_DRAW_JUMP].join(),
    fucjumpid: athenaJump(AthenaTab.Weapon),
    art: goodsIcon(icon, tone),
  })),
);

/** The sword in her light. */
const weapon = picture(SIDE, SIDE, () => [
  rays(SIDE / 2, SIDE / 2, SIDE / 2, 0xffe2a0, 18),
  circle(SIDE / 2, SIDE / 2, SIDE / 2, { fill: halo(0xffd070, 0.6) }),
  glow(0xfff0c0, 6, emblem("winged-sword", SIDE / 2, SIDE / 2, 210, "gold")),
]);

/**
 * The skill ids run from level 1 to `TOP_STEP`, and each text takes its figures from `attack`: the
 * first reads 260 attack and 2600 life. The veteran gift holds 12 fragments of each part, 72 in
 * all.
 */
export default defineContent(book.content, goods, {
  tables: {
    skilltemp: rowsBy(
      "id",
      times(TOP_STEP, (index) => ({
        id: skillIdOf(SKILL_FAMILY, index + 1),
        name: "胜利之剑",
        mtype: SkillType.Passive,
        icon: SKILL_FAMILY,
        desc: `攻击<font color=#41ff28>+${attack(index + 1)}</font>，生命<font color=#41ff28>+${10 * attack(index + 1)}</font>`,
      })),
    ),
  },
  config: {
    VETERAN_ATHENA_WEAPON_GOODS: formatGoodsList(PARTS.map((_, index) => ({ tid: weaponItem(index + 1), count: 12 }))),
  },
  files: {
    [athenaArt.weapon(ATHENA)]: weapon,
    [IconManager.getSkillIconByIcon(SKILL_FAMILY)]: skillIcon("winged-sword", "gold"),
  },
  texts: {
    athena_tab_weapon: "神兵",
    athena_6: "好感不足，部件暂不能再提升",
    athena_9_1: "好感达到{}级后可继续提升",
    athena_11: "神兵之力",
    athena_12: "{}阶",
    athena_13: "{}阶（部件总等级{}/{}）",
    athena_17: "神兵属性",
    athena_pledge_need: "部件总等级达到{}后可进阶",
  },
});
