/*
 * Draws one point of a sword as a button of fixed size. The constructor ties its red point to the
 * raise check of that very point, but picture and label change only when the owner calls `show`
 * with a grade.
 */
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Button, group, image, type PartsOf, skin } from "@/engine";
import { outlinedText } from "@/widgets/theme";
import { worldChecks } from "../redPoints";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";

/**
 * The sword popup takes half of this off both coordinates, to centre a point on its place.
 */
export const POINT_SIDE = 64;

const pointSkin = skin("CollectionSSPointItem", () => {
  const pointImg = image({ horizontalCenter: 0, verticalCenter: 0 });
  const labelDisplay = outlinedText({ horizontalCenter: 0, bottom: -8, wordWrap: false });
  const iconDisplay = image({ right: 2, top: 2 });
  return {
    root: group({ width: POINT_SIDE, height: POINT_SIDE }, pointImg, labelDisplay, iconDisplay),
    parts: { pointImg, labelDisplay, iconDisplay },
  };
});

/** A point of a sword. It lights up with its first grade. */
export class CollectionSSPointItem extends Button<PartsOf<typeof pointSkin>> {
  constructor(masType: number, sonType: number) {
    super(pointSkin);
    bindRedPoint(this, () => worldChecks.collectionSecSwordPointRed(masType, sonType), WORLD_EVENTS);
  }

  /**
   * Grade 0 also clears the label, so any earlier grade leaves no trace.
   */
  show(grade: number): void {
    this.parts.pointImg.source = grade > 0 ? worldArt.litPoint : worldArt.darkPoint;
    this.label = grade > 0 ? Language.getString("public105", grade) : "";
  }
}
