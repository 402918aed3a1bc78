/*
 * Builds the looks of the three anti-addiction screens. The warning and the final notice share one
 * body and differ in their frame and close button, while registration has a form of its own. The
 * views find their controls by the names in `parts`, so a renamed part must be renamed there too.
 */
import { row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  bodyText,
  caption,
  footer,
  hint,
  inputBox,
  insetPanel,
  popupCloseButton,
  popupPanel,
  popupTitle,
  primaryButton,
  quietButton,
  spacing,
  textInput,
} from "@/widgets/theme";

const MESSAGE = { padding: spacing.lg, minHeight: 130, justify: "center" } as const;
const FIELD_LABEL = { width: 84 };

/** Adults need no rest once they have registered. */
function notice() {
  // Each call makes new parts, so the two notices never share a control. Both views hide
  // `registerTxt` and `registerBtn` together once the player has registered.
  const descTxt = bodyText();
  const registerTxt = hint("indulge_register_frees");
  const registerBtn = quietButton("indulge25");
  const okBtn = primaryButton("7");
  const content = [insetPanel(MESSAGE, descTxt, registerTxt), footer(registerBtn, okBtn)];
  return { content, parts: { descTxt, registerTxt, registerBtn, okBtn } };
}

export const indulgeTipsSkin = skin("IndulgeTipsFrame", () => {
  const { content, parts } = notice();
  const frameGroup = popGroup("indulge_tips_title", ...content);
  return { root: frameGroup, parts: { frameGroup, ...parts } };
});

export const indulgeLeaveSkin = skin("IndulgeLeaveView", () => {
  const { content, parts } = notice();
  // Handed out as a part because the view makes it log out instead of merely closing.
  const closeBtn = popupCloseButton();
  const root = popupPanel({ title: popupTitle("indulge21"), close: closeBtn }, ...content);
  return { root, parts: { ...parts, closeBtn } };
});

export const indulgeRegisterSkin = skin("IndulgeRegisterView", () => {
  const nameInput = textInput("indulge12", { maxChars: 30 });
  // Exactly the length of the identity-card number that the rules accept.
  const cardInput = textInput("indulge_card_prompt", { maxChars: 18 });
  const rewards = rewardStrip();
  const okBtn = primaryButton("Award08");
  const frameGroup = popGroup(
    "indulge25",
    caption("indulge_register_desc"),
    row(bodyText("indulge6", FIELD_LABEL), inputBox(nameInput, { flex: 1 })),
    row(bodyText("indulge8", FIELD_LABEL), inputBox(cardInput, { flex: 1 })),
    insetPanel(rewards),
    hint("indulge_privacy", { textAlign: "center" }),
    footer(okBtn),
  );
  return { root: frameGroup, parts: { frameGroup, nameInput, cardInput, rewards, okBtn } };
});
