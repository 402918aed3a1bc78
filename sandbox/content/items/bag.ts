/*
 * Defines the content of the bag and its smelting page: the two goods that smelting yields, the
 * privileges that govern it, the backdrop and the texts. Goods and privilege rows are built first
 * and then merged into one export.
 */
import { TipButton } from "@/core/goods/goodsKinds";
import { AUTO_SMELTING_PRIVILEGE } from "@/core/goods/smeltSlot";
import { BagJump } from "@/items/bag/BagTab";
import { SMELT_LIMIT_PRIVILEGE, SmeltGoods } from "@/items/bag/rules";
import { backdrop } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { allOf, atLevel, atVip, privilegeRows } from "../core/privilegeRows";
import { DIVINE_IRON_RECIPE } from "./recipeIds";

/**
 * The essence carries a compose button in p8 and the recipe it opens in p5. Its description speaks
 * of ten pieces for one divine iron, so it has to follow that recipe.
 */
const goods = defineGoods([
  {
    tid: SmeltGoods.coin,
    name: "熔炼值",
    qua: 4,
    desc: "熔炼装备所得，可用于打造装备。",
    jumpid: String(BagJump.Smelting),
    fucjumpid: BagJump.Make,
    art: goodsIcon("metal-bar", "orange"),
  },
  {
    tid: SmeltGoods.essence,
    name: "熔魄",
    qua: 5,
    desc: "上品装备熔化时逸出的精华，每日所得有限。十枚熔魄可合成一块神铁，也可用于合成装扮。",
    p8: TipButton.Compose,
    p5: DIVINE_IRON_RECIPE,
    jumpid: String(BagJump.Smelting),
    art: goodsIcon("fire-gem", "violet"),
  },
]);

/**
 * The rows for level 60 and VIP3 are the two raises that the third line of the smelting help
 * names, so keep both in step.
 */
const limits = privilegeRows(SMELT_LIMIT_PRIVILEGE, 1, [
  { ...allOf(atLevel(1)), reward: 50 },
  { ...allOf(atLevel(60)), reward: 50 },
  { ...allOf(atVip(3)), reward: 100 },
]);

const smeltsByItself = privilegeRows(AUTO_SMELTING_PRIVILEGE, 1, [allOf(atVip(4))]);

/**
 * Both sets of privilege rows share one table, so their keys must differ. The backdrop is named
 * twice, with a dot as an image and with an underscore in the group; rename both together.
 */
export default defineContent(goods, {
  tables: { privilegetemp: { ...limits, ...smeltsByItself } },
  images: { "bag_smelting_bg1.jpg": backdrop("dusk", { height: 756, dim: 0.65, place: "hall" }) },
  groups: { SmeltingView: ["bag_smelting_bg1_jpg"] },
  config: { SMELT_COINS: "3,2|4,4|5,8|6,20" },
  json: {
    output: { [BagJump.Goods]: "背包", [BagJump.Smelting]: "装备熔炼" },
    desc: {
      SMELTING: [
        "1. 熔炼装备可获得<font color=#41ff28>熔炼值</font>与铜钱，品质和等级越高，所得越多。",
        "2. 橙色及以上的装备还会产出<font color=#41ff28>熔魄</font>，每日上限在零点重置。",
        "3. 角色达到60级或达到VIP3，可提高每日上限。",
      ].join("\n"),
    },
  },
  texts: {
    bag_tab: "背包",
    bag_smelting: "熔炼",
    bag_all: "全部",
    bag_equipment: "装备",
    bag_props: "道具",
    bag_materials: "材料",
    bag_gems: "宝石",
    bag_capacity: "容量 {}/{}",
    bag_equipment_capacity: "装备容量 {}/{}",
    bag_smelt_all: "一键熔炼",
    smelting7: "没有可以熔炼的装备，珍稀装备可以分解",
    smelting8: "开始熔炼",
    smelting45: "每个部位值得穿戴的最强装备会自动保留",
    smelting48: "今日获得熔魄",
    smelting51: '<font color="{}">{}/{}</font>　<a href="event:limit"><u>提升上限</u></a>',
    smelting55: "熔炼后背包空间仍然不足，是否前往整理？",
    smelting_shop: "熔炼商店",
    smelting_pack: "熔炼礼包",
    smelting_pet: "灵宠增产{}%",
    smelting_pieces: "累计熔炼{}件装备",
    ra_6: "收益+{}%",
    campaign88_1: "通过第{}层后才能扫荡",
    campaign88_2: "通过第{}层后才能扫荡",
    campaign88_3: "通过第{}层后才能扫荡",
  },
});
