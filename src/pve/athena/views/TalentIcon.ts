/*
 * Draws a skill's picture with a red dot, under a dark mask until it is learnt. The owner calls
 * `show` for the picture and the mask, and sets `showRedPoint` separately.
 */
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { CENTER, Component, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { DOT_CORNER, redDot } from "@/widgets/theme";

const SIDE = 64;

const talentSkin = skin("TalentIcon", () => {
  const icon = iconView({ ...CENTER, width: SIDE, height: SIDE });
  const dot = redDot(DOT_CORNER);
  return { root: group({ width: SIDE, height: SIDE, touchThrough: false }, icon, dot), parts: { icon, dot } };
});

/** A skill of a goddess's, grey until it is learnt. */
export class TalentIcon extends Component<PartsOf<typeof talentSkin>> {
  constructor() {
    super(talentSkin);
  }

  /**
   * The dot's own visibility is the only record of this state, so the two cannot drift apart.
   */
  get showRedPoint(): boolean {
    return this.parts.dot.visible;
  }

  set showRedPoint(shown: boolean) {
    this.parts.dot.visible = shown;
  }

  /** Without a picture there is no such talent yet. */
  show(picture: string | undefined, isLearnt: boolean): void {
    const { icon } = this.parts;
    this.visible = picture !== undefined;
    icon.source = picture ?? "";
    // Both branches are needed, as the same icon can be shown again: a mask from an earlier call
    // has to go once the skill is learnt.
    if (isLearnt) GlobalUtils.deleteMask(icon);
    else GlobalUtils.setDarkMask(icon);
  }
}
