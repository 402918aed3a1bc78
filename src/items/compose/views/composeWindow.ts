import { type DisplayObject, group, type Image } from "@/engine";
import { type PopGroup, popGroup } from "@/widgets/frame/PopGroup";

/** Pages bring a screen's margins, which are a little more than a window needs. */
const OVERHANG = -4;
const PADDING = 8;
/** The window's gold rim, which the scenery leaves free. */
const BORDER = 3;

/** The window of a pop-up that shows the compose page under a row of tabs, before the scenery of its screen. */
export function composeWindow(titleKey: string, scenery: Image, body: DisplayObject): PopGroup {
  body.set({ left: OVERHANG, right: OVERHANG, top: 0, bottom: 0 });
  scenery.set({ left: BORDER, right: BORDER, top: -PADDING, bottom: BORDER - PADDING });
  return popGroup(titleKey, { width: 508, padding: [PADDING, 0] }, group({ height: 720 }, scenery, body));
}
