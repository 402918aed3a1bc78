/*
 * Builds the alert window as a plain function, so that other alerts can call it for controls of
 * their own and add to its parts. The type taken from the plain skin is what `AlertView` asks of
 * any alert's parts.
 */
import { column, type DisplayObject, type PartsOf, scroller, skin } from "@/engine";
import {
  bodyText,
  checkBox,
  footer,
  popupCloseButton,
  popupPanel,
  popupTitle,
  primaryButton,
  secondaryButton,
} from "../theme";

const MESSAGE_MIN_HEIGHT = 96;
/** A longer message scrolls. */
const MESSAGE_MAX_HEIGHT = 560;

/** The window that all alerts share. `extras` go between the message and the buttons. */
export function alertWindow(...extras: DisplayObject[]) {
  const titleLab = popupTitle();
  const closeBtn = popupCloseButton();
  const contextLab = bodyText({ textAlign: "center" });
  const promptBox = checkBox("alert_dont_ask", { alignSelf: "center" });
  const noBtn = secondaryButton("6");
  const yesBtn = primaryButton("7");
  const btnGroup = footer(noBtn, yesBtn);
  // The column centres a message shorter than the minimum height, and the buttons stay outside the
  // scroller, within reach however long the text is.
  const message = scroller(
    { minHeight: MESSAGE_MIN_HEIGHT, maxHeight: MESSAGE_MAX_HEIGHT },
    column({ justify: "center" }, contextLab),
  );
  return {
    root: popupPanel({ title: titleLab, close: closeBtn }, message, ...extras, promptBox, btnGroup),
    parts: { titleLab, closeBtn, contextLab, promptBox, btnGroup, noBtn, yesBtn },
  };
}

export const baseAlertSkin = skin("BaseAlert", () => alertWindow());

export type AlertParts = PartsOf<typeof baseAlertSkin>;
