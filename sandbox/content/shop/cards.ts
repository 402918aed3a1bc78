/*
 * Builds the content of the privilege cards: their prices, goods, pictures, opening conditions and
 * the offers that lead to them. Almost everything is derived from the CARDS recipes by walking
 * CARD_TYPES, so a card's pictures, previews and price stay in the same order and under matching
 * names. The drawing helpers turn a recipe into its face and its line of promise, and the export
 * gathers the results under the keys by which they are looked up. The trial token and the offer of
 * the first charge are added by hand beside them.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { cardMark } from "@/shop/cards/cardMark";
import { CARD_TOKEN, CARD_TYPES, CardJump, CardSwitch, cardId } from "@/shop/cards/protocol";
import { RechargeJump } from "@/shop/recharge/protocol";
import { JumpCondition } from "@/widgets/items/jumpChoice";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, darken, mix, shades, type Tone } from "../art/color";
import { ingots } from "../art/emblems";
import { glow } from "../art/filters";
import { halo, metal, vertical } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { cornerKeys, glints, rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { badge } from "../art/recipes/badge";
import { card } from "../art/recipes/card";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageTitle, raisedText } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { circle, clipped, rect } from "../art/svg";
import { fitted, text } from "../art/text";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods } from "../items/forging/goods";
import { OutputPills } from "../items/pills";
import { barButtons } from "../mainui/barButtons";

/**
 * The chapter for the card page and for each single card alike.
 */
const OPENS_AT = 13;
const { gold, point } = Currency;

/**
 * A goods text lists entries of item id and count, split by a comma, with a bar between entries,
 * such as id,1|id,300. The promise is plain wording and is not worked out from these texts.
 */
interface CardRecipe {
  name: string;
  yuan: number;
  art: [subject: Subject, tone: Tone];
  /** What its pages promise. */
  promise: string;
  /** Goods texts: once, led by the big prize, and day by day. */
  once: string;
  daily: string;
}

/**
 * The Record type asks for a recipe for each card type, so a new type without one fails to
 * compile. The amounts in a promise repeat those of the goods texts and must be changed together:
 * the first card promises 300 at once and 40 a day, which are the point entries of once and daily.
 * At once, each card gives ten times its price in points: 30 yuan give 300, 68 give 680 and 128
 * give 1280.
 */
const CARDS: Record<(typeof CARD_TYPES)[number], CardRecipe> = {
  1: {
    name: "青鸾卡",
    yuan: 30,
    art: ["feathered-wing", "jade"],
    promise: "立得300仙玉 · 每日再领40仙玉",
    once: `${itemOf(rideSystem.types.card, 3)},1|${point},300|${gold},200000`,
    daily: `${point},40|${gold},30000|${OutputPills.experience},1`,
  },
  2: {
    name: "金狮卡",
    yuan: 68,
    art: ["lion", "gold"],
    promise: "立得680仙玉 · 每日再领80仙玉",
    once: `${itemOf(petSystem.types.card, 4)},1|${point},680|${ForgingGoods.evolutionStone},20`,
    daily: `${point},80|${SampleGoods.travelChest},2|${ForgingGoods.evolutionStone},2`,
  },
  3: {
    name: "凤凰卡",
    yuan: 128,
    art: ["phoenix", "red"],
    promise: "立得1280仙玉 · 每日150仙玉 · 幸运讨伐+2",
    once: `${itemOf(wingSystem.types.card, 4)},1|${point},1280|${SampleGoods.treasureChest},10`,
    daily: `${point},150|${SampleGoods.treasureChest},1|${ForgingGoods.evolutionStone},4`,
  },
};

const FACE = { width: 156, height: 104 };
const DETAIL = { width: 440, height: 34 };

/** The face of a card: engraved metal with its beast. */
function face({ name, art: [subject, tone] }: CardRecipe) {
  // The beast, its rays and its halo share one centre, at about 106 by 48, right of the middle.
  // That leaves the lower left for the name.
  const { width, height } = FACE;
  const { light, base, dark } = shades(tone);
  // Inset by 2 on each side, which makes it 152 by 100. An outline is drawn half outside its
  // shape, here 1.2 of 2.4, so the gold border still fits into the picture.
  const frame = [2, 2, width - 4, height - 4] as const;
  // Painted from back to front. Metal, rays, beast and the dark strip at the bottom are clipped to
  // the rounded frame; the strip covers the last 34 of the height and keeps the name readable.
  // Border, corners and name come after the clip, which would otherwise cut away the outer half of
  // the border.
  return picture(width, height, () => [
    clipped(
      rect(...frame, { rx: 10 }),
      rect(...frame, { fill: vertical(mix(dark, base, 0.35), [0.55, dark], darken(dark, 0.45)) }),
      rays(width * 0.68, height * 0.46, width * 0.7, base, 18),
      circle(width * 0.68, height * 0.46, 58, { fill: halo(light, 0.65) }),
      glow(alpha(light, 0.5), 5, emblem(subject, width * 0.68, height * 0.46, 76, tone)),
      glints(width, height, 7, light, name),
      rect(0, height - 34, width, 34, { fill: vertical(alpha(darken(dark, 0.6), 0), alpha(darken(dark, 0.6), 0.85)) }),
    ),
    rect(...frame, { rx: 10, fill: "none", stroke: metal("gold"), strokeWidth: 2.4 }),
    cornerKeys(width, height, 8, alpha(shades("gold").base, 0.7)),
    raisedText(name, 16, height - 22, "gold", { size: 24, font: "heavySerif", align: "left" }),
  ]);
}

