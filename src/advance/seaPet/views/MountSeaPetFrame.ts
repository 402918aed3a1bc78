/*
 * Sets up the shared card frame for `App.mspet`, building a new `MountSeaPetView` whenever its
 * `cards` factory is called.
 */
import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { MountSeaPetView } from "./MountSeaPetView";

export class MountSeaPetFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.mspet, { cards: () => new MountSeaPetView() });
  }
}
