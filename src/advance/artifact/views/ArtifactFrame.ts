/*
 * Sets up the star-guided card frame with the artifact model and its guide view.
 */
import { StarGuidedFrame } from "@/advance/shared/views/StarGuidedFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";

export class ArtifactFrame extends StarGuidedFrame {
  constructor(id: string) {
    super(id, App.artifact, GuideView.Artifact);
  }
}
