/*
 * Sets up the pick-star event's frame by giving the shared draw-event frame its UI id, state and
 * background.
 */
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { DrawEventFrame } from "../../drawEvent/views/DrawEventFrame";

export class PickStarFrame extends DrawEventFrame {
  constructor() {
    super(UIConst.PICK_STAR, App.ps, { background: sceneryName("pick_star") });
  }
}
