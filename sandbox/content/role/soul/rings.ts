/*
 * Makes the soul rings, eight parts in five tiers, each with its attributes, picture and a recipe
 * that breaks it down into fuse stones. A second loop gives each soul its big skill, a track of
 * ten levels, and draws its icon and background. Goods, attributes and rows gather in one RowBook,
 * and the recipes in a list of their own that becomes the forgetemp table. Both loops must have
 * run before the export.
 */
import { basicAttrs, RowBook } from "@sandbox/content/advance/shared/RowBook";
import { shades } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { emblem, type Subject } from "@sandbox/content/art/icon";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { card } from "@sandbox/content/art/recipes/card";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { skillIcon } from "@sandbox/content/art/recipes/skillIcon";
import { circle, polar, times } from "@sandbox/content/art/svg";
import { defineContent, rowsBy } from "@sandbox/content/build/defineContent";
import { attributeRecord } from "@sandbox/content/core/attributeRecord";
import { upgradeId } from "@sandbox/content/core/upgradeTrack";
import { creatureScreenSheet } from "@sandbox/content/world/creatures/recipes";
import { joinSheets } from "@sandbox/content/world/figureSheets";
import { SkillType } from "@/battle/records/SkillType";
import { scaleAttrs } from "@/core/attributes/attributeMath";
import type { AttributeTemp, ForgeTemp, UpgradeTemp } from "@/core/config/rows";
import { BagType } from "@/core/goods/BagType";
import { qualityColor } from "@/core/goods/qualities";
import { sequence } from "@/core/utils/lists";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { RecipeKind } from "@/items/compose/rules";
import { SoulTab, SoulType, soulJump } from "@/role/soul/protocol";
import { soulIcons, soulModel } from "@/role/soul/soulArt";
import { FOUND_AT, FUSE_STONE, likenessStill, ringId, SOULS } from "./supplies";

/**
 * The place in this list is the part number in ringId and in the soul_ring_part texts, and the
 * length is exported as SOULRING_NUM. The attributes are those of tier 1.
 */
const PARTS: [name: string, attrs: AttributeTemp, sign: Subject][] = [
  ["锋", { atk: 3 }, "broadsword"],
  ["命", { hp: 60 }, "hearts"],
  ["御", { def: 3 }, "shield"],
  ["烈", { crit: 2 }, "flame"],
  ["影", { dodge: 2 }, "feather"],
  ["勇", { atk: 2, hp: 20 }, "fist"],
  ["磐", { def: 2, hp: 20 }, "peaks"],
  ["衡", { atk: 2, def: 1 }, "yin-yang"],
];

/** With the level at which a ring of the tier begins. */
const TIERS = [
  { name: "凡品", qua: 3, level: 1 },
  { name: "灵品", qua: 4, level: 10 },
  { name: "玄品", qua: 5, level: 50 },
  { name: "地品", qua: 6, level: 60 },
  { name: "神赐", qua: 7, level: 70 },
];

/**
 * In the order of SOULS, since both the rows and addBossSkill look names up by the soul's place.
 */
const BIG_SKILLS = ["苍狼噬月", "玄龟镇海", "神鹰掣电", "金虎撼岳", "赤龙灭世"];
/**
 * The rules under SOUL_RINGS at the end tell players this number in words, so change both
 * together.
 */
const FUSIONS_PER_LEVEL = 3;
/**
 * Also the number of told skills addBossSkill writes, one for each level of the track.
 */
const TOP_SKILL = 10;

/** A band of light round the sign of its part, with a bead for each tier. */
function ring(sign: Subject, tier: number, color: number): Picture {
  const band = (stroke: number, strokeWidth: number) => circle(32, 32, 24, { fill: "none", stroke, strokeWidth });
  const { light, dark } = shades(color);
  // Spaces the beads evenly round the band: tier 3 sets them at 0, 120 and 240 degrees.
  const bead = (index: number) => circle(...polar(32, 32, 24, (360 * index) / tier), 4, { fill: light, stroke: dark });
  // Later shapes cover earlier ones. The three bands share one radius and grow thinner, so the
  // dark one shows as an edge and the light one as a gleam; beads and sign lie on top.
  return picture(64, 64, () => [
    circle(32, 32, 32, { fill: halo(color, 0.5) }),
    band(dark, 7),
    band(color, 4.5),
    band(light, 1.4),
    times(tier, bead),
    emblem(sign, 32, 32, 33, "silver"),
  ]);
}

const book = new RowBook();
const recipes: ForgeTemp[] = [];

book.goods.push({
  tid: FUSE_STONE,
  name: "融魂石",
  qua: 4,
  desc: "融合魂环所需，使武魂身上的每一枚魂环增长年份。分解多余的魂环也可获得。",
  jumpid: FOUND_AT,
  fucjumpid: soulJump(SoulTab.Rings),
  art: goodsIcon("spark-spirit", "cyan"),
});

