/*
 * Gives the shared draw event frame this screen's id, the App.sa model and the cave scenery as its
 * background.
 */
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { DrawEventFrame } from "../../drawEvent/views/DrawEventFrame";

export class SecretAreaFrame extends DrawEventFrame {
  constructor() {
    super(UIConst.SECRET_AREA, App.sa, { background: sceneryName("secret_area") });
  }
}
