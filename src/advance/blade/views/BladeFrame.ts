/*
 * Opens the blade screen with its own grade and cards pages, given as factories so that neither
 * view is built before its factory runs.
 */
import { GuidedCardFrame } from "@/advance/shared/views/GuidedCardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { BladeAdvancedView } from "./BladeAdvancedView";
import { BladeSkinView } from "./BladeSkinView";

export class BladeFrame extends GuidedCardFrame {
  constructor(id: string) {
    super(id, App.blade, GuideView.Blade, { grade: () => new BladeAdvancedView(), cards: () => new BladeSkinView() });
  }
}
