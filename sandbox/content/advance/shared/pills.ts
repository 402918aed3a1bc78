import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { defineContent, rowsBy } from "@sandbox/content/build/defineContent";
import { defineGoods } from "@sandbox/content/core/goods/defineGoods";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { itemOf, RowBook } from "./RowBook";

/** The pill kinds of all card systems. `perStar` is the room that each star of a card makes. */
const PILLS = [
  { name: "培元丹", qua: 4, tone: "green", perStar: 5, attrs: { hp: 200 } },
  { name: "淬锋丹", qua: 5, tone: "orange", perStar: 3, attrs: { atk: 15 } },
  { name: "固甲丹", qua: 6, tone: "blue", perStar: 2, attrs: { def: 20 } },
] as const;

const book = new RowBook();
for (const [index, { name, qua, tone, perStar, attrs }] of PILLS.entries()) {
  const id = { masType: UpgradeType.Pill, sonType: index + 1 };
  const tid = itemOf(id.masType, id.sonType);
  book.addRow({ ...id, name, maxgrade: 1, cost: String(tid), p1: perStar, attrid: book.addAttrs(id, [attrs]) + 1 });
  book.goods.push({
    tid,
    name,
    qua,
    desc: "喂给已激活的外观，永久提升属性。",
    art: goodsIcon("concentration-orb", tone),
  });
}
const goods = defineGoods(book.goods);

export default defineContent({
  tables: { upgradetemp: rowsBy("tid", book.rows), attrtemp: book.attrtemp, goodstemp: goods.rows },
  files: goods.files,
});
