import { AlertView } from "./AlertView";
import { type AlertParts, baseAlertSkin } from "./BaseAlert.skin";

/** The plain alert of `Alert.show`. */
export class BaseAlert extends AlertView<AlertParts> {
  constructor() {
    super("BaseAlert", baseAlertSkin);
  }
}
