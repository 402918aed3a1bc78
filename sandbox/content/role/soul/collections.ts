/*
 * Builds the rows, goods, pictures and texts of two collections: soul bones with their suits, and
 * guide cards with their fetters. Three loops run as the module loads and turn the tables at the
 * top into content, gathering it in one RowBook, while the bone loop also fills skeletonParts. Son
 * types come from list positions, so reordering SUITS, BONES or CARDS renumbers the content. Suits
 * and fetters both go through addSuit, and the default export stands last because it hands over
 * what the loops have gathered.
 */
import {
  addFetterArt,
  fetterGift,
  SUBSTITUTE_QUALITY,
  substituteOf,
  substituteRecipe,
} from "@sandbox/content/advance/shared/cardRows";
import { basicAttrs, itemOf, RowBook } from "@sandbox/content/advance/shared/RowBook";
import { vertical } from "@sandbox/content/art/gradients";
import { icon } from "@sandbox/content/art/icon";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { card } from "@sandbox/content/art/recipes/card";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { skillIcon } from "@sandbox/content/art/recipes/skillIcon";
import { treasure } from "@sandbox/content/art/recipes/treasure";
import { defineContent } from "@sandbox/content/build/defineContent";
import { attributeRecord } from "@sandbox/content/core/attributeRecord";
import { upgradeId } from "@sandbox/content/core/upgradeTrack";
import { beast } from "@sandbox/content/world/creatures/beast";
import { butterfly } from "@sandbox/content/world/creatures/butterfly";
import { jellyfish } from "@sandbox/content/world/creatures/farFolk";
import { lantern } from "@sandbox/content/world/creatures/haunts";
import { spider } from "@sandbox/content/world/creatures/hillFolk";
import { qilin } from "@sandbox/content/world/creatures/qilin";
import { creatureScreenSheet, creatureStill } from "@sandbox/content/world/creatures/recipes";
import { crowned } from "@sandbox/content/world/creatures/regalia";
import { serpent } from "@sandbox/content/world/creatures/waterFolk";
import { whale } from "@sandbox/content/world/creatures/whale";
import { joinSheets } from "@sandbox/content/world/figureSheets";
import { elementOf } from "@/battle/formulas/elements";
import type { AttributeTemp, UpgradeTemp } from "@/core/config/rows";
import { avatarCodeOf } from "@/core/goods/avatarCodes";
import { BagType } from "@/core/goods/BagType";
import { SourceJump } from "@/items/tips/protocol";
import { SoulTab, SoulType, soulJump } from "@/role/soul/protocol";
import { soulIcons } from "@/role/soul/soulArt";
import { skulls } from "./skulls";
import { type Art, FOUND_AT, type Likeness, likenessStill } from "./supplies";

/**
 * Bones, cards, suits and fetters all stop at this star, and addSuit writes this many rows and
 * records for each suit or fetter.
 */
const TOP_STAR = 5;
const USUAL_KIND = 2;
const RARE_KIND = 3;
/**
 * Puts the suits' skill icons at 201 to 204. The icons of force.ts (11 to 14 for the first soul)
 * and of rings.ts (from 1 up) are named by the same getSoulSkillIcon, so the numbers must not
 * meet.
 */
const FIRST_SKILL_ICON = 200;

/**
 * The position is data too: it sets a bone's son type, its element, its value in skeletonParts and
 * the number in its soul_bone_part text. A seventh bone would also shift the son types of every
 * later suit.
 */
const BONES = [
  ["头骨", "head-bone"],
  ["臂骨", "arm-bone"],
  ["脊骨", "spine-bone"],
  ["腿骨", "leg-bone"],
  ["盆骨", "hip-bone"],
  ["胸骨", "chest-bone"],
] as const;

/** Bone in its own colour, for where it is looked at closely. */
const ivory = (subject: string): Picture =>
  picture(100, 100, () => icon(subject, 50, 50, 100, vertical(0xfffbee, 0xf0e0bc, 0xb89c6c)));

/**
 * A suit without a kind counts as USUAL_KIND; only RARE_KIND gives its bones an element. Fields
 * the loop does not pick out by name, such as creature and shift, stay together as the likeness
 * for the still.
 */
interface Suit extends Likeness {
  name: string;
  qua: number;
  art: Art;
  skill: AttributeTemp;
  kind?: number;
  hide?: 1;
}

/**
 * Each suit owns six son types in a row, by its place here: the first has bones 1 to 6, the fourth
 * 19 to 24.
 */
