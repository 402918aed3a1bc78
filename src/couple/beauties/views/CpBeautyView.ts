/*
 * Dresses the shared card page as a garden, with two skeleton effects added to the background's
 * parent and a fixed scenery picture.
 */
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { group } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { BEAUTY_PETALS } from "../beautySystem";

const MOONLIGHT = { y: 230, alpha: 0.45 } as const;

/** The beauties, in their garden. */
export class CpBeautyView extends BaseTrumpView {
  constructor() {
    super(App.cpBeauty, "CpBeautyView");
  }

  protected override initView(): void {
    super.initView();
    const moonlight = new BonesDisplay(IconManager.getBonesByName(BonesData.BGEFF));
    const petals = new BonesDisplay(IconManager.getBonesByName(BEAUTY_PETALS));
    moonlight.play("lan");
    // The group has no size and is centred at the top, so its children are placed from the middle
    // of the upper edge.
    const behind = group({ horizontalCenter: 0, top: 0, width: 0, height: 0 }, moonlight.set(MOONLIGHT), petals);
    // Index 1 puts the effects just above the parent's first child and beneath the later ones.
    this.parts.bgImg.parent?.addChildAt(behind, 1);
  }

  protected override updateBgBone(): void {
    this.parts.bgImg.source = sceneryName("beauties");
  }
}
