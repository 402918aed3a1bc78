/*
 * Builds the layers of one place in the explore list: the land at the back, then the explorer,
 * labels and lists, then the buttons, and on top the two covers for a locked place and for the
 * preview. Which of them are visible is left to the item that uses the skin.
 */
import { CENTER, column, FILL, group, list, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  colors,
  glassPanel,
  hint,
  lock,
  ONE_LINE,
  outlinedText,
  smallButton,
  smallPrimaryButton,
  smallQuietButton,
  spacing,
  themeImage,
} from "@/widgets/theme";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { LAND } from "../exploreArt";
import { BodyItem } from "./BodyItem";
import { MovingLand } from "./MovingLand";

/** The explorer's feet, between the party and the buttons. */
const HERO = { x: 256, y: 122, scaleX: 0.8, scaleY: 0.8 } as const;

export const exploreItemSkin = skin("ExploreMainItem", () => {
  const land = new MovingLand();
  const nameTxt = outlinedText({ ...ONE_LINE, left: 12, top: 8, size: 22, bold: true });
  const stateTxt = outlinedText({ ...ONE_LINE, right: 14, top: 12, textColor: colors.textGold });
  const partyList = list({ renderer: BodyItem, horizontal: true, gap: 4, left: 12, bottom: 10 });
  const hero = new FigureBattleView().set({ ...HERO, includeInLayout: false });
  const foundList = rewardStrip({ size: 44, justify: "end", right: 12, top: 38, width: 236 });
  const addImg = themeImage("round_plus", { ...CENTER, width: 52, height: 52 });
  const lookBtn = smallQuietButton("explore_gain");
  const quickBtn = smallButton("explore27");
  const getBtn = smallPrimaryButton("104");
  const buttons = row({ right: 10, bottom: 10, gap: spacing.sm }, lookBtn, quickBtn, getBtn);

  const gainTxt = hint({ textAlign: "center" });
  const rewardList = rewardStrip({ size: 56 });
  // Covers the whole item and takes touches itself, so a tap on the open preview does not reach
  // the buttons below.
  const previewGroup = glassPanel(
    { ...FILL, touchThrough: false, justify: "center" },
    column({ gap: spacing.sm }, rewardList, gainTxt),
  );
  const lockTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 18 });
  const lockGroup = group({ ...FILL, touchThrough: false }, lock({ horizontalCenter: 0, top: 24 }), lockTxt);

  // The order of these keys is also the drawing order, since their values are spread into the
  // root. The land must stay first, or it would cover whatever comes before it.
  const controls = { land, hero, addImg, nameTxt, stateTxt, partyList, foundList };
  const root = group({ ...LAND }, ...Object.values(controls), buttons, lockGroup, previewGroup);
  return {
    root,
    parts: { ...controls, lookBtn, quickBtn, getBtn, gainTxt, rewardList, previewGroup, lockTxt, lockGroup },
  };
});
