import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { sceneryName } from "@/widgets/frame/sceneryName";

/** The drift of petals that suits the beauties. */
const PETALS = "lan";

/** The beauties, in their garden. */
export class CpBeautyView extends BaseTrumpView {
  constructor() {
    super(App.cpBeauty, "CpBeautyView");
  }

  protected override initView(): void {
    super.initView();
    const { bgImg } = this.parts;
    const petals = new BonesDisplay(IconManager.getBonesByName(BonesData.BGEFF));
    petals.play(PETALS);
    bgImg.parent?.addChildAt(petals.set({ horizontalCenter: 0, top: 0 }), 1);
  }

  protected override updateBgBone(): void {
    this.parts.bgImg.source = sceneryName("beauties");
  }
}
