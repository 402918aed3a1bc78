/*
 * Builds the rows, attributes and pictures of ten bodies and of the three talents that each of
 * them has. A loop over `BODIES` fills one shared `RowBook`, and calls `addTalents` on the way,
 * whose ids the body's own row then refers to. Position in the lists decides the ids, icons and
 * strength. The loop has to finish before the book's content is exported, together with the one
 * item that pays for the grades.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { growthIcons } from "@/fairy/finding/growth/growthArt";
import { Fairy, FairyTrack } from "@/fairy/finding/protocol";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { card } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import type { Outfit } from "../../world/doll/Outfit";
import { avatar, avatarCard } from "./art/avatar";
import { type Passive, passiveAttrs, passiveText } from "./passives";
import { growthGoods, supplyLinks } from "./supplies";

/**
 * The talents unlock at 5, 15 and 30, all within this limit; one set above 50 could not be reached
 * by grades.
 */
const TOP_GRADE = 50;
/**
 * Size of the block of ids kept for a body, not the number of its talents. Body 1 has 11 to 13 and
 * body 2 has 21 to 23. Ten talents would still fit, but an eleventh of body 1 would get 21, the
 * first id of body 2.
 */
const TALENTS_PER_BODY = 10;

const { Chapter, Level, GodForce, Power } = ConditionType;
/**
 * Sentences by type of condition. The record is partial, so a body with a type that has no entry
 * here ends up without a description.
 */
const WORDS: Partial<Record<number, (value: number) => string>> = {
  [Chapter]: (value) => `抵达第${value}关可激活`,
  [Level]: (value) => `等级达到${value}级可激活`,
  [GodForce]: (value) => `神力达到${value}可激活`,
  // The value is shown in units of ten thousand: 600_000 reads as 60.
  [Power]: (value) => `战力达到${value / 10_000}万可激活`,
};

interface Body {
  name: string;
  qua: number;
  tone: Tone;
  sign: string;
  outfit: Outfit;
  /**
   * Stored in the row as `p3` and `p4`, and also put into words for `desc`.
   */
  condition: [type: number, value: number];
}

/**
 * The order is part of the data: the first body gets `sonType` 1, and so on. To insert or move one
 * would renumber the rows, talents and pictures of those after it, so add new ones at the end.
 */
const BODIES: readonly Body[] = [
  {
    name: "清净身",
    qua: 4,
    tone: "jade",
    sign: "lotus-flower",
    outfit: { robe: 0xdff5ea, trim: 0x3d9a7c, sash: 0x2a6a58, hair: 0x23302e, eyes: 0x2f8f70 },
    condition: [Chapter, 40],
  },
  {
    name: "金刚身",
    qua: 4,
    tone: "bronze",
    sign: "fist",
    outfit: { robe: 0xd9a868, trim: 0x7a4a1c, sash: 0x5a2a14, hair: 0x2a1c14, eyes: 0xa8642a, plates: 0xd8a050 },
    condition: [Level, 100],
  },
  {
    name: "离火身",
    qua: 5,
    tone: "red",
    sign: "small-fire",
    outfit: { robe: 0xe0503a, trim: 0xffc860, sash: 0x6a1c1c, hair: 0x5a1a14, eyes: 0xe8701a },
    condition: [Power, 600_000],
  },
  {
    name: "玄水身",
    qua: 5,
    tone: "blue",
    sign: "drop",
    outfit: { robe: 0x4a86d8, trim: 0xcfeaff, sash: 0x1f3f7c, hair: 0x16284a, eyes: 0x3f97ee },
    condition: [Chapter, 48],
  },
  {
    name: "奔雷身",
    qua: 5,
    tone: "violet",
    sign: "lightning-trio",
    outfit: { robe: 0x5a3a9a, trim: 0xffe27a, sash: 0x2a1a4a, hair: 0xe8dcff, eyes: 0xa862ee },
    condition: [GodForce, 100],
  },
  {
    name: "御风身",
    qua: 5,
    tone: "cyan",
    sign: "whirlwind",
    outfit: { robe: 0xe8fbff, trim: 0x3fb4c8, sash: 0x1f6a80, hair: 0x8fb8c4, eyes: 0x2fa4c0, cape: 0x7fd8e8 },
    condition: [Level, 140],
  },
  {
    name: "明月身",
    qua: 6,
    tone: "silver",
    sign: "moon",
    outfit: { robe: 0xf4f6ff, trim: 0x8a9ac8, sash: 0x4a5a8a, hair: 0xdfe6f4, eyes: 0x7f8fd0, cape: 0xaab8e0 },
    condition: [Power, 1_500_000],
  },
  {
    name: "大日身",
    qua: 6,
    tone: "gold",
    sign: "sun",
    outfit: { robe: 0xfff0c8, trim: 0xe0982a, sash: 0xc0482a, hair: 0x3a2418, eyes: 0xd88a1a, plates: 0xffd070 },
    condition: [Chapter, 60],
  },
  {
    name: "幽冥身",
    qua: 6,
    tone: 0x6a5a9a,
    sign: "demon-face",
    outfit: { robe: 0x2a2440, trim: 0x9a7ae0, sash: 0x5a1a3a, hair: 0x14101f, eyes: 0xd0405a, cape: 0x3a1a4a },
    condition: [GodForce, 500],
  },
  {
    name: "混元身",
    qua: 7,
    tone: "orange",
    sign: "yin-yang",
    outfit: {
      robe: 0x3a2a24,
      trim: 0xffc24a,
      sash: 0xe8702a,
      hair: 0xffffff,
      eyes: 0xf09a1a,
      plates: 0xffb84a,
      cape: 0xd8502a,
    },
    condition: [Power, 5_000_000],
  },
];

