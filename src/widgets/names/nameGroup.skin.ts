import { column, FILL, group, image, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { title } from "../theme";
import { widgetArt } from "../widgetArt";

const LETTER_SIZE = 26;

/** An upright plate that is as long as its name, with the quality badge on its head. */
function namePlateSkin(name: string, minHeight: number) {
  return skin(name, () => {
    const titleImg = image(widgetArt("name_plate"), { ...FILL, top: 20 });
    const nameImg = iconView();
    // One character wide, so that the name runs downwards.
    const nameLab = title({ size: LETTER_SIZE, width: LETTER_SIZE + 6, textAlign: "center", visible: false });
    const quaImg = image({ horizontalCenter: 0, top: -6, visible: false });
    const lettering = column({ ...FILL, padding: { top: 52, bottom: 30 }, justify: "center" }, nameImg, nameLab);
    return {
      root: group({ width: 60, minHeight }, titleImg, lettering, quaImg),
      parts: { titleImg, nameImg, nameLab, quaImg },
    };
  });
}

export const nameGroupSkin = namePlateSkin("BaseNameGroup", 200);
export const shortNameGroupSkin = namePlateSkin("BaseNameGroup3", 140);
export const longNameGroupSkin = namePlateSkin("BaseNameGroup4", 240);

export type NameGroupParts = PartsOf<typeof nameGroupSkin>;
