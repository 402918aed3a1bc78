import { App } from "@/core/App";
import type { ParamsOf, Popup, PopupClass } from "@/core/ui/screens/screenTypes";

/** Opens a pop-up that closes with the screen of the skills. */
export function popOnSkills<P extends Popup>(popup: PopupClass<P>, ...params: ParamsOf<P>): void {
  App.ui.popup("SealedBookFrame", popup, null, ...params);
}
