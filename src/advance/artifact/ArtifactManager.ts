import { CardManager } from "@/advance/shared/CardManager";
import { singleton } from "@/core/utils/singleton";
import { artifactSystem } from "./artifactSystem";

/** `App.artifact`: the player's artifacts, which are wielded in place of the equipped weapon. */
export class ArtifactManager extends CardManager {
  constructor() {
    super(artifactSystem);
  }

  static get instance(): ArtifactManager {
    return singleton(ArtifactManager);
  }
}
