/*
 * Lays out the board as the bulletin with a grid of buttons beneath it, and hands the view the
 * grid and its buttons as parts.
 */
import { column, skin, tiles } from "@/engine";
import { roundButton, spacing } from "@/widgets/theme";
import { BulletinView } from "./BulletinView";

export const announcementViewSkin = skin("AnnouncementView", () => {
  // "sign" gives the picture announcement_json.announcement_sign_png and the key
  // announcement_sign.
  const entry = (name: string) => roundButton(`announcement_json.announcement_${name}_png`, `announcement_${name}`);
  const buttons = {
    signBtn: entry("sign"),
    codeBtn: entry("code"),
    serviceBtn: entry("service"),
    focusBtn: entry("focus"),
    feedbackBtn: entry("feedback"),
    changeServerBtn: entry("server"),
  };
  // Buttons fill the grid in the order they are declared above, three to a row.
  const btnGroup = tiles({ columns: 3, gap: 56, lineGap: spacing.lg, justify: "center" }, ...Object.values(buttons));
  return { root: column({ gap: spacing.lg }, new BulletinView(), btnGroup), parts: { btnGroup, ...buttons } };
});
