/*
 * Shows the ring in the shared card frame, with NewCpRingView as its grade page.
 */
import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { NewCpRingView } from "./NewCpRingView";

export class CpRingFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.cpRing, { grade: () => new NewCpRingView() });
  }
}
