/*
 * Opens the shared star-guided frame on the wings' manager, with `GuideView.Wing` as its guide
 * view.
 */
import { StarGuidedFrame } from "@/advance/shared/views/StarGuidedFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";

export class PinionFrame extends StarGuidedFrame {
  constructor(id: string) {
    super(id, App.pinion, GuideView.Wing);
  }
}
