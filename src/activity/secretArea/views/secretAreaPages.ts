/*
 * Fits the shared task and shop views to the secret area by giving both the App.sa model.
 */
import { App } from "@/core/App";
import { FloorShopView } from "../../drawEvent/views/FloorShopView";
import { RoundTasksView } from "../../drawEvent/views/RoundTasksView";
import { secretPicture } from "../pictures";

export class SecretAreaTaskView extends RoundTasksView {
  constructor() {
    super(App.sa);
  }
}

export class SecretAreaShopView extends FloorShopView {
  constructor() {
    // The shop asks for a picture by floor: floor 2 gives secretarea_json.se_floor2_png.
    super(App.sa, (floor) => secretPicture(`floor${floor}`));
  }
}
