/*
 * Joins the fire's model and guide view to the shared card frame, with a factory that makes its
 * grade page.
 */
import { GuidedCardFrame } from "@/advance/shared/views/GuidedCardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { FireAdvanceView } from "./FireAdvanceView";

export class FireFrame extends GuidedCardFrame {
  constructor(id: string) {
    super(id, App.fire, GuideView.Fire, { grade: () => new FireAdvanceView() });
  }
}
