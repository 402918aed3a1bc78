/*
 * Builds the first-charge offer: three price tiers with three days of goods apiece, plus the art,
 * switches, button and texts around them. TIERS is the source for the tiers: it is flattened into
 * one pack per tier and day, and its keys also supply the amounts lettered on the tier buttons. A
 * tier's number is its place among those keys, which ties a pack's icon number to the button frame
 * of the same number. The separate first-charge gift is a single preview row with its goods
 * written out by hand.
 */
import { fireSystem } from "@/advance/fire/fireSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { sequence } from "@/core/utils/lists";
import { FIRST_CHARGE_GIFT, FirstChargePacks, FirstChargeSwitch } from "@/shop/first/protocol";
import { FIRST_CHARGE_DAY } from "@/shop/first/rules";
import { itemOf } from "../advance/shared/RowBook";
import { ingots } from "../art/emblems";
import { place } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { lettering } from "../art/recipes/lettering";
import { treasure } from "../art/recipes/treasure";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { OutputPills } from "../items/pills";
import { barButtons } from "../mainui/barButtons";
import { fixedPlate } from "../widgets/theme/plate";
import { definePacks, type PackRecipe } from "./definePacks";

const { gold, point } = Currency;
const { treasureChest } = SampleGoods;
const { evolutionStone } = ForgingGoods;
/**
 * Returns the bare tid, so the count is written after it in the goods texts. The helper of the
 * same name in growthGoods appends the count itself; the two are not interchangeable.
 */
const card = (system: { types: { card: number } }, sonType: number) => itemOf(system.types.card, sonType);

/** By the total charge that wins them, the goods of the first days. A card that can be had nowhere so early leads. */
const TIERS: Record<number, string[]> = {
  6: [
    `${card(wingSystem, 3)},1|${gold},100000`,
    `${treasureChest},3|${OutputPills.experience},3`,
    `${point},60|${evolutionStone},10`,
  ],
  30: [
    `${card(rideSystem, 4)},1|${gold},300000`,
    `${treasureChest},6|${gemId(1, 3)},2`,
    `${point},200|${evolutionStone},30`,
  ],
  98: [
    `${card(petSystem, 4)},1|${gold},800000`,
    `${card(fireSystem, 4)},1|${treasureChest},15`,
    `${point},600|${evolutionStone},80`,
  ],
};

/**
 * Integer-like keys are walked in ascending order however they are written, so 6, 30 and 98 yuan
 * become tiers 1, 2 and 3, and a new amount in between renumbers those above it. The tid packs
 * tier and day into its last two digits: the second day of 30 yuan is Tiers * 1000 + 22. That
 * leaves room for nine days a tier before tids run into the next one. A pack asks for two things:
 * the total charge in value1 and the day, counted from 1, in value2.
 */
const tierPacks = Object.entries(TIERS).flatMap(([yuan, days], tier) =>
  days.map(
    (goods, day): PackRecipe => ({
      tid: FirstChargePacks.Tiers * 1000 + (tier + 1) * 10 + day + 1,
      mastype: FirstChargePacks.Tiers,
      sontype: Number(yuan),
      price: 0,
      icon: tier + 1,
      p1: day + 1,
      type1: ConditionType.Charge,
      value1: Number(yuan),
      type2: FIRST_CHARGE_DAY,
      value2: day + 1,
      goods,
    }),
  ),
);

const functions = defineFunctions([
  { id: FirstChargeSwitch.Packs, name: "首充豪礼" },
  { id: FirstChargeSwitch.Gift, name: "首充礼包" },
]);
const packs = definePacks(tierPacks);
const button = barButtons("left", { first_charge: { art: [ingots, "首充", "red"], index: 1 } });

const STAGE = { width: 456, height: 268 };
/**
 * Serves as the plate's size and, halved, as the centre of its lettering, so a resized button
 * keeps its text in the middle.
 */
const TIER_BUTTON = { width: 140, height: 54 };

const tierButton = (yuan: string) =>
  fixedPlate({ ...TIER_BUTTON, radius: 10, fill: [0xb8322c, 0x6e1714], edge: [0xfff2c4, 0xd99a2b], edgeWidth: 2 }, () =>
    place(lettering(`充${yuan}元`, { size: 24 }), TIER_BUTTON.width / 2, TIER_BUTTON.height / 2),
  );

/**
 * The gift's preview row repeats amounts from the 6 yuan tier without being derived from it, so a
 * change in TIERS must be carried over by hand. The button frames follow the number of tiers, but
 * the day labels are fixed at three: a fourth day of goods would have no fc2_day_4 to show.
 */
export default defineContent(functions, button, packs, {
  tables: {
    previewtemp: {
      [FIRST_CHARGE_GIFT]: `${card(wingSystem, 3)},1|${point},60|${gold},100000|${treasureChest},3`,
    },
  },
  staticData: { FIRSTCHARGE_CH: 10 },
  sheets: {
    firstcharge2: {
      group: ["FirstChargePop2", "FirstChargePopFrame"],
      frames: {
        fc2_stage: backdrop("dusk", { ...STAGE, pagoda: false, seed: "first charge" }),
        fc2_gift: treasure("open-treasure-chest", "gold", { gems: 6 }),
        fc2_slogan: lettering("充得越早\n仙缘越好", { size: 26 }),
        ...Object.fromEntries(Object.keys(TIERS).map((yuan, tier) => [`fc2_btn_${tier + 1}`, tierButton(yuan)])),
        ...Object.fromEntries(sequence(3, 1).map((day) => [`fc2_day_${day}`, lettering(`第${day}天`, { size: 20 })])),
      },
    },
  },
  texts: {
    first_day: "首充第{}天可领",
    first_charge_title: "首充豪礼",
    first_charge_desc: "累计充值{}元，三日好礼逐日领取",
    first_paid: "（已充值{}元）",
    first_tomorrow: "明日可领",
    first_gift_desc: "充值任意金额，即得以下好礼",
  },
});