/**
 * Has the size of a face, so it can lie exactly over one. With a stroke of 3 and an inset of 1.5,
 * the outer edge of the line meets the edge of the picture.
 */
const selection = picture(FACE.width, FACE.height, () =>
  rect(1.5, 1.5, FACE.width - 3, FACE.height - 3, { rx: 11, fill: "none", stroke: 0xfff2c4, strokeWidth: 3 }),
);

function detail({ promise }: CardRecipe) {
  const { width, height } = DETAIL;
  // Fits the promise into 400 of the 440, which leaves 20 free on each side of the centred line.
  const style = fitted(promise, width - 40, { size: 21, font: "heavy", fill: 0xffe9a8, stroke: 0x3a1a08 });
  return picture(width, height, () => text(promise, width / 2, height / 2, style));
}

/** The first charge, and then the cards, one after the other. */
const OFFERS: readonly (readonly [condition: number, jumpid: number, icon: string])[] = [
  [JumpCondition.FirstCharge, RechargeJump, "offer_first"],
  ...CARD_TYPES.map((type) => [CardSwitch[type], CardJump, `offer_card_${type}`] as const),
];
/**
 * The names must be those of the icons in OFFERS, as both are turned into the same paths. The
 * cards' names are built by the same pattern from the type; offer_first is written out in both
 * places.
 */
const offerPictures = {
  [IconManager.getResultsOpenIcon("offer_first")]: medallion(ingots, "首充", { tone: "red" }),
  ...Object.fromEntries(
    CARD_TYPES.map((type) => {
      const { name, art } = CARDS[type];
      return [IconManager.getResultsOpenIcon(`offer_card_${type}`), medallion(art[0], name, { tone: "violet" })];
    }),
  ),
};

/**
 * Name, picture and description follow the first card by hand. Renaming that card or changing its
 * art in CARDS does not reach this item.
 */
const token = defineGoods([
  {
    tid: CARD_TOKEN,
    name: "青鸾令",
    qua: 5,
    desc: "可在特权卡处启用青鸾卡七日，每日领取好礼。",
    outsrc: "特权卡初开时赠送",
    fucjumpid: CardJump,
    art: goodsIcon("feathered-wing", "jade", { mark: "令" }),
  },
]);

/**
 * Each card has a switch of its own beside the common one, and OFFERS uses that switch as the
 * condition of the card's offer.
 */
const functions = defineFunctions([
  { id: CardSwitch.All, name: "特权卡", opens: atChapter(OPENS_AT) },
  ...CARD_TYPES.map((type) => ({ id: CardSwitch[type], name: CARDS[type].name, opens: atChapter(OPENS_AT) })),
]);
const button = barButtons("left", { privilege_card: { art: ["command-token", "特权", "violet"], index: 3 } });

/**
 * Each card yields two entries, such as pc_card_1 and pc_detail_1, which the export turns into one
 * record of frames.
 */
const frames = CARD_TYPES.flatMap((type) => [
  [`pc_card_${type}`, face(CARDS[type])],
  [`pc_detail_${type}`, detail(CARDS[type])],
]);
/**
 * These names are built with cardId, not with the bare type as the frames above are.
 */
const announced = CARD_TYPES.map((type) => {
  const { name, art } = CARDS[type];
  return [`actived_type_${cardId(type)}`, card(...art, { name })];
});
const marks = Object.fromEntries(
  CARD_TYPES.map((type) => [cardMark(type), badge(...CARDS[type].art, { size: 44, shape: "hexagon" })]),
);
/**
 * The last part of the key tells the two goods texts apart: 300_1_1 is what the first card gives
 * once, 300_1_2 what it gives daily.
 */
const previews = CARD_TYPES.flatMap((type) => [
  [`300_${type}_1`, CARDS[type].once],
  [`300_${type}_2`, CARDS[type].daily],
]);

/**
 * The three lists of SOURCE_OFFER belong together by position, and taking them all from OFFERS
 * keeps them equally long and in one order. The prices are joined in the order of CARD_TYPES, so
 * with types 1, 2 and 3 in turn the text is 30,68,128. The fixed icon offer_card_1 relies on the
 * picture made for the first card.
 */
export default defineContent(functions, token, button, {
  tables: { previewtemp: Object.fromEntries(previews) },
  files: { ...marks, ...offerPictures },
  staticData: {
    SOURCE_OFFER: {
      jumpid: CardJump,
      icon: "offer_card_1",
      optypeList: OFFERS.map(([condition]) => condition),
      jumpidList: OFFERS.map(([, jumpid]) => jumpid),
      iconList: OFFERS.map(([, , icon]) => icon),
    },
  },
  config: { PRIVILEGE_CARD_PRICE: CARD_TYPES.map((type) => CARDS[type].yuan).join(",") },
  sheets: {
    activedpop: { frames: Object.fromEntries(announced) },
    privilegecard: {
      group: "PrivilegeCardFrame",
      frames: { ...Object.fromEntries(frames), pc_light: selection, pc_title: pageTitle("特权卡") },
    },
  },
  json: { output: { [CardJump]: "特权卡" } },
  texts: {
    lucky_card_condition: "激活凤凰卡",
    pc_tab: "特权卡",
    pc_1: "免费体验",
    pc_2: "{}元永久保留",
    pc_4_2: "购买后永久有效，每日皆可领取好礼",
    pc_6: "已累计领取{}天",
    pc_7: "特权生效中",
    pc_8: "激活特权",
    pc_free_left: "免费体验剩余{}",
  },
});
