/*
 * Gives the shared task and shop pages the pick-star state; the shop also gets a picture name for
 * each floor.
 */
import { App } from "@/core/App";
import { FloorShopView } from "../../drawEvent/views/FloorShopView";
import { RoundTasksView } from "../../drawEvent/views/RoundTasksView";
import { starPicture } from "../pictures";

export class PickStarTaskView extends RoundTasksView {
  constructor() {
    super(App.ps);
  }
}

export class PickStarExShop extends FloorShopView {
  constructor() {
    super(App.ps, (floor) => starPicture(`floor${floor}`));
  }
}
