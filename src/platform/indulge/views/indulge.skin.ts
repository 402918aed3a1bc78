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
  spacing,
  textInput,
} from "@/widgets/theme";

const MESSAGE = { padding: spacing.lg, minHeight: 130, justify: "center" } as const;
const FIELD_LABEL = { width: 84 };

export const indulgeTipsSkin = skin("IndulgeTipsFrame", () => {
  const descTxt = bodyText();
  const okBtn = primaryButton("7");
  const frameGroup = popGroup("indulge_tips_title", insetPanel(MESSAGE, descTxt), footer(okBtn));
  return { root: frameGroup, parts: { frameGroup, descTxt, okBtn } };
});

export const indulgeLeaveSkin = skin("IndulgeLeaveView", () => {
  const descTxt = bodyText();
  const okBtn = primaryButton("7");
  const closeBtn = popupCloseButton();
  const title = popupTitle("indulge21");
  const root = popupPanel({ title, close: closeBtn }, insetPanel(MESSAGE, descTxt), footer(okBtn));
  return { root, parts: { descTxt, okBtn, closeBtn } };
});

export const indulgeRegisterSkin = skin("IndulgeRegisterView", () => {
  const nameInput = textInput("indulge12", { maxChars: 30 });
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
