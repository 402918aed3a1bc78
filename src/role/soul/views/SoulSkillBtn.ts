/*
 * Shows a skill icon whose grey filter and lock both follow from one active flag, so the two
 * cannot disagree after a call to show.
 */
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { Component, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { lock, redDot } from "@/widgets/theme";
import { soulIcons } from "../soulArt";

const skillBtnSkin = skin("SoulSkillBtn", () => {
  const iconImg = iconView(FILL);
  const lockImg = lock({ right: 0, bottom: 0 });
  const redPointImg = redDot({ right: -2, top: -2 });
  const root = group({ width: 68, height: 68, touchThrough: false }, iconImg, lockImg, redPointImg);
  return { root, parts: { iconImg, lockImg, redPointImg } };
});

/** The round icon of a skill, grey and locked until it is active. */
export class SoulSkillBtn extends Component<PartsOf<typeof skillBtnSkin>> {
  constructor() {
    super(skillBtnSkin);
  }

  show(icon: number | string | undefined, active: boolean, dot = false): void {
    const { iconImg, lockImg, redPointImg } = this.parts;
    // A missing icon is looked up as 0, and an active skill gets an empty filter list to take off
    // the grey of an earlier call.
    iconImg.set({ source: soulIcons.getSoulSkillIcon(icon ?? 0), filters: active ? [] : [UIFilter.getGrayFilter()] });
    lockImg.visible = !active;
    // The dot does not depend on the active flag, and a caller that leaves it out clears one set
    // earlier.
    redPointImg.visible = dot;
  }
}
