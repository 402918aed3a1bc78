/*
 * Lays out the rows that goods tips are made of, with a skin for each renderer. Each factory
 * builds new display objects and returns the root together with the parts that its renderer fills
 * by name, so a part renamed here must be renamed there too. Contents and most visibility come
 * from the renderers; the skins fix only sizes, spacing and which piece takes the spare width.
 */
import { column, group, image, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  bodyText,
  caption,
  colors,
  divider,
  highlightPlate,
  ONE_LINE,
  radioButton,
  rowPlate,
  smallButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { tipSection, tipTitle } from "../tipPieces";
import { awardList } from "./GoodsDetailAwardItem";

const ACROSS = { left: 0, right: 0 } as const;
const AWARD_SIZE = 64;

export const attributeRowSkin = skin("GoodsAttributeRendererSkin", () => {
  const titleTxt = tipTitle();
  const contentTxt = bodyText();
  const emotionIcon = iconView();
  const rewardGroup = awardList();
  const root = tipSection(titleTxt, contentTxt, emotionIcon, rewardGroup);
  return { root, parts: { titleTxt, contentTxt, emotionIcon, rewardGroup } };
});

export const descAndAwardSkin = skin("GoodsDescAndAwardItem", () => {
  const titleTxt = bodyText();
  const awards = rewardStrip({ size: AWARD_SIZE, justify: "start" });
  const line = divider();
  return { root: column({ gap: spacing.sm }, titleTxt, awards, line), parts: { titleTxt, awards, line } };
});

export const jumpRowSkin = skin("GoodsJumpItem", () => {
  const descTxt = caption();
  const reasonTxt = caption({ textColor: colors.textMuted });
  const jumpBtn = smallButton("481");
  // The text column takes the spare width, which keeps the button at the row's end however short
  // the text is.
  const root = row({ gap: spacing.sm }, column({ flex: 1 }, descTxt, reasonTxt), jumpBtn);
  return { root, parts: { descTxt, reasonTxt, jumpBtn } };
});

export const choiceRowSkin = skin("GoodsManyOpenBoxItem", () => {
  // Takes no touches itself: GoodsManyOpenBoxItem listens on the whole row, and the button only
  // mirrors the choice that was announced.
  const checkBox = radioButton({ touchEnabled: false, touchChildren: false });
  // The fixed width leaves the strips of all rows the same room, whatever the length of the
  // titles.
  const titleTxt = bodyText({ width: 100 });
  const awards = rewardStrip({ size: 56, justify: "end", flex: 1 });
  const plate = rowPlate({ ...ACROSS, gap: spacing.sm, padding: [8, 12] }, checkBox, titleTxt, awards);
  // The key `chosen` must match the state name that `showChoice` sets, or the chosen row loses its
  // highlight.
  return { root: group(plate), parts: { checkBox, titleTxt, awards }, states: { chosen: [highlightPlate(plate)] } };
});

export const valueRowSkin = skin("TipValueRow", () => {
  const attrNameTxt = bodyText({ textColor: colors.textSoft, flex: 1 });
  const valueTxt = valueText();
  return { root: row(attrNameTxt, valueTxt), parts: { attrNameTxt, valueTxt } };
});

export const equipAttrSkin = skin("EquipAttrItem", () => {
  const starImg = image({ width: 20, height: 20 });
  const descTxt = bodyText({ ...ONE_LINE, textAlign: "left", flex: 1 });
  return { root: row({ gap: 6 }, starImg, descTxt), parts: { starImg, descTxt } };
});
