import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { column, FILL, group, list, row, scroller, skin } from "@/engine";
import { caption, insetPanel, page, primaryButton, smallButton, spacing } from "@/widgets/theme";
import { SoulSkillBtn } from "../SoulSkillBtn";
import { soulStage } from "../soulStage";
import { SoulBoneItem } from "./SoulBoneItem";
import { SoulBoneToggleBtn } from "./SoulBoneToggleBtn";

export const soulBoneViewSkin = skin("SoulBoneAdvanceView", () => {
  const onekeyBtn = smallButton("soul_raise_all");
  const stageParts = soulStage({ right: [onekeyBtn] });
  const partGroup = stageParts.stage.addChild(group(FILL));

  const skillIcon = new SoulSkillBtn();
  const skillTxt = caption();
  const progressTxt = caption();
  const suitBtn = primaryButton({ width: 108 });
  const texts = column({ flex: 1, gap: spacing.xs }, skillTxt, progressTxt);
  const skillGroup = insetPanel({ padding: [8, 12] }, row({ gap: spacing.sm }, skillIcon, texts, suitBtn));

  const toggleBtnList = list({
    renderer: SoulBoneToggleBtn,
    horizontal: true,
    requireSelection: true,
    gap: spacing.sm,
  });
  const cardList = list({ renderer: SoulBoneItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  const cardScroller = scroller({ height: CARD_CELL.height }, cardList);
  return {
    root: page({ gap: spacing.sm, padding: [12, 20] }, stageParts.stage, skillGroup, toggleBtnList, cardScroller),
    parts: { ...stageParts, onekeyBtn, partGroup, skillIcon, skillTxt, progressTxt, suitBtn, toggleBtnList, cardList },
  };
});
