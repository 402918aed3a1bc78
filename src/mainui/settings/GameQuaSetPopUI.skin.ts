/*
 * Builds the quality popup: an explaining text, the radio buttons in a panel and a confirm button
 * in the footer. Only the buttons are handed out as parts, since the view changes nothing else.
 */
import { skin } from "@/engine";
import {
  bodyText,
  footer,
  insetPanel,
  popupCloseButton,
  popupPanel,
  popupTitle,
  primaryButton,
  sectionHeading,
} from "@/widgets/theme";
import { qualityChoice } from "./qualityChoice";

export const gameQuaSetSkin = skin("GameQuaSetPopUI", () => {
  const { quaBtns, quaGroup } = qualityChoice();
  const okBtn = primaryButton("7");
  const closeBtn = popupCloseButton();
  const root = popupPanel(
    { title: popupTitle("family31"), close: closeBtn },
    bodyText("gameseting_4"),
    insetPanel(sectionHeading("gameset26"), quaGroup),
    footer(okBtn),
  );
  return { root, parts: { quaBtns, okBtn, closeBtn } };
});
