/*
 * Gathers the controls used for raising levels: quality tabs, an attribute comparison, bars, star
 * buttons and effect buttons. The page is one nested expression with fixed values, and no handlers
 * are attached here. The tabs alone need a class of their own, a small one that turns their number
 * into a label.
 */
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { starUpButton } from "@/widgets/buttons/CircleUpStarBtn";
import { effectButton, smallEffectButton, wideEffectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { lampBar } from "@/widgets/progress/LightLampProgress";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { goldPanel, page, RED_DOT } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { section, spread } from "../../samples";
import { filledList } from "./sampleRecords";

class QualityTab extends ToggleBtnItem2<number> {
  override refreshView(): void {
    // Looks up a quality name by the tab's number; a tab without data is treated as 0, so the
    // lookup still has a number to work with.
    this.parts.labelDisplay.text = Language.getStringByKey("quality_name", this.data ?? 0);
  }
}

export default defineGalleryPage({
  title: "养成",
  needsGame: true,
  // Label and progress are passed separately and have to be kept in step by hand: 12/20 goes with
  // 60, since 12 / 20 * 100 is 60, and 40/40 goes with 100.
  build: () =>
    page(
      filledList(QualityTab, [3, 4, 5, 6], { horizontal: true, requireSelection: true, justify: "center" }),
      goldPanel(attrComparison().compare({ atk: 860, hp: 17_200, def: 430 }, { atk: 912, hp: 18_240, def: 456 })),
      lampBar({ maximum: 9, proVal: 4, value: 5, totalWidth: 480 }),
      spread(percentBar({ value: 45, width: 220 }), percentBar({ value: 80, width: 220, tone: "blue", masked: true })),
      spread(
        starUpButton({ label: "12/20", progress: 60 }),
        starUpButton({ label: "40/40", progress: 100, star: 3, icon: RED_DOT }),
        starUpButton({ label: "已满星", progress: 100, star: 10, maxGrade: true }),
      ),
      section(
        "流光按钮",
        spread(
          smallEffectButton({ label: "领取" }),
          effectButton({ label: "挑战" }),
          wideEffectButton({ label: "一键进阶" }),
        ),
        spread(priceButton({ price: { tid: Currency.point, count: 680 } }), priceButton({ label: "30元" })),
      ),
    ),
});
