/*
 * Fills a `RowBook` of its own with the pills that card systems share, and exports its content.
 * Each entry of `PILLS` becomes a row, an attribute record and a goods item: the row's cost names
 * the item, and its `attrid` the record. The loop has to run before the export, since
 * `book.content` reads what has been gathered by then.
 */
import { shades, type Tone, WHITE } from "@sandbox/content/art/color";
import { radial } from "@sandbox/content/art/gradients";
import { emblem, type Subject } from "@sandbox/content/art/icon";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { circle, path } from "@sandbox/content/art/svg";
import { defineContent } from "@sandbox/content/build/defineContent";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { SourceJump } from "@/items/tips/protocol";
import { itemOf, RowBook } from "./RowBook";

/** A glossy bead, stamped with what it strengthens. */
/** A round pill with its stamp. */
export function pill(tone: Tone, stamp: Subject): Picture {
  const { light, base, dark } = shades(tone);
  return goodsIcon(
    picture(64, 64, () => [
      circle(32, 32, 26, { fill: radial(light, base, dark) }),
      path("M13 27Q16 15 28 12", { fill: "none", stroke: WHITE, strokeWidth: 3, strokeLinecap: "round" }),
      emblem(stamp, 32, 33, 32, "silver"),
    ]),
    tone,
  );
}

/** The pill kinds of all card systems. `perStar` is the room that each star of a card makes. */
const PILLS = [
  { name: "培元丹", qua: 4, art: pill("green", "jade-vase"), perStar: 5, attrs: { hp: 200 } },
  { name: "淬锋丹", qua: 5, art: pill("orange", "broadsword"), perStar: 3, attrs: { atk: 15 } },
  { name: "固甲丹", qua: 6, art: pill("blue", "shield"), perStar: 2, attrs: { def: 20 } },
] as const;

const book = new RowBook();
for (const [index, { name, qua, art, perStar, attrs }] of PILLS.entries()) {
  // The number is the place in `PILLS`, from 1, so moving an entry renumbers its row, record and
  // item.
  const id = { masType: UpgradeType.Pill, sonType: index + 1 };
  const tid = itemOf(id.masType, id.sonType);
  // `addAttrs` answers the base, one below the first record; adding 1 makes `attrid` point at the
  // record itself.
  book.addRow({ ...id, name, maxgrade: 1, cost: String(tid), p1: perStar, attrid: book.addAttrs(id, [attrs]) + 1 });
  book.goods.push({
    tid,
    name,
    qua,
    desc: "喂给已激活的外观，永久提升属性。",
    jumpid: [SourceJump.ChapterBoss, SourceJump.Road].join(),
    art,
  });
}

export default defineContent(book.content);
