import { GConfig } from "@/core/GConfig";
import { FigureBattlePart } from "../parts/partKinds";
import { FigureView } from "./FigureView";

/** A unit in a small fight on a screen, in the map's art. It is never in the avatar layer, and always moves. */
export class FigureBattleView extends FigureView {
  override playInterval = GConfig.PLAY_AVATAR_INTERVAL;

  override show(): void {}

  override hide(): void {}

  protected override createPart(): FigureBattlePart {
    return new FigureBattlePart();
  }
}
