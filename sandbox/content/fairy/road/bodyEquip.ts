/*
 * Builds six pieces of equipment, the bonus of the whole set by stars, and the charms that the
 * pieces' magic slots may draw. The charms' attributes are added first, since each piece's row
 * lists their ids. The set's ten rows then point to skills, whose ids and numbers come from the
 * same helpers, `skillId` and `atkAt`. All rows gather in one book before it is exported.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import type { AttributeTemp, SkillTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { RoadGoods, RoadTrack } from "@/fairy/road/protocol";
import { roadArt } from "@/fairy/road/roadArt";
import { qualityColor } from "@/widgets/theme/tokens";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { skillIcon } from "../../art/recipes/skillIcon";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";

/**
 * Equal to `STARS` times `GRADES_PER_STAR`. With a lower limit the last stars would ask for grades
 * that no piece can reach.
 */
const TOP_GRADE = 100;
const STARS = 10;
const GRADES_PER_STAR = 10;
/** The grades of a piece that open its magic slots, and the sigils that each takes. */
const MAGIC = [
  [10, 1],
  [30, 2],
  [60, 4],
] as const;
const FIRST_ICON = 316_510_000;

/**
 * Position gives each piece its `sonType` and its icon number, so a new order would change both.
 */
const PIECES: readonly [name: string, icon: string, tone: Tone, attrs: AttributeTemp][] = [
  ["紫金冠", "crown", "gold", { atk: 14, hp: 80 }],
  ["云锦袍", "hanfu", "violet", { hp: 300 }],
  ["玲珑带", "silk-sash", "jade", { def: 12, hp: 60 }],
  ["踏云履", "boots", "cyan", { dodge: 8, def: 4 }],
  ["如意佩", "jade-pendant", "pink", { hit: 8, atk: 6 }],
  ["乾坤珠", "crystal-ball", "red", { crit: 8, atk: 6 }],
];

/** What a magic slot may draw, alike for all pieces. */
const CHARMS: readonly (AttributeTemp & { quality: number })[] = [
  { quality: 3, atk: 120 },
  { quality: 3, hp: 2400 },
  { quality: 4, def: 200 },
  { quality: 4, crit: 180 },
  { quality: 5, atk: 320 },
  { quality: 5, hp: 6400 },
  { quality: 6, pvp_damup: 20 },
  { quality: 6, pvp_dmgres: 20 },
];

const book = new RowBook();
const set = { masType: RoadTrack.EquipSet, sonType: 1 };
const charmBase = book.addAttrs(set, CHARMS, 1);
/**
 * `addAttrs` answers a base, and the entries follow it from 1 on. This makes eight ids in the
 * order of `CHARMS`, written alike into each piece's `p7`.
 */
const charms = CHARMS.map((_, index) => charmBase + index + 1).join();

for (const [index, [name, icon, tone, attrs]] of PIECES.entries()) {
  const id = { masType: RoadTrack.BodyEquip, sonType: index + 1 };
  const iconId = FIRST_ICON + index + 1;
  // `p5` becomes "10|30|60" and `p6` becomes "1,2,4". The two have different separators but match
  // by position: the slot opened at 30 takes 2 sigils.
  book.addRow({
    ...id,
    name,
    icon: iconId,
    maxgrade: TOP_GRADE,
    cost: String(RoadGoods.essence),
    attrid: book.addAttrs(id, [attrs]),
    p4: RoadGoods.sigil,
    p5: MAGIC.map(([opensAt]) => opensAt).join("|"),
    p6: MAGIC.map(([, count]) => count).join(),
    p7: charms,
  });
  book.files[IconManager.getGoodsIconURL(iconId)] = goodsIcon(icon, tone, { precious: true });
}

/**
 * The strength of a star, from 80 to 800. The attributes and the skill texts both derive from it,
 * so that the words match the effect.
 */
const atkAt = (star: number) => 80 * star;
const skillId = (star: number) => skillIdOf(SkillType.Passive * 1000 + 330, star);
const attrid = book.addAttrs(
  set,
  times(STARS, (index) => basicAttrs(atkAt(index + 1))),
);
// Starts at 1, as the grade is also the star. Star 3 asks for grade 30. All ten rows carry the
// same `attrid`, the base of the block added above.
for (let star = 1; star <= STARS; star++) {
  book.addRow({ ...set, maxgrade: STARS, p1: GRADES_PER_STAR * star, skillid: skillId(star), attrid }, star);
}
/**
 * The default covers an attribute that is absent from the template, which then reads as +0.
 */
const gain = (value = 0) => `<font color=#41ff28>+${value}</font>`;
const skills = times(STARS, (index): SkillTemp => {
  const { hp, atk, def } = basicAttrs(atkAt(index + 1));
  return {
    id: skillId(index + 1),
    name: "六宝归真",
    mtype: SkillType.Passive,
    desc: `六宝归真：生命${gain(hp)}，攻击${gain(atk)}，防御${gain(def)}`,
  };
});

/**
 * Qualities 3 to 6 are those found in `CHARMS`; a new one there needs a picture here. Zero has no
 * quality color and takes "ink".
 */
const slotPictures = [0, 3, 4, 5, 6].map((quality) => [
  roadArt.magic(quality),
  skillIcon("rune-stone", quality ? qualityColor(quality) : "ink"),
]);

export default defineContent(book.content, {
  tables: { skilltemp: rowsBy("id", skills) },
  files: Object.fromEntries(slotPictures),
  texts: {
    fairyroad14: "仙体总属性",
    fairyroad17: "可附灵",
    fairyroad46: "六宝均达{}级：<font color={}>{}/{}</font>",
    road_star_needs: "六宝均需达到{}级",
    road_enchant_again: "再次附灵将替换现有属性，消耗{}颗附灵石，是否继续？",
  },
});
