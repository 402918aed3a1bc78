/*
 * Holds the looks of the three row types that `gmRows` fills: a command button, a named input and
 * a line of goods.
 */
import { row, skin } from "@/engine";
import {
  bodyText,
  highlightPlate,
  inputBox,
  ONE_LINE,
  rowPlate,
  secondaryButton,
  spacing,
  textInput,
} from "@/widgets/theme";

export const gmOrderItemSkin = skin("GMOrderItem", () => {
  const orderBtn = secondaryButton({ width: 158 });
  return { root: row(orderBtn), parts: { orderBtn } };
});

export const gmOrderListItemSkin = skin("GMOrderListItem", () => {
  const nameTxt = bodyText({ ...ONE_LINE, width: 110, textAlign: "left" });
  // The input takes the width that the name leaves, and at most 150 characters.
  const valueInput = textInput({ maxChars: 150 });
  return { root: row({ gap: spacing.md }, nameTxt, inputBox(valueInput, { flex: 1 })), parts: { nameTxt, valueInput } };
});

export const gmOrderGoodsItemSkin = skin("GMOrderGoodsItem", () => {
  const nameTxt = bodyText({ flex: 1 });
  const root = rowPlate(nameTxt);
  // Only the goods row has a selected state, which marks the pick.
  return { root, parts: { nameTxt }, states: { selected: [highlightPlate(root)] } };
});
