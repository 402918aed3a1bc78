/*
 * Lays out a sample advancement screen: a mount on its pedestal, a star row, a panel of attribute
 * gains, a progress bar and two buttons. The stars and the bar are made before the page so that
 * the button handlers can change them in place. One button fills the bar bit by bit and earns a
 * star when it is full, while the other goes straight to the star.
 */
import { CENTER, type Group, group, image, row } from "@/engine";
import {
  arrowRight,
  banner,
  bodyText,
  caption,
  figure,
  footer,
  gainText,
  glow,
  goldPanel,
  helpButton,
  outlinedText,
  page,
  pedestal,
  primaryButton,
  progressBar,
  qualityColor,
  RED_DOT,
  secondaryButton,
  starRow,
} from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { sampleArt, sampleGoodsArt } from "../samples";

const BLESSING_PER_TAP = 60;

/**
 * Gives the name and both figures the same flex, so they share the width left by the arrow and the
 * rows stacked in the panel keep their columns in line.
 */
function growth(name: string, now: number, next: number): Group {
  const cell = { flex: 1, textAlign: "center" } as const;
  return row(
    caption({ ...cell, text: name, size: 18 }),
    bodyText({ ...cell, text: String(now) }),
    arrowRight({ alpha: 0.7 }),
    gainText({ ...cell, text: String(next) }),
  );
}

export default defineGalleryPage({
  title: "示例",
  order: 0,
  build() {
    const stars = starRow({ maximum: 10, value: 6 });
    const blessing = progressBar({ name: "blessing", maximum: 400, value: 180, slideDuration: 200 });
    const advance = secondaryButton({ label: "进阶" });
    const advanceAll = primaryButton({ label: "一键进阶", icon: RED_DOT });
    const addStar = () => {
      // Goes round from the last star to the first: 6 % 10 + 1 is 7, while 10 % 10 + 1 is 1, so
      // the row never drops to 0.
      stars.value = (stars.value % stars.maximum) + 1;
      blessing.value = 0;
    };
    advance.on("tap", () => {
      // From 180 the bar goes to 240, 300 and 360, and the fourth tap asks for 420 of 400, so the
      // test below relies on a bar that stops at its maximum.
      blessing.value += BLESSING_PER_TAP;
      if (blessing.ratio === 1) addStar();
    });
    advanceAll.on("tap", addStar);

    return page(
      group(
        { flex: 1 },
        glow(CENTER),
        pedestal({ horizontalCenter: 0, verticalCenter: 116 }),
        image(sampleArt("horse"), { horizontalCenter: 0, verticalCenter: 22 }),
        banner(
          { horizontalCenter: 0, top: 0 },
          outlinedText({ text: "三阶 · 踏云驹", size: 24, textColor: qualityColor(4) }),
        ),
        helpButton({ right: 0, top: -2 }),
      ),
      figure({ text: "战力 12480", size: 28, textAlign: "center" }),
      stars,
      goldPanel(
        { padding: 16, gap: 12 },
        growth("攻击", 860, 912),
        growth("生命", 17200, 18240),
        growth("防御", 430, 456),
      ),
      blessing,
      row(
        { justify: "center", gap: 6 },
        image(sampleGoodsArt(4), { width: 30, height: 30 }),
        gainText({ text: "36/4" }),
      ),
      footer(advance, advanceAll),
    );
  },
});
