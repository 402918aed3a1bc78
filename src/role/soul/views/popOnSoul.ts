import { App } from "@/core/App";
import type { ParamsOf, Popup, PopupClass } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";

/** Opens a pop-up that closes with the soul's screen. */
export function popOnSoul<P extends Popup>(popup: PopupClass<P>, ...params: ParamsOf<P>): void {
  App.ui.popup(UIConst.SOUL, popup, null, ...params);
}
