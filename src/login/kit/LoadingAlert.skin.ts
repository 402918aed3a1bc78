/*
 * Builds the message box: a titled panel with inset text and a button row, set over a shade by
 * `modal`. Text and button visibility are left to the view, which reaches them through the named
 * parts.
 */
import { skin } from "@/engine";
import {
  bodyText,
  footer,
  insetPanel,
  popupCloseButton,
  popupPanel,
  popupTitle,
  primaryButton,
  quietButton,
} from "@/widgets/theme";
import { modal } from "./pieces";

export const loadingAlertSkin = skin("LoadingAlert", () => {
  const titleLab = popupTitle("loginAlertTitle");
  const contextLab = bodyText({ textAlign: "center" });
  const yesBtn = primaryButton("loginConfirm");
  const noBtn = quietButton("loginCancel");
  const closeBtn = popupCloseButton();
  const btnGroup = footer(noBtn, yesBtn);
  const root = modal(
    popupPanel(
      { width: 442, title: titleLab, close: closeBtn },
      insetPanel({ minHeight: 110, justify: "center" }, contextLab),
      btnGroup,
    ),
  );
  return { root, parts: { titleLab, contextLab, yesBtn, noBtn, closeBtn, btnGroup } };
});
