/*
 * Lays out the rename panel in two rows: the name input with its button, then the choice of sex
 * with the cost at the far right. The label, icon and amount of the cost start out blank, because
 * they depend on what the player holds.
 */
import { row, skin, spacer } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  caption,
  inputBox,
  insetPanel,
  radioButton,
  smallPrimaryButton,
  spacing,
  textInput,
  valueText,
} from "@/widgets/theme";

export const renameSkin = skin("RenameView", () => {
  const nameInput = textInput("gameset_new_name", { maxChars: 20 });
  const okBtn = smallPrimaryButton("gameset_rename");
  const maleBtn = radioButton("gameset_male");
  const femaleBtn = radioButton("gameset_female");
  const costIcon = smallIcon();
  const costTxt = valueText();
  const costLab = caption();
  const cost = row({ gap: spacing.xs }, costLab, costIcon, costTxt);
  const root = insetPanel(
    row({ gap: spacing.md }, inputBox(nameInput, { flex: 1 }), okBtn),
    row({ gap: spacing.lg }, maleBtn, femaleBtn, spacer(), cost),
  );
  return { root, parts: { nameInput, okBtn, maleBtn, femaleBtn, costLab, costIcon, costTxt } };
});
