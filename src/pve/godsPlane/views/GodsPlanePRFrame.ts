import { Language } from "@/core/text/Language";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { iconView } from "@/widgets/items/BaseIconView";
import { bodyText, glassPanel, glow, lock, page } from "@/widgets/theme";
import { planeArt } from "../planeArt";
import { ISLE_SIZE } from "./planeLayout";

const CLOSE_UP = 1.6;

const frameSkin = skin("GodsPlanePRFrame", () => {
  const isle = iconView({ ...CENTER, width: CLOSE_UP * ISLE_SIZE, height: CLOSE_UP * ISLE_SIZE });
  const view = group({ flex: 1, alignSelf: "stretch" }, glow(CENTER), isle, lock({ ...CENTER, width: 64, height: 64 }));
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
    this.title = Language.getString(`plane_area_${area}`);
    this.parts.isle.source = planeArt.area(area);
    this.parts.frameGroup.changeSkin(sceneryName(`plane_${area}`));
  }
}
