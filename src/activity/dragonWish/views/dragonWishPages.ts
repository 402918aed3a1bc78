/*
 * Fits the shared task and shop pages of draw events to the `App.dragonwish` model, with a picture
 * for each shop floor.
 */
import { App } from "@/core/App";
import { FloorShopView } from "../../drawEvent/views/FloorShopView";
import { RoundTasksView } from "../../drawEvent/views/RoundTasksView";
import { wishPicture } from "../pictures";

export class DragonWishTaskView extends RoundTasksView {
  constructor() {
    super(App.dragonwish);
  }
}

export class DragonWishShop extends FloorShopView {
  constructor() {
    super(App.dragonwish, (floor) => wishPicture(`floor${floor}`));
  }
}
