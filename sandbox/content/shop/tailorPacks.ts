/*
 * Sets up a shop with two bundles that the player completes by choice. The shop rows hold the
 * price and the fixed goods, while the preview table holds the goods to choose from, once for the
 * main gift and once for the extra. The row ids connect the two halves.
 */
import { Currency } from "@/core/goods/currencies";
import { TAILOR_SHOP, TAILOR_SWITCH } from "@/shop/tailor/protocol";
import { tailorKey } from "@/shop/tailor/rules";
import { banner } from "../art/recipes/banner";
import { pageTitle } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { goodsText } from "../core/goods/boxContents";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { OutputPills } from "../items/pills";
import { barButtons } from "../mainui/barButtons";
import { defineShops, shopRowId } from "./defineShops";

const { point } = Currency;
const { whetstone, evolutionStone } = ForgingGoods;
const { travelChest, treasureChest } = SampleGoods;
/**
 * This gold comes from the pills, not from the currencies, so the 3 in an extra choice below is a
 * number of pills.
 */
const { experience, gold } = OutputPills;
/**
 * The numbers 1 and 2 repeat the keys under rows in the shop below. If a row gets another key, its
 * id here must follow, or the choices hang on a row that is not sold.
 */
const [SMALL, LARGE] = [shopRowId(TAILOR_SHOP, 1), shopRowId(TAILOR_SHOP, 2)];

const shops = defineShops([
  {
    sellType: TAILOR_SHOP,
    switchId: TAILOR_SWITCH,
    art: banner("私人定制", "sewing-string", "pink", { subtitle: "所求何物，由你来选" }),
    rows: {
      1: { sells: [travelChest, 5], price: [[point, 120]], storagew: 1 },
      2: { sells: [treasureChest, 5], price: [[point, 360]], storagew: 1 },
    },
  },
]);
const functions = defineFunctions([{ id: TAILOR_SWITCH, name: "私人定制", opens: atChapter(32) }]);
const button = barButtons("top", { tailorMade: { art: ["sewing-string", "定制", "pink"], index: 7 } });

/**
 * Each bundle needs two entries, main and extra. A buyer of the small one pays 120 points for 5
 * travel chests, then adds one of the four main goods, say 120 whetstones, and one of the three
 * extras, say a treasure chest.
 */
export default defineContent(functions, shops, button, {
  tables: {
    previewtemp: {
      [tailorKey(SMALL, "main")]: goodsText([whetstone, 120], [evolutionStone, 15], [gemId(1, 3), 1], [gemId(2, 3), 1]),
      [tailorKey(SMALL, "extra")]: goodsText([experience, 3], [gold, 3], [treasureChest, 1]),
      [tailorKey(LARGE, "main")]: goodsText([whetstone, 400], [evolutionStone, 50], [gemId(3, 4), 1], [gemId(4, 4), 1]),
      [tailorKey(LARGE, "extra")]: goodsText([experience, 10], [gold, 10], [treasureChest, 3]),
    },
  },
  sheets: {
    tailormade: { group: "TailorMadeFrame", frames: { tailorm_title: pageTitle("私人定制") } },
  },
  texts: {
    tailor_tab: "定制礼包",
    tailor_left: "小礼包",
    tailor_right: "大礼包",
    tailor_fixed: "必得",
    tailor_main: "主礼任选其一",
    tailor_extra: "附礼任选其一",
    tailor_again: "重选",
    tailor_choose: "请先选好主礼与附礼",
  },
});
