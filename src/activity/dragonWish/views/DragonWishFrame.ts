/*
 * Opens the shared draw event frame with `App.dragonwish` as its model and a background of its
 * own.
 */
import { App } from "@/core/App";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { DrawEventFrame } from "../../drawEvent/views/DrawEventFrame";

export class DragonWishFrame extends DrawEventFrame {
  constructor() {
    super("DragonWishFrame", App.dragonwish, { background: sceneryName("dragon_wish") });
  }
}