/** Every body has these, each later than the last and stronger in the later bodies. */
const TALENTS: readonly { unlock: number; passive: (body: number) => Passive }[] = [
  {
    unlock: 5,
    // `body` counts from 1, so the value runs from 5500 for the first body to 19000 for the tenth.
    // A talent has a single grade, which makes `perLevel` its whole effect.
    passive: (body) => ({
      name: "筑基",
      art: ["jade-vase", "green"],
      words: "法身筑基，生命提升{}",
      attr: "hp",
      perLevel: 4000 + 1500 * body,
    }),
  },
  {
    unlock: 15,
    // From 200 for the first body to 650 for the tenth.
    passive: (body) => ({
      name: "凝神",
      art: ["third-eye", "blue"],
      words: "心神合一，防御提升{}",
      attr: "def",
      perLevel: 150 + 50 * body,
    }),
  },
  {
    unlock: 30,
    // From 520 for the first body to 1600 for the tenth.
    passive: (body) => ({
      name: "通玄",
      art: ["aura", "gold"],
      words: "法相通玄，攻击提升{}",
      attr: "atk",
      perLevel: 400 + 120 * body,
    }),
  },
];

const book = new RowBook();
const DEW = itemOf(FairyTrack.TenBodies);

/**
 * Adds the talents of one body to the book and answers their `sonType` numbers, in the order of
 * `TALENTS`. For body 3 these are 31, 32 and 33.
 */
function addTalents(body: number): number[] {
  return TALENTS.map(({ unlock, passive }, index) => {
    const skill = passive(body);
    const id = { masType: FairyTrack.BodyTalents, sonType: body * TALENTS_PER_BODY + index + 1 };
    book.addRow({
      ...id,
      name: skill.name,
      icon: index + 1,
      desc: passiveText(skill, 1),
      maxgrade: 1,
      p1: body,
      p2: unlock,
      attrid: book.addAttrs(id, [passiveAttrs(skill, 1)]),
    });
    // The key depends on the talent alone, so every body writes the same three pictures again.
    // That holds only while `art` doesn't vary with `body`; otherwise the last body's picture
    // would replace the others.
    book.files[growthIcons.getFindTenBodySkill(index + 1)] = skillIcon(...skill.art);
    return id.sonType;
  });
}

for (const [index, { name, qua, tone, sign, outfit, condition }] of BODIES.entries()) {
  const sonType = index + 1;
  const id = { masType: FairyTrack.TenBodies, sonType };
  const [type, value] = condition;
  // The talents' rows enter the book before the body's own, because `addTalents` runs while this
  // argument is being built. Its answer is joined into `p5`, "11,12,13" for the first body. The
  // base attributes grow with the position, from `basicAttrs(7)` to `basicAttrs(16)`, and
  // `god_force` stands after the spread so that it is 1 whatever the spread holds.
  book.addRow({
    ...id,
    name,
    qua,
    icon: sonType,
    sort: sonType,
    maxgrade: TOP_GRADE,
    cost: String(DEW),
    p3: type,
    p4: value,
    p5: addTalents(sonType).join(),
    desc: WORDS[type]?.(value),
    attrid: book.addAttrs(id, [{ ...basicAttrs(6 + sonType), god_force: 1 }]),
  });
  book.files[growthIcons.getFindTenBodyBg(sonType)] = avatar({ outfit, sign }, tone);
  // As large as the `ff_card_s_` frames in `pages.ts`.
  book.files[growthIcons.getFindTenBodyCard(sonType)] = card(avatarCard({ outfit, sign }), tone, {
    width: 104,
    height: 132,
  });
  book.files[growthIcons.getFindTenBodyName(sonType)] = lettering(name, { size: 30, upright: true });
}

/**
 * The only goods that a body's `cost` names. The same id goes into the drop table and the config
 * below, so all three follow `DEW`.
 */
const goods = defineGoods([
  {
    tid: DEW,
    name: "菩提玉露",
    qua: 5,
    desc: "菩提叶尖凝成的晨露，滋养法身，增长修为。",
    surplus: 4,
    ...supplyLinks(Fairy.TenBodies),
    outsrc: "挂机、小世界产出",
    art: goodsIcon("drop", "jade", { precious: true }),
  },
]);

export default defineContent(book.content, goods, {
  tables: {
    droptemp: growthGoods(FairyTrack.TenBodies, [DEW]),
  },
  config: { VETERAN_BODY_GOODS: `${DEW},200` },
  images: pageScenery({ fairy_bodies: ["dusk", 0.6, "grotto"] }),
  texts: {
    ff_tab_bodies: "十方法身",
    ff01: "本体达到{}级可领悟<font color='{}'>（{}/{}）</font>",
    ff02: "法身属性",
    ff_talent: "法身天赋",
  },
});
