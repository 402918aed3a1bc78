/*
 * Shows one shut area close up, with a lock over the isle and a line of text below. The skin is
 * built without an area; preData then fills in the title, the picture and the background from the
 * area it was opened with.
 */
import { Language } from "@/core/text/Language";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { CENTER, type PartsOf, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { bodyText, glassPanel, lock, page } from "@/widgets/theme";
import { planeArt } from "../planeArt";
import { isleCloseUp } from "./isleCloseUp";

const frameSkin = skin("GodsPlanePRFrame", () => {
  const { isle, view } = isleCloseUp(lock({ ...CENTER, width: 64, height: 64 }));
  const words = glassPanel(bodyText("plane_area_shut", { textAlign: "center" }));
  const frameGroup = fullFrame(undefined, page(view, words));
  return { root: frameGroup, parts: { frameGroup, isle } };
});

/** A look at an area whose gate is still shut. It opens with the area. */
export class GodsPlanePRFrame extends BaseFrame<PartsOf<typeof frameSkin>> {
  constructor(id: string) {
    super(id, frameSkin);
  }

  override preData(area: number): void {
    // The number is part of each key: area 2 takes the text "plane_area_2" and the scenery
    // "plane_2", so a new area needs both.
    this.title = Language.getString(`plane_area_${area}`);
    this.parts.isle.source = planeArt.area(area);
    this.parts.frameGroup.changeSkin(sceneryName(`plane_${area}`));
  }
}