const SUITS: Suit[] = [
  {
    name: "撼地",
    qua: 4,
    art: [skulls.bear, "bronze"],
    creature: beast(0xb07a48, { ears: "round", bobtailed: true, pale: 0xf0dcb4 }),
    shift: 6,
    skill: { hp: 6000, desc: "生命+6000" },
  },
  {
    name: "幽鳞",
    qua: 5,
    art: [skulls.serpent, "violet"],
    creature: serpent(0x7a5ad0, 0xe8d8ff),
    shift: 8,
    skill: { dodge: 300, desc: "闪避+300" },
  },
  {
    name: "荒龙",
    qua: 6,
    art: [skulls.dragon, "red"],
    creature: crowned(serpent(0xa83228, 0xffe4b8, 0x5c1420), 0xffb03c),
    shift: 10,
    skill: { crit: 500, desc: "暴击+500" },
    kind: RARE_KIND,
  },
  {
    name: "瑞麟",
    qua: 7,
    art: [skulls.qilin, "gold"],
    creature: qilin(0xf0c45c, { mane: 0xff8a4c, pale: 0xfff4d8, eyes: 0x3fd0e6 }),
    skill: { block: 700, desc: "格挡+700" },
    kind: RARE_KIND,
    // Listed once the first of its bones turns up.
    hide: 1,
  },
];
/**
 * Uses the same sum as the bone ids in the loop below, and the two must stay alike. Only the suit
 * at index 3 is hidden, so the list runs from 3 * 6 + 0 + 1 = 19 to 24.
 */
export const SECRET_BONES = SUITS.flatMap(({ hide }, suit) =>
  hide ? BONES.map((_, place) => suit * BONES.length + place + 1) : [],
);

const CARDS: { name: string; qua: number; art: Art; hide?: 1 }[] = [
  { name: "迷梦蝶", qua: 3, art: [butterfly(0x8fd8ff, 0xf574b4), "pink"] },
  { name: "碧磷蛇", qua: 3, art: [creatureStill(serpent(0x8cd040, 0xf4ffd0), 8), "green"] },
  { name: "织影蛛", qua: 4, art: [creatureStill(spider(0x4c4470, 0x6cf0d0), 3), "violet"] },
  {
    name: "大地熊",
    qua: 4,
    art: [creatureStill(beast(0x9a6a44, { ears: "round", bobtailed: true, pale: 0xe6c8a0 }), 6), "bronze"],
  },
  {
    name: "雪原狐",
    qua: 5,
    art: [creatureStill(beast(0xffffff, { brushes: 1, pale: 0xdff0ff, eyes: 0x3fd0e6 }), 8), "cyan"],
  },
  { name: "沧海蛟", qua: 6, art: [creatureStill(serpent(0x3458b8, 0xcfeaff, 0x8ff4ff), 10), "blue"] },
  // Nobody hears of these, or of their fetter, before the first of them turns up.
  { name: "归墟鲲鱼", qua: 6, art: [creatureStill(whale(0x2c4a9c, 0x8fe0ff)), "blue"], hide: 1 },
  { name: "忘川引灯", qua: 6, art: [creatureStill(lantern(0xc8404c, 0xffd87a)), "red"], hide: 1 },
  { name: "蜃楼海月", qua: 7, art: [creatureStill(jellyfish(0xc89cf8, 0xfff0a8)), "violet"], hide: 1 },
];

/**
 * Son types count from one, so these are the last three of CARDS, the ones with hide. The list is
 * written by hand and has to follow when cards are added, moved or hidden.
 */
export const SECRET_CARDS = [7, 8, 9];

/**
 * Members are son types of CARDS, not indexes: 1 is the first card. The highest member becomes the
 * fetter's own son type, so no two fetters may share it.
 */
const FETTERS: { name: string; qua: number; art: Art; members: number[] }[] = [
  { name: "密林毒影", qua: 4, art: ["spider-alt", "green"], members: [1, 2, 3] },
  { name: "山海之主", qua: 6, art: ["dragon-spiral", "blue"], members: [4, 5, 6] },
  { name: "幽冥秘契", qua: 7, art: ["candle-flame", "violet"], members: SECRET_CARDS },
];

const book = new RowBook();
/**
 * From the upgrade id of a bone at grade 1 to its part of the body, 1 to 6. The bone loop fills it
 * and the export passes it on as SOULBOND.
 */
const skeletonParts: Record<number, number> = {};

