import { App } from "@/core/App";
import { isFighting } from "@/core/ui/actions/UnaskedPopupAction";
import { UIConst } from "@/core/ui/UIConst";

/** Shows the player what has changed for the couple, but never over a fight and its spoils. */
export function openWhenBack(): void {
  if (!App.cp.isOpenCp || isFighting()) return;
  App.cp.isOpenCp = false;
  if (!App.ui.hasUI(UIConst.CPFRAME)) App.ui.open(UIConst.CPFRAME);
}
