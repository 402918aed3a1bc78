import { Language } from "@/core/text/Language";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { type PartsOf, skin, spacer } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { bodyText, glassPanel, page } from "@/widgets/theme";

const frameSkin = skin("GodsPlanePRFrame", () => {
  const words = glassPanel(bodyText("plane_area_shut", { textAlign: "center" }));
  const frameGroup = fullFrame(undefined, page(spacer(), words));
  return { root: frameGroup, parts: { frameGroup } };
});

/** A look at an area whose gate is still shut. It opens with the area. */
export class GodsPlanePRFrame extends BaseFrame<PartsOf<typeof frameSkin>> {
  constructor(id: string) {
    super(id, frameSkin);
  }

  override preData(area: number): void {
    this.title = Language.getString(`plane_area_${area}`);
    this.parts.frameGroup.changeSkin(sceneryName(`plane_${area}`));
  }
}