/** A suit or a fetter has a row, and a record, for each star of its members. */
function addSuit(row: Omit<UpgradeTemp, "tid" | "maxgrade">, attrsAt: (star: number) => AttributeTemp): void {
  // Stars count from one while the array index counts from zero, so attrsAt is asked for stars 1
  // to 5 and the records lie in star order.
  const records = Array.from({ length: TOP_STAR }, (_, below) => attrsAt(below + 1));
  const columns = {
    ...row,
    icon: row.sonType,
    sort: row.sonType,
    maxgrade: TOP_STAR,
    attrid: book.addAttrs(row, records),
  };
  // The rows of all stars share the same columns, including the attrid that covers the five
  // records; only the grade differs.
  for (let grade = 1; grade <= TOP_STAR; grade++) book.addRow(columns, grade);
}

/** Fire, ice, thunder and poison. */
const ELEMENTS_OF_SKILLS = 4;

/** What the rarest bones add to an element of the companions. */
const elementAttrs = (element: number): AttributeTemp => ({ [`${elementOf(element)?.stem}dam`]: 60 });

/**
 * The suit's row and its animation sheet both take their name from here, so the row finds the
 * figure.
 */
const suitModel = (sonType: number) => `soul_suit_${sonType}`;

for (const [index, { name, qua, art, skill, kind = USUAL_KIND, hide, ...likeness }] of SUITS.entries()) {
  const suit = { masType: SoulType.boneSuit, sonType: index + 1 };
  // The map does more than answer son types for p5: on the way it writes each bone's row, item,
  // picture and skeleton entry.
  const members = BONES.map(([boneName, subject], place) => {
    const id = { masType: SoulType.bone, sonType: index * BONES.length + place + 1 };
    // The same id goes into the row's cost and into the item below, so a bone is raised with
    // single copies of itself.
    const tid = itemOf(id.masType, id.sonType);
    const attrs = basicAttrs(20 * suit.sonType);
    const named = { name: name + boneName, qua };
    // Six places share four elements, so the count wraps round: 1, 2, 3, 4, 1, 2. Zero means that
    // the suit is not rare and its bones add nothing to an element.
    const element = kind === RARE_KIND ? (place % ELEMENTS_OF_SKILLS) + 1 : 0;
    const skillAttrs = element > 0 ? elementAttrs(element) : undefined;
    // Spreading undefined adds no keys, so a bone without an element has neither p1 nor attrid2.
    book.addRow({
      ...id,
      ...named,
      maxgrade: TOP_STAR,
      cost: `${tid},1`,
      attrid: book.addAttrs(id, [attrs]),
      p2: suit.sonType,
      ...(skillAttrs && { p1: element, attrid2: book.addAttrs(id, [skillAttrs], 1) }),
    });
    book.addFood(
      { ...id, maxgrade: TOP_STAR },
      {
        ...named,
        tid,
        desc: `激活魂骨「${named.name}」，已激活时可用于升星。`,
        masttype: id.masType,
        sontype: id.sonType,
        // What it adds to an element counts too.
        p2: attributeRecord({ ...attrs, ...skillAttrs }).attrcap,
        p3: suit.masType,
        ...(skillAttrs && { showtips: 3 }),
        jumpid: FOUND_AT,
        fucjumpid: soulJump(SoulTab.Bones),
        art: goodsIcon(subject, art[1]),
      },
    );
    book.files[soulIcons.getSoulBonePicture(id.sonType)] = treasure(ivory(subject), art[1]);
    // Keyed by grade 1 alone, so a bone has one entry whatever its star.
    skeletonParts[upgradeId(id.masType, id.sonType, 1)] = place + 1;
    return id.sonType;
  });
  // Within this loop the name hides the imported icon function; ivory is declared outside and
  // still draws with the import.
  const icon = FIRST_SKILL_ICON + suit.sonType;
  const attrext = book.addAttrs(suit, [skill], 1);
  const looks = { name: `${name}魂骨`, qua, modulstr: suitModel(suit.sonType) };
  // Grows with both suit and star: the third suit asks basicAttrs for 180 at star 1 and 900 at
  // star 5. Its p5 lists the bones as 13 to 18.
  addSuit({ ...suit, ...looks, attrext, hide, p1: icon, p4: kind, p5: members.join() }, (star) =>
    basicAttrs(60 * suit.sonType * star),
  );
  book.files[soulIcons.getSoulSkillIcon(icon)] = skillIcon(...art);
  book.files[soulIcons.getSoulCardIcon(suit.sonType)] = card(likenessStill(likeness), art[1]);
}

