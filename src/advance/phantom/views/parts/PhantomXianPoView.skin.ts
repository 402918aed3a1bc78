/*
 * Builds the layout of the qi page: scenery at the back, a stage with the figure inside its ring
 * of slots, then the suit line, the kind tabs and the scrolling row of cards. The slots and the
 * seal are made here but placed by the shared stage, whose parts are spread into the result so
 * that the view reaches everything through one object.
 */
import { PARTS_PER_SUIT } from "@/advance/phantom/PhantomState";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { COVER, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { soulPage, soulStage } from "@/role/soul/views/soulPage.skin";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { caption, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { PhantomPoCardItem } from "./PhantomPoCardItem";
import { PhdQiToggleBtnItem } from "./PhdQiToggleBtnItem";

/** It stands within the ring of parts. */
const FIGURE_SCALE = { scaleX: 0.66, scaleY: 0.66 };

export const poViewSkin = skin("PhantomXianPoView", () => {
  const bgImg = image({ ...COVER, source: sceneryName("phantom_parts") });
  // One button for each part of a suit; the view matches slot to part by position in this array.
  const slots = Array.from({ length: PARTS_PER_SUIT }, () => new SlotButton());
  const seal = new BonesDisplay().set({ includeInLayout: false });
  // With no size and no touches, the seal takes up no room and leaves taps to the slots.
  const sealGroup = group({ width: 0, height: 0, touchChildren: false }, seal);
  const stage = soulStage(cardFigure(FIGURE_SCALE), { slots, seal: sealGroup });
  const suitLab = caption({ flex: 1 });
  const suitBtn = primaryButton("phantom_suit");
  const toggleBtnList = list({
    renderer: PhdQiToggleBtnItem,
    horizontal: true,
    requireSelection: true,
    gap: spacing.sm,
  });
  const cardList = list({ renderer: PhantomPoCardItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  const suitPanel = insetPanel({ padding: [8, 16] }, row({ gap: spacing.md }, suitLab, suitBtn));
  const { root } = soulPage(stage.stage, suitPanel, toggleBtnList, scroller({ height: 144 }, cardList));
  return {
    root: group(FILL, bgImg, root),
    parts: { ...stage, bgImg, seal, slots, suitLab, suitBtn, toggleBtnList, cardList },
  };
});

export type PoViewParts = PartsOf<typeof poViewSkin>;