for (const [partIndex, [part, attrs, sign]] of PARTS.entries()) {
  for (const [tierIndex, { name, qua, level }] of TIERS.entries()) {
    const tier = tierIndex + 1;
    const tid = ringId(partIndex + 1, tier);
    // Each attribute is multiplied by the tier, so 60 hp at tier 1 becomes 300 at tier 5.
    book.attrtemp[tid] = attributeRecord(Object.fromEntries(Object.entries(attrs).map(([key, n]) => [key, n * tier])));
    book.goods.push({
      tid,
      qua,
      name: `${name}${part}魂环`,
      desc: "妖兽精魂凝成的光环。镶嵌到武魂后发挥十倍威力，融合可增长年份。",
      nbtype: BagType.SoulRings,
      p1: tid,
      p3: tier,
      p4: level,
      resolve: 1,
      jumpid: FOUND_AT,
      fucjumpid: soulJump(SoulTab.Rings),
      art: ring(sign, tier, qualityColor(qua)),
    });
    // The yield is the square of the tier: 1, 4, 9, 16 and 25 stones. With the ring's own id as
    // the recipe id, there is one such recipe for each ring.
    recipes.push({ id: tid, mtype: RecipeKind.Decompose, nmat: tid, mat1: FUSE_STONE, ct1: tier ** 2, p2: 1 });
  }
}

/** The strongest soul strikes at bosses too, and its skill is told in words. Answers the id before its first level. */
function addBossSkill({ masType, sonType }: Pick<UpgradeTemp, "masType" | "sonType">, attrs: AttributeTemp): number {
  // Grade 0 has no skill itself; it is the base to which a level is added, so level 3 is found at
  // first + 3.
  const first = upgradeId(masType, sonType, 0);
  for (const level of sequence(TOP_SKILL, 1)) {
    // An attribute missing from the scaled record is told as 0 instead of undefined.
    const { hp = 0, atk = 0, def = 0 } = scaleAttrs(attrs, level);
    // The percentage equals the level, in step with the one percent of boss_dmg_atk that the
    // strongest soul's record holds.
    const desc = `对首领造成的伤害提高${level}%，生命+${hp}，攻击+${atk}，防御+${def}`;
    book.skills.push({ id: first + level, name: BIG_SKILLS[sonType - 1] ?? "", mtype: SkillType.Passive, desc });
  }
  return first;
}

for (const [index, { art, ...likeness }] of SOULS.entries()) {
  const id = { masType: SoulType.bigSkill, sonType: index + 1 };
  const attrs = basicAttrs(60 * id.sonType);
  // False for all but the last soul, and spreading false into the row adds nothing, so only that
  // soul has a skillid. A soul appended to SOULS would take over this part.
  const told = id.sonType === SOULS.length && { skillid: addBossSkill(id, attrs) };
  // The boss bonus goes into the record only where the skill is told as well. The plain attrs went
  // to addBossSkill, which words the bonus itself.
  const attrid = book.addAttrs(id, [told ? { ...attrs, boss_dmg_atk: PER_MILLE_IN_PERCENT } : attrs]);
  const name = BIG_SKILLS[index];
  book.addRow({ ...id, ...told, name, maxgrade: TOP_SKILL, icon: id.sonType, attrid, p1: FUSIONS_PER_LEVEL });
  book.files[soulIcons.getSoulSkillIcon(id.sonType)] = skillIcon(...art);
  // The size matches the quality frames drawn in screens.ts, 86 by 104.
  book.files[soulIcons.getSoulBg(id.sonType)] = card(likenessStill(likeness), art[1], { width: 86, height: 104 });
}

export default defineContent(book.content, {
  tables: { forgetemp: rowsBy("id", recipes) },
  animations: joinSheets(...SOULS.map(({ creature }, index) => creatureScreenSheet(soulModel(index + 1), creature))),
  config: {
    SOULLINK_BAG_OPEN: "0,500,3000,10000,25000",
    SOULLINK_BAG_INLAY: "2,3,3,4,4",
    SOULLINK_AVATAR: SOULS.map((_, index) => index + 1).join(),
    SOULLINK_CONF: `${FUSE_STONE},10`,
  },
  staticData: { SOUL_NUM: SOULS.length, SOULRING_NUM: PARTS.length },
  texts: {
    ...Object.fromEntries(PARTS.map(([name], index) => [`soul_ring_part_${index + 1}`, `${name}魂环`])),
    rune010: "解锁",
    soul01: "一键镶嵌",
    soul02: "融合",
    soul14: "融魂石不足",
    soul15: "镶满八枚魂环后方可融合",
    soul31: "该武魂尚未激活",
    soul44: "魂环总年份达到{}年可解锁",
    soul52: "融合成功",
    soul66: "魂环属性",
    soul67: "镶嵌属性",
    soul68: "武魂属性",
    soul_first: "本命武魂已经觉醒，解锁后即可镶嵌魂环",
    soul_total_years: "当前总年份：{}年",
    soul_oldest: "年份已满",
    soul_years: "年份 {}　总年份 {}",
    soul_ring_years: "{}年",
    soul_ring_too_old: "该武魂承受不了这枚魂环",
    soul_no_better_ring: "没有更好的魂环",
    soul_big_skill: "武魂真技",
    soul_level: "{} {}级",
    soul_fusions: "{}：融合次数<font color={}>（{}/{}）</font>",
    soul_needs_fusions: "该武魂融合{}次后可提升",
  },
  json: {
    desc: {
      SOUL_RINGS: [
        "1. 每个武魂可镶嵌八枚魂环，越靠后的武魂能承受品级越高的魂环；神赐魂环不受此限。",
        "2. 镶满魂环后可消耗融魂石融合，使每枚魂环增长年份；每融合三次可提升一级武魂真技。",
        "3. 魂环总年份足够时，可解锁新的武魂。",
        "4. 多余的魂环可分解为融魂石。",
      ].join("\n"),
    },
  },
});
