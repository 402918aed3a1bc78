/*
 * The shared guided frame on the talisman's model. The grade page is passed as a factory, so the
 * frame decides when to build it.
 */
import { GuidedCardFrame } from "@/advance/shared/views/GuidedCardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { TailsmanAdvancedView } from "./TailsmanAdvancedView";

export class TailsmanFrame extends GuidedCardFrame {
  constructor(id: string) {
    super(id, App.tailsman, GuideView.Talisman, { grade: () => new TailsmanAdvancedView() });
  }
}