/** It stands in for any guide card that is active. */
export const GUIDE_SUBSTITUTE = substituteOf({ types: { card: SoulType.guideCard } });
book.recipes.push(substituteRecipe(GUIDE_SUBSTITUTE, SoulType.guideCard));
book.goods.push({
  tid: GUIDE_SUBSTITUTE,
  name: "图鉴残页",
  qua: SUBSTITUTE_QUALITY,
  desc: "升星时，可代替任意已激活的武魂图鉴。全部升满之后，余下的可以分解。",
  resolve: 1,
  jumpid: String(SourceJump.Road),
  fucjumpid: soulJump(SoulTab.Guide),
  art: goodsIcon("tied-scroll", "violet", { mark: "鉴" }),
});

for (const [index, { name, qua, art, hide }] of CARDS.entries()) {
  const id = { masType: SoulType.guideCard, sonType: index + 1 };
  const tid = itemOf(id.masType, id.sonType);
  const desc = `激活图鉴「${name}」，已激活时可用于升星。`;
  // Quality 3 gives 30 and quality 7 gives 150. The difference needs a quality above 2 to stay
  // positive.
  const attrid = book.addAttrs(id, [basicAttrs(30 * (qua - 2))]);
  const place = { icon: id.sonType, sort: id.sonType, p4: USUAL_KIND, hide };
  // A star takes one copy of the card itself, and cost2 names the substitute as the other way to
  // pay.
  const cost = { cost: `${tid},1`, cost2: String(GUIDE_SUBSTITUTE) };
  book.addRow({ ...id, ...place, ...cost, name, qua, desc, attrid, maxgrade: TOP_STAR });
  book.addFood(
    { ...id, maxgrade: TOP_STAR },
    {
      tid,
      name,
      qua,
      desc,
      nbtype: BagType.Cards,
      masttype: id.masType,
      sontype: id.sonType,
      p7: `${avatarCodeOf(id.masType)},,${id.sonType}`,
      outsrc: hide ? "挂机奇遇" : "首领掉落",
      jumpid: FOUND_AT,
      fucjumpid: soulJump(SoulTab.Guide),
      art: goodsIcon(...art, { mark: "鉴" }),
    },
  );
  // One art serves twice under two names, as a framed card and as a treasure picture.
  book.files[soulIcons.getSoulGuideCard(id.sonType)] = card(...art);
  book.files[soulIcons.getSoulGuidePicture(id.sonType)] = treasure(...art);
}

// A fetter has the son type of its best card, whose item stands for it.
for (const { name, qua, art, members } of FETTERS) {
  // With the present members this gives 3, 6 and 9. It is the highest number, not the highest
  // quality, so the card meant to stand for a fetter must come last among its members in CARDS.
  const sonType = Math.max(...members);
  const cost = String(itemOf(SoulType.guideCard, sonType));
  const fetter = { masType: SoulType.guideFetter, sonType };
  const gift = fetterGift(book, fetter, name, qua);
  // The gift's columns are spread early so that the name, quality, cost and members given here win
  // over them. The attributes pass through gift.withAttrs at each star: quality 4 starts from 80,
  // quality 7 ends at 700.
  addSuit({ ...fetter, ...gift.columns, name, qua, cost, p5: members.join() }, (star) =>
    gift.withAttrs(basicAttrs(20 * qua * star), star),
  );
  addFetterArt(book, SoulType.guideCard, { sonType, name, maxgrade: TOP_STAR }, art);
}

/**
 * Sheets are numbered from index + 1, the same count as the suits' son types, so they match the
 * modulstr of the rows.
 */
export default defineContent(book.content, {
  animations: joinSheets(...SUITS.map(({ creature }, index) => creatureScreenSheet(suitModel(index + 1), creature))),
  staticData: { SOULBOND: skeletonParts, SOULGUIDE_MAX_NUM: 3 },
  texts: {
    ...Object.fromEntries(BONES.map(([name], index) => [`soul_bone_part_${index + 1}`, name])),
    shikigami55: "<font color={}>{}：{}</font>",
    shikigami121: "<font color={}>{}</font>",
    show_type_243: "魂骨",
    show_type_253: "武魂图鉴",
    upg_243: "魂骨",
    upg_253: "武魂图鉴",
    trump_cap_253: "图鉴总战力：{}",
    trump_253: "已激活图鉴：{}",
    soul95: "魂骨属性",
    soulguide_0: "图鉴属性",
    trump07: "该图鉴已达最高星级",
    soul_raise_all: "一键升星",
    soul_no_bone: "没有可以升星的魂骨",
    soul_bones_ready: "全部魂骨达到{}星<font color={}>（{}/{}）</font>",
  },
});
