/*
 * Gives each soul a force track of fifty levels, four skills and three gift packs, and defines the
 * dust and pills that go with them. SKILLS and PILL_RECIPES hold what is common, while the loops
 * over SOULS work out ids and strengths from the soul's number. Rows and goods gather in one
 * RowBook; the packs are built apart and join it in the export.
 */
import { basicAttrs, RowBook } from "@sandbox/content/advance/shared/RowBook";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { skillIcon } from "@sandbox/content/art/recipes/skillIcon";
import { defineContent } from "@sandbox/content/build/defineContent";
import { attributeRecord } from "@sandbox/content/core/attributeRecord";
import { definePacks, type PackRecipe } from "@sandbox/content/shop/definePacks";
import type { AttributeTemp } from "@/core/config/rows";
import { formatGoodsList } from "@/core/goods/goodsList";
import { FORCE_PACK_TYPE, SoulTab, SoulType, soulJump } from "@/role/soul/protocol";
import { soulIcons } from "@/role/soul/soulArt";
import { FORCE_DUST, FOUND_AT, FUSE_STONE, PILLS, SOULS } from "./supplies";

/** Every soul has these four, the stronger the later the soul. */
const SKILLS = [
  {
    name: "魂击",
    subject: "claw-slashes",
    grade: 1,
    desc: "以魂力贯注每一击。",
    // The argument is the soul's number, not a level: the third soul gets 240 attack from this
    // skill.
    attrs: (n: number) => ({ atk: 80 * n }),
  },
  { name: "魂甲", subject: "aura", grade: 5, desc: "魂力外放，凝而成甲。", attrs: (n: number) => ({ def: 120 * n }) },
  {
    name: "魂息",
    subject: "meditation",
    grade: 15,
    desc: "吐纳之间生机不绝。",
    attrs: (n: number) => ({ hp: 4000 * n }),
  },
  { name: "魂爆", subject: "star-swirl", grade: 30, desc: "魂力骤然迸发。", attrs: (n: number) => ({ crit: 200 * n }) },
];

/**
 * Matched with PILLS by position, so both lists need the same order and length.
 */
const PILL_RECIPES: [name: string, tone: "green" | "red" | "blue", attrs: AttributeTemp][] = [
  ["养魂丹", "green", { hp: 400 }],
  ["战魂丹", "red", { atk: 20 }],
  ["固魂丹", "blue", { def: 20 }],
];

const book = new RowBook();
const links = { jumpid: FOUND_AT, fucjumpid: soulJump(SoulTab.Skills) };

book.goods.push({
  ...links,
  tid: FORCE_DUST,
  name: "魂力精粹",
  qua: 3,
  desc: "提升武魂的魂力等级，每个提供1点经验。",
  surplus: 1,
  art: goodsIcon("powder", "violet"),
});

for (const [index, [name, tone, attrs]] of PILL_RECIPES.entries()) {
  // An id missing from PILLS would become 0 here, with no error to tell of it.
  const tid = PILLS[index] ?? 0;
  // The record is filed under the item's own id, and p1 below points to it.
  book.attrtemp[tid] = attributeRecord(attrs);
  book.goods.push({
    ...links,
    tid,
    name,
    qua: 5,
    p1: tid,
    desc: "供武魂服用，永久提升属性。",
    art: goodsIcon("concentration-orb", tone),
  });
}

for (const [index, { art }] of SOULS.entries()) {
  const soul = index + 1;
  const track = { masType: SoulType.force, sonType: soul };
  // One record serves all fifty levels. Its base rises by 5 with each soul, from 15 for the first.
  book.addRow({
    ...track,
    maxgrade: 50,
    cost: String(FORCE_DUST),
    attrid: book.addAttrs(track, [basicAttrs(10 + 5 * soul)]),
  });
  for (const [place, { name, subject, grade, desc, attrs }] of SKILLS.entries()) {
    // Ten numbers are set aside for each soul, so the third skill of the second soul is 23. More
    // than ten skills would run into the next soul's.
    const id = { masType: SoulType.skill, sonType: 10 * soul + place + 1 };
    const attrid = book.addAttrs(id, [attrs(soul)]);
    // The row keeps its soul in p2 and, in p3, the force level set for the skill in SKILLS.
    book.addRow({ ...id, name, desc, attrid, maxgrade: 1, icon: id.sonType, p2: soul, p3: grade });
    book.files[soulIcons.getSoulSkillIcon(id.sonType)] = skillIcon(subject, art[1]);
  }
}

/**
 * The position picks the pill as well: the pack of level 3 holds the first of PILLS, that of level
 * 25 the third.
 */
const PACK_GRADES = [3, 10, 25];

/**
 * The id has one digit for the soul and one for the place, which holds for up to nine souls. A
 * pack of level 10 gives 20 fuse stones and 10 of the second pill.
 */
const packs = SOULS.flatMap((_, index) =>
  PACK_GRADES.map(
    (grade, place): PackRecipe => ({
      tid: FORCE_PACK_TYPE * 100 + (index + 1) * 10 + place,
      mastype: FORCE_PACK_TYPE,
      sontype: index + 1,
      p1: grade,
      goods: formatGoodsList([
        { tid: FUSE_STONE, count: 2 * grade },
        { tid: PILLS[place] ?? 0, count: grade },
      ]),
    }),
  ),
);

export default defineContent(book.content, definePacks(packs), {
  config: { SOUL_FORCE_PILLS: PILLS.join() },
  texts: {
    soul18: "一键进阶",
    soul65: "魂力达到{}级<font color={}>（{}/{}）</font>",
    soul69: "魂力属性",
    soul_condition: "激活条件",
    soul_pack: "{}级礼",
    soul_pack_waits: "该武魂的魂力达到{}级即可领取",
    soul_take: "服用",
    soul_pills_taken: "{} {}/{}",
    soul_pills_later: "{} 魂力1级后可服用",
    soul_pills_full: "已达服用上限，请先提升魂力",
    soul_pills_hint: "魂力每提升一级，每种丹药可多服用两颗",
  },
});
