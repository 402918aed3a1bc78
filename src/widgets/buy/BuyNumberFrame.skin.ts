/*
 * Builds the purchase pop-up from top to bottom: the texts in an inset panel, the count stepper,
 * the price line and the two buttons. `BuyNumberFrame` fills the parts and hides those that a
 * purchase type does without.
 */
import { row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { popGroup } from "../frame/PopGroup";
import { countStepper } from "../kit/CountSelector.skin";
import {
  bodyText,
  caption,
  colors,
  footer,
  insetPanel,
  primaryButton,
  quietButton,
  spacing,
  valueText,
} from "../theme";

const CENTRED = { textAlign: "center" } as const;

export const buyNumberFrameSkin = skin("BuyNumberFrame", () => {
  const buyTxt = bodyText(CENTRED);
  const limitTxt = caption(CENTRED);
  // This wording is replaced by `preData` whenever the line is to be seen.
  const svipDesc = caption("buy03", { ...CENTRED, textColor: colors.textGold });
  const stepper = countStepper();
  // Only the number is renamed; the stepper's other parts keep the names under which `initEvent`
  // looks them up.
  const { numTxt: buyNumTxt, ...stepButtons } = stepper.parts;
  const moneyIcon = smallIcon();
  const priceTxt = valueText();
  const moneyGroup = row({ gap: 6, justify: "center" }, caption("shop42"), moneyIcon, priceTxt);
  const cancelBtn = quietButton("6");
  const buyBtn = primaryButton("7");
  const frameGroup = popGroup(
    "shop6",
    insetPanel({ padding: spacing.lg, gap: spacing.md }, buyTxt, limitTxt, svipDesc),
    stepper.root,
    moneyGroup,
    footer(cancelBtn, buyBtn),
  );
  const texts = { buyTxt, limitTxt, svipDesc, buyNumTxt, priceTxt };
  const buttons = { ...stepButtons, cancelBtn, buyBtn };
  return { root: frameGroup, parts: { frameGroup, moneyGroup, moneyIcon, ...texts, ...buttons } };
});
