import { row, skin } from "@/engine";
import { minusButton, ONE_LINE, pill, plusButton, smallQuietButton, spacing, valueText } from "../theme";

/** What the outer buttons add and take. */
export const BIG_STEP = 10;

/** The buttons that step a count, and the count between them. */
export function countStepper() {
  const minBtn = smallQuietButton({ label: `-${BIG_STEP}`, width: 64 });
  const removeBtn = minusButton();
  const numTxt = valueText({ ...ONE_LINE, size: 22, flex: 1 });
  const addBtn = plusButton();
  const maxBtn = smallQuietButton({ label: `+${BIG_STEP}`, width: 64 });
  const count = pill({ width: 104, height: 40 }, numTxt);
  const root = row({ gap: spacing.sm, justify: "center" }, minBtn, removeBtn, count, addBtn, maxBtn);
  return { root, parts: { minBtn, removeBtn, numTxt, addBtn, maxBtn } };
}

export const countSelectorSkin = skin("CountSelector", countStepper);
