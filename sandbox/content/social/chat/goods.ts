/*
 * Defines the horn that world-channel messages use up, the recipe that makes it and the label of
 * its recipe group. HORN serves as the item's tid, the recipe's id and its product, and CHAT_GROUP
 * joins the recipe to its label, so each must stay the same wherever it appears.
 */
import { Currency } from "@/core/goods/currencies";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import { HORN } from "@/social/chat/rules";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { ComposeCategory } from "../../items/recipeIds";

const CHAT_GROUP = 104;

const goods = defineGoods([
  {
    tid: HORN,
    name: "传音海螺",
    qua: 4,
    desc: "每日免费发言用完后，在世界频道每次发言消耗一个。",
    outsrc: "背包合成",
    jumpid: String(BagJump.Compose),
    art: goodsIcon("spiral-shell", "cyan"),
  },
]);

/**
 * It takes 5 essence and 2000 gold.
 */
const recipe = {
  id: HORN,
  mtype: RecipeKind.Compose,
  name: "传音海螺",
  nmat: HORN,
  p1: ComposeCategory.Others,
  p2: CHAT_GROUP,
  mat1: SmeltGoods.essence,
  ct1: 5,
  mat4: Currency.gold,
  ct4: 2000,
};

export default defineContent(goods, {
  tables: { forgetemp: rowsBy("id", [recipe]) },
  texts: { [`smelting47_${CHAT_GROUP}`]: "聊天" },
});
