/*
 * Makes a tappable building for the palace ground from one Building record. Its type picks the
 * picture and the name, x and y place it, redDot drives its red point, and a tap hands the whole
 * record to enterBuilding.
 */
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Button, FILL, group, image, type PartsOf, skin } from "@/engine";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { palaceArt } from "../art";
import { type Building, enterBuilding } from "../buildings";

const SIZE = { width: 256, height: 230 } as const;
/** The building and its name, without the clouds round them, as the pictures overlap. */
const BODY = { x: 48, y: 50, width: 160, height: 170 } as const;

const buildingSkin = skin("LingxiaoBuildBtn", () => {
  const picture = image("", { ...FILL, hitArea: BODY });
  const labelDisplay = outlinedText({ ...ONE_LINE, size: 20, horizontalCenter: 0, bottom: 14 });
  const iconDisplay = image({ horizontalCenter: 62, bottom: 36, width: 26, height: 26 });
  return { root: group(SIZE, picture, labelDisplay, iconDisplay), parts: { picture, labelDisplay, iconDisplay } };
});

/** A building of the sky palace. */
export class LingxiaoBuildBtn extends Button<PartsOf<typeof buildingSkin>> {
  constructor(building: Building) {
    super(buildingSkin);
    const { type, x, y, redDot } = building;
    // The hit area leaves out the rim, so a tap there can reach a neighbour: BODY spans x 48 to
    // 208 of 256 and y 50 to 220 of 230.
    this.set({ name: `building_${type}`, x, y, hitArea: BODY, label: Language.getString(`lx_building_${type}`) });
    this.parts.picture.source = palaceArt.building(type);
    this.on("tap", () => enterBuilding(building));
    bindRedPoint(this, redDot.check, redDot.events);
  }
}
