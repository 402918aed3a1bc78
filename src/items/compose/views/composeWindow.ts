import { type DisplayObject, group } from "@/engine";
import { type PopGroup, popGroup } from "@/widgets/frame/PopGroup";

/** Pages bring a screen's margins, which are a little more than a window needs. */
const OVERHANG = -4;

/** The window of a pop-up that shows the compose page under a row of tabs. */
export function composeWindow(titleKey: string, body: DisplayObject): PopGroup {
  body.set({ left: OVERHANG, right: OVERHANG, top: 0, bottom: 0 });
  return popGroup(titleKey, { width: 508, padding: [8, 0] }, group({ height: 720 }, body));
}
