/*
 * Shows `App.el.equip` in the shared set view.
 */
import { SetView } from "@/advance/sets/views/SetView";
import { App } from "@/core/App";

export class EnlivenerEquipView extends SetView {
  constructor() {
    super(App.el.equip, "EnlivenerEquipView");
  }
}
