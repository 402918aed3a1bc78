import { App } from "@/core/App";
import type { CheckBox } from "@/engine";
import { checkBox } from "@/widgets/theme";

/** Ticked by who has no patience for what a draw plays before its prizes. Every such draw remembers it. */
export function skipCheckBox(): CheckBox {
  const box = checkBox("timeroam03");
  box.selected = App.lottery.skipsShow;
  box.on("change", () => {
    App.lottery.skipsShow = box.selected;
  });
  return box;
}
