import { type Stage, validateLayouts } from "@/engine";
import { CanvasSurface } from "@/engine/render/CanvasSurface";
import { takesShortcuts } from "./shortcuts";
import { track } from "./work";

let stage: Stage | undefined;

/** Notices the stage of whatever page this is, and stops its drawing: software WebGL would take all the time. */
export function watchForStage(): void {
  const create = CanvasSurface.create.bind(CanvasSurface);
  CanvasSurface.create = async (created) => {
    const surface = await track(create(created));
    surface.autoDraw = false;
    const upload = surface.upload.bind(surface);
    surface.upload = function* (texture) {
      // A picture that nobody has looked at yet is blank, and would stay so on the GPU.
      if (!takesShortcuts()) yield* upload(texture);
    };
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
