/*
 * Supplies the welcome gift that opens at chapter 5: its button on the left bar, its banner, the
 * goods and the texts.
 */
import { IconManager } from "@/core/resources/IconManager";
import { AWARD_BUTTON, XIUXIAN_SWITCH } from "@/guide/novice/protocol";
import { banner } from "../../art/recipes/banner";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { barButtons } from "../../mainui/barButtons";
import { cultivation, gold, points, prize, whetstones } from "./prizes";

const functions = defineFunctions([{ id: XIUXIAN_SWITCH, name: "踏上仙途", opens: atChapter(5) }]);

/**
 * AWARD_BUTTON names both the button and the banner's file, which keeps the two together. The four
 * goods go into the config as one text.
 */
export default defineContent(functions, {
  ...barButtons("left", { [AWARD_BUTTON]: { art: ["present", "入门礼", "red"], index: 61 } }),
  files: {
    [IconManager.getBannerImg(AWARD_BUTTON)]: banner("踏上仙途", "mountain-road", "jade", {
      subtitle: "千里之行，始于足下",
    }),
  },
  config: { NOVICE_AWARD_ITEMS: prize(points(100), gold(20_000), whetstones(10), cultivation(100)) },
  texts: { xiuxian_title: "踏上仙途", xiuxian_desc: "仙路漫漫，师门备下薄礼为你送行", xiuxian_open: "收下好礼" },
});
