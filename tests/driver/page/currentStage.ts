import { type Stage, validateLayouts } from "@/engine";
import { CanvasSurface } from "@/engine/render/CanvasSurface";
import { track } from "./work";

let stage: Stage | undefined;

/** Notices the stage of whatever page this is, and stops its drawing: software WebGL would take all the time. */
export function watchForStage(): void {
  const create = CanvasSurface.create.bind(CanvasSurface);
  CanvasSurface.create = async (created) => {
    const surface = await track(create(created));
    surface.autoDraw = false;
    stage = created;
    return surface;
  };
}

export function hasStage(): boolean {
  return stage !== undefined;
}

/** The stage, laid out as the next picture would show it. */
export function currentStage(): Stage {
  if (!stage) throw new Error("The page has no stage");
  validateLayouts();
  return stage;
}
