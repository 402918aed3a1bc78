/*
 * Builds the layout of the suit page: a strip of suits with arrows, a panel with the chosen suit's
 * name and progress, a scrolling grid of its cards, the attribute steps, and a footer of buttons.
 * The parts are made first, then nested into one root, and handed out by name. No game data is
 * read here: `AnecdoteView` fills the lists and texts, and decides which parts are visible.
 */
import { group, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { FrameEffectTogView } from "@/widgets/frame/FrameEffectTogView";
import {
  caption,
  footer,
  heading,
  insetPanel,
  linkButton,
  page,
  panel,
  primaryButton,
  progressBar,
  secondaryButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { AnecdoteCardItem } from "./AnecdoteCardItem";
import { AnecdoteSuitAttrItem } from "./AnecdoteSuitAttrItem";
import { AnecdoteSuitItem, SUIT_CELL } from "./AnecdoteSuitItem";

const COLUMNS = 3;
/** From one suit to the next. */
export const SUIT_PITCH = SUIT_CELL.width + spacing.sm;
/** More suits than these scroll between arrows. */
export const SHOWN_SUITS = 4;

export const anecdoteViewSkin = skin("AnecdoteView", () => {
  // The gap must stay the one in `SUIT_PITCH`, because the view hands that pitch to the arrows as
  // their step.
  const suitItemList = list({ renderer: AnecdoteSuitItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  // The horizontal placing is left out on purpose of the layout: `listSuits` sets left and right,
  // or the centre, by the number of suits.
  const suitScroller = scroller({ top: 0, bottom: 0, scrollPolicyV: "off" }, suitItemList);
  const arrows = new FrameEffectTogView();
  const suitGroup = group({ height: SUIT_CELL.height }, suitScroller, arrows);
  const suitNameLab = heading({ wordWrap: false });
  const progressTxt = valueText({ flex: 1 });
  const linkBtn = linkButton("output01");
  const proBar = progressBar({ labelled: false, alignSelf: "stretch", slideDuration: 250 });
  const descLab = caption();
  const cardList = tileList({
    renderer: AnecdoteCardItem,
    columns: COLUMNS,
    gap: spacing.sm,
    padding: [spacing.lg, 0],
    justify: "center",
  });
  const suitAttrGroup = list({ renderer: AnecdoteSuitAttrItem, gap: spacing.xs });
  const autoBtn = primaryButton("athena_25");
  const linkBtn2 = secondaryButton("output01");
  // Both buttons share the footer, and `updateButtons` shows one at a time: raising while
  // something can grow, sources otherwise.
  const buttonGroup = footer({ height: 56 }, autoBtn, linkBtn2);
  const root = page(
    { padding: [12, 20] },
    suitGroup,
    insetPanel(row({ gap: spacing.md }, suitNameLab, progressTxt, linkBtn), proBar, descLab),
    scroller({ flex: 1 }, cardList),
    panel(heading("anecdote_suit_steps"), suitAttrGroup),
    buttonGroup,
  );
  return {
    root,
    parts: {
      suitGroup,
      suitScroller,
      suitItemList,
      arrows,
      suitNameLab,
      progressTxt,
      linkBtn,
      proBar,
      descLab,
      cardList,
      suitAttrGroup,
      autoBtn,
      linkBtn2,
      buttonGroup,
    },
  };
});

export type AnecdoteViewParts = PartsOf<typeof anecdoteViewSkin>;
