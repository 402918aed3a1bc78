import { App } from "@/core/App";
import type { ParamsOf, Popup, PopupClass } from "@/core/ui/screens/screenTypes";

/** Opens a pop-up that closes with the card system's frame. */
export function popOver<P extends Popup>(popup: PopupClass<P>, ...params: ParamsOf<P>): void {
  App.ui.popup(App.tool.getMainFrameType(), popup, null, ...params);
}
