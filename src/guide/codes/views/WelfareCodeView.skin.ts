/*
 * Builds the gift code page: a banner, the field for typing a code with its button, and below them
 * the list of published codes. The view fills the list and handles the button.
 */
import { FILL, group, list, row, scroller, skin } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import {
  goldPanel,
  inputBox,
  page,
  pageBanner,
  sectionHeading,
  smallPrimaryButton,
  spacing,
  textInput,
} from "@/widgets/theme";
import { MAX_CODE_LENGTH } from "../rules";
import { WelfareCodeItem } from "./WelfareCodeItem";

export const welfareCodeSkin = skin("WelfareCodeView", () => {
  // The limit applies while typing, so longer input never reaches the redeem button.
  const codeInput = textInput("code_prompt", { maxChars: MAX_CODE_LENGTH });
  const redeemBtn = smallPrimaryButton("code_redeem");
  const codeList = list({ renderer: WelfareCodeItem, gap: spacing.sm });
  // Shares the remaining space with the list and starts hidden; the view shows it when the list is
  // empty.
  const tipView = emptyListTip("code_none_left", { visible: false });
  const root = page(
    pageBanner("welfare_json.code_banner_png"),
    goldPanel(row({ gap: spacing.md }, inputBox(codeInput, { flex: 1 }), redeemBtn)),
    sectionHeading("code_listed"),
    group({ flex: 1 }, scroller(FILL, codeList), tipView),
  );
  return { root, parts: { codeInput, redeemBtn, codeList, tipView } };
});
