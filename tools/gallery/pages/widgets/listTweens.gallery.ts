/*
 * Compares three entrance tweens side by side, one column to each, and lists small item tiles
 * below. A row enters as soon as it is built and plays its leaving tween when tapped.
 */
import { column, group, row } from "@/engine";
import { GoodsItemRenderer2 } from "@/widgets/items/GoodsItemRenderer";
import { BaseListTween, BaseListTween2, BaseListTween3 } from "@/widgets/lists/BaseListTween";
import { bodyText, hint, page, rowPlate } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { section } from "../../samples";
import { curios, filledList } from "./sampleRecords";

const ENTRANCES = { 自左: BaseListTween, 自下: BaseListTween2, 自右: BaseListTween3 };
const ROWS = [1, 2, 3, 4];

function tweenedRows([name, Kind]: [string, typeof BaseListTween]) {
  const rows = ROWS.map((number, index) => {
    const mainGroup = rowPlate({ left: 0, right: 0, touchThrough: false }, bodyText({ text: `${name} ${number}` }));
    // A tween of its own for each row lets a tap send off that row alone.
    const tween = new Kind();
    // Must come before enterTween, which needs a target to move; a plain object with
    // parts.mainGroup is enough, and the index tells the rows apart.
    tween.registerTarget({ parts: { mainGroup } }, index);
    tween.enterTween();
    return group(mainGroup.on("tap", () => tween.leaveTween()));
  });
  return column({ flex: 1, gap: 8 }, ...rows);
}

export default defineGalleryPage({
  title: "入场",
  needsGame: true,
  build: () =>
    page(
      section(
        "列表入场",
        row({ gap: 10 }, ...Object.entries(ENTRANCES).map(tweenedRows)),
        hint({ text: "点击一行，看它离场再回来", textAlign: "center" }),
      ),
      section("小格子", filledList(GoodsItemRenderer2, curios(6), { horizontal: true, justify: "center" })),
    ),
});
