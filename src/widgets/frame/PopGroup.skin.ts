/*
 * Makes a new skin for each call, because the children are display objects and can sit in only one
 * window at a time.
 */
import { type DisplayObject, skin } from "@/engine";
import { type PopupProps, popupCloseButton, popupPanel, popupTitle } from "../theme";

export function popGroupSkin(props: PopupProps, children: readonly DisplayObject[]) {
  return skin("PopGroup", () => {
    const titleLab = popupTitle();
    const closeBtn = popupCloseButton();
    return {
      root: popupPanel({ ...props, title: titleLab, close: closeBtn }, ...children),
      parts: { titleLab, closeBtn },
    };
  });
}
