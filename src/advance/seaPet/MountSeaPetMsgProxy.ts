/*
 * Ties the shared card messages to App.mspet and adds two box requests. Both use one message
 * number, so the op sent first tells them apart.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";
import { SeaPetOp, SeaPetRequest } from "./protocol";

export class MountSeaPetMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.mspet);
  }

  static sendGetBox(pet: number): void {
    App.socket.sendArgs(SeaPetRequest.openBoxes, SeaPetOp.OpenBoxes, pet);
  }

  /** Opens the boxes of all pets. */
  static sendOneKeyGet(): void {
    // Carries no pet, unlike sendGetBox.
    App.socket.sendArgs(SeaPetRequest.openAll, SeaPetOp.OpenAll);
  }
}
