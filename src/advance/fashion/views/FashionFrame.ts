/*
 * Sets up the shared guided frame with `App.fashion`, the fashion guide and a function that builds
 * the costumes' grade page.
 */
import { GuidedCardFrame } from "@/advance/shared/views/GuidedCardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { FashionAdvancedView } from "./FashionAdvancedView";

export class FashionFrame extends GuidedCardFrame {
  constructor(id: string) {
    super(id, App.fashion, GuideView.Fashion, { grade: () => new FashionAdvancedView() });
  }
}
