/*
 * Opens the shared card frame on `App.el`, under the given id.
 */
import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";

export class EnlivenerFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.el);
  }
}
