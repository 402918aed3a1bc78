/*
 * Lays out the bone page: a stage with the figure, a skill panel that holds the suit's button, a
 * row of kind tabs and a scrolling row of suit cards. The parts that the stage and the skill panel
 * return are merged with the page's own, so that the view reaches them through one flat object.
 */
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { specialAttrPanel } from "@/advance/shared/views/parts/BaseUpgAttrUI";
import { list, scroller, skin } from "@/engine";
import { primaryButton, smallButton, spacing } from "@/widgets/theme";
import { soulFigure } from "../SoulFigure";
import { skillPanel, soulPage, soulStage } from "../soulPage.skin";
import { SoulBoneItem } from "./SoulBoneItem";
import { SoulBoneToggleBtn } from "./SoulBoneToggleBtn";

/**
 * Both rows keep a selection because the view takes the current kind and the current suit from
 * them.
 */
const CHOICE_ROW = { horizontal: true, requireSelection: true } as const;

export const soulBoneViewSkin = skin("SoulBoneAdvanceView", () => {
  const onekeyBtn = smallButton("soul_raise_all");
  const stageParts = soulStage(soulFigure(), { right: [onekeyBtn] });
  const specialAttr = stageParts.stage.addChild(specialAttrPanel({ width: 130, right: 0, bottom: 0 }));
  const suitBtn = primaryButton({ width: 108 });
  const skillParts = skillPanel(suitBtn);

  const toggleBtnList = list({ ...CHOICE_ROW, renderer: SoulBoneToggleBtn, gap: spacing.sm });
  const cardList = list({ ...CHOICE_ROW, renderer: SoulBoneItem, gap: spacing.xs });
  // As high as one card, since the cards lie in a single row.
  const cardScroller = scroller({ height: CARD_CELL.height }, cardList);
  const { root } = soulPage(stageParts.stage, skillParts.skillGroup, toggleBtnList, cardScroller);
  return { root, parts: { ...stageParts, ...skillParts, onekeyBtn, specialAttr, suitBtn, toggleBtnList, cardList } };
});
