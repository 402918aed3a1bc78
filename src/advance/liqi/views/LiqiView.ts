/*
 * Shows the shared set page for the App.liqi manager.
 */
import { SetView } from "@/advance/sets/views/SetView";
import { App } from "@/core/App";

export class LiqiView extends SetView {
  constructor() {
    super(App.liqi, "LiqiView");
  }
}
