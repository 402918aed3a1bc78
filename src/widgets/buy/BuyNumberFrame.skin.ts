import { row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { popGroup } from "../frame/PopGroup";
import {
  bodyText,
  caption,
  colors,
  footer,
  insetPanel,
  minusButton,
  ONE_LINE,
  pill,
  plusButton,
  primaryButton,
  quietButton,
  smallQuietButton,
  spacing,
  valueText,
} from "../theme";

const CENTRED = { textAlign: "center" } as const;
/** What the outer buttons add and take. */
export const BIG_STEP = 10;

export const buyNumberFrameSkin = skin("BuyNumberFrame", () => {
  const buyTxt = bodyText(CENTRED);
  const limitTxt = caption(CENTRED);
  const svipDesc = caption("buy03", { ...CENTRED, textColor: colors.textGold });
  const minBtn = smallQuietButton({ label: `-${BIG_STEP}`, width: 64 });
  const removeBtn = minusButton();
  const buyNumTxt = valueText({ ...ONE_LINE, size: 22, flex: 1 });
  const addBtn = plusButton();
  const maxBtn = smallQuietButton({ label: `+${BIG_STEP}`, width: 64 });
  const moneyIcon = smallIcon();
  const priceTxt = valueText();
  const moneyGroup = row({ gap: 6, justify: "center" }, caption("shop42"), moneyIcon, priceTxt);
  const cancelBtn = quietButton("6");
  const buyBtn = primaryButton("7");
  const count = pill({ width: 120, height: 40 }, buyNumTxt);
  const frameGroup = popGroup(
    "shop6",
    insetPanel({ padding: spacing.lg, gap: spacing.md }, buyTxt, limitTxt, svipDesc),
    row({ gap: spacing.sm, justify: "center" }, minBtn, removeBtn, count, addBtn, maxBtn),
    moneyGroup,
    footer(cancelBtn, buyBtn),
  );
  const texts = { buyTxt, limitTxt, svipDesc, buyNumTxt, priceTxt };
  const buttons = { minBtn, removeBtn, addBtn, maxBtn, cancelBtn, buyBtn };
  return { root: frameGroup, parts: { frameGroup, moneyGroup, moneyIcon, ...texts, ...buttons } };
});
