/*
 * Gives the shared card message proxy the model at `App.artifact`, read at construction.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";

export class ArtifactMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.artifact);
  }
}
