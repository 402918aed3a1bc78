/*
 * Sets up the guided card frame for App.ride, with RideAdvancedView built on demand as its grade
 * page.
 */
import { GuidedCardFrame } from "@/advance/shared/views/GuidedCardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { RideAdvancedView } from "./RideAdvancedView";

export class RideFrame extends GuidedCardFrame {
  constructor(id: string) {
    super(id, App.ride, GuideView.Ride, { grade: () => new RideAdvancedView() });
  }
}
