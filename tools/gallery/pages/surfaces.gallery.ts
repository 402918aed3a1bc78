/*
 * Displays panel backgrounds, pills, item qualities and small marks side by side for comparison.
 * Local helpers give repeated samples the same shape, and the item tiles are built first so that
 * marks can be attached to some of them before they enter the grid.
 */
import { CENTER, column, image, row, tiles } from "@/engine";
import {
  arrowUp,
  bodyText,
  caption,
  divider,
  emptySlot,
  glassPanel,
  goldPanel,
  goldPill,
  heading,
  insetPanel,
  lock,
  page,
  panel,
  pill,
  qualityColors,
  redDot,
  slotHighlight,
  stamp,
  star,
  tick,
} from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { sampleArt, sampleGoods, section, spread } from "../samples";

export default defineGalleryPage({
  title: "面板",
  order: 4,
  build() {
    // Takes the panel function itself as an argument, so four surfaces can be shown with the same
    // heading, divider and caption.
    const described = (surface: typeof panel, name: string, use: string) =>
      surface({ flex: 1, gap: 6 }, heading({ text: name }), divider(), caption({ text: use }));
    const money = (art: string, text: string) =>
      goldPill(
        { padding: { left: 4, right: 16 }, gap: 12 },
        image(sampleArt(art), { width: 24, height: 24 }),
        bodyText({ text, size: 16 }),
      );
    // Object.keys gives strings, hence the Number call for the quality; the position goes in
    // separately as the first argument.
    const qualities = Object.keys(qualityColors).map((quality, index) => sampleGoods(index, Number(quality)));
    // The optional chaining here and below skips a mark when the colour table has too few entries
    // to supply its tile.
    qualities[1]?.addChild(redDot({ visible: true }));
    qualities[2]?.addChild(arrowUp({ right: 4, bottom: 4 }));
    qualities[3]?.addChild(slotHighlight(CENTER));

    return page(
      { gap: 18 },
      section(
        "底板",
        column(
          { gap: 10 },
          row({ gap: 10 }, described(panel, "普通", "成组的信息"), described(goldPanel, "金边", "最要紧的内容")),
          row(
            { gap: 10 },
            described(insetPanel, "内嵌", "列表与奖励"),
            described(glassPanel, "半透明", "浮在地图之上"),
          ),
        ),
        spread(pill(caption({ text: "第12关 · 青竹林" })), money("coin", "128万"), money("gem", "2460")),
      ),
      section("品质", tiles({ columns: 6, gap: 6 }, ...qualities, emptySlot(), emptySlot())),
      section(
        "标记",
        spread(
          stamp("gallery_claimed"),
          stamp("gallery_sold_out", "red"),
          stamp("gallery_unmet", "grey"),
          star(),
          lock(),
          tick(),
        ),
      ),
    );
  },
});
