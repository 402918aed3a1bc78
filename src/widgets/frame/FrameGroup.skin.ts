/*
 * Lays out a full screen as a header bar, a footer bar and the page area between them. The order
 * of the root's children is the drawing order: background picture, then content, then both bars on
 * top. The screen variants reach the pieces through the returned parts.
 */
import { Currency } from "@/core/goods/currencies";
import { COVER, FILL, group, image, row, skin, spacer } from "@/engine";
import { closeButton, footerBar, frameMetrics, headerBar, ONE_LINE, pageBackground, spacing, title } from "../theme";
import { CurrencyPill } from "./CurrencyPill";

const { width, headerHeight, tabRowHeight } = frameMetrics;
const PAGE_AREA = { ...FILL, top: headerHeight, bottom: tabRowHeight };
const TITLE_WIDTH = 250;

export const frameGroupSkin = skin("FrameGroup", () => {
  const bgImg = image({ ...COVER, ...PAGE_AREA });
  const content = group(PAGE_AREA);
  const titleLab = title({ ...ONE_LINE, textAlign: "left", maxWidth: TITLE_WIDTH });
  // Shares the header with `titleLab`; the `title` setter shows one and hides the other.
  const titleImg = image({ visible: false });
  const goldBtn = new CurrencyPill(Currency.gold);
  const pointBtn = new CurrencyPill(Currency.point);
  const moneyGroup = row({ gap: spacing.md }, goldBtn, pointBtn);
  // Stretches over the footer width that the close button leaves, and stays empty until a tab row
  // is added.
  const tabSlot = group({ flex: 1, alignSelf: "stretch" });
  const closeBtn = closeButton();
  const headerGroup = headerBar(titleLab, titleImg, spacer(), moneyGroup);
  const footerGroup = footerBar(tabSlot, closeBtn);
  const screen = { width, top: 0, bottom: 0, horizontalCenter: 0 };
  const headerParts = { headerGroup, titleLab, titleImg, moneyGroup, goldBtn, pointBtn };
  return {
    root: group(screen, pageBackground(), bgImg, content, headerGroup, footerGroup),
    parts: { ...headerParts, bgImg, content, footerGroup, tabSlot, closeBtn },
  };
});
