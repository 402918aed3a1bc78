import { FILL, group, row, scroller, skin, ToggleButtonGroup } from "@/engine";
import { FrameEffectTogView } from "./FrameEffectTogView";

/** Between two tabs, and after the last one, whose red dot juts out. */
export const TAB_GAP = 6;

export const tabRowSkin = skin("TabRow", () => {
  const btnContent = row({ gap: TAB_GAP, padding: { top: TAB_GAP, right: TAB_GAP, bottom: TAB_GAP } });
  const btnScroller = scroller({ ...FILL, scrollPolicyV: "off" }, btnContent);
  const arrows = new FrameEffectTogView();
  const btnGroup = new ToggleButtonGroup();
  return { root: group(btnScroller, arrows), parts: { btnContent, btnScroller, arrows, btnGroup } };
});
