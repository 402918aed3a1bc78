import { App } from "@/core/App";
import { TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import { BarButton } from "@/mainui/buttons/BarButton";
import { MeanEffect } from "@/widgets/effects/MeanEffect";
import { GLEAM, VipEffect } from "./vipArt";

/** Leads to the VIP grades. It gleams for whoever has one, and in another colour for the super grades. */
export class NobleButton extends BarButton {
  private gleam: MeanEffect | undefined;

  protected override updateView(): void {
    super.updateView();
    const { svipGrade } = App.vip;
    if (svipGrade === 0) return;
    this.gleam ??= this.addGleam();
    const light = svipGrade > TOP_VIP_GRADE ? VipEffect.SVIP_EFF : VipEffect.VIP_EFF;
    if (light !== this.gleam.key) this.gleam.start(light);
  }

  private addGleam(): MeanEffect {
    const { contentGroup, iconView } = this.parts;
    const gleam = new MeanEffect().set({ x: GLEAM.left, y: GLEAM.top, blendMode: "add", includeInLayout: false });
    return contentGroup.addChildAt(gleam, contentGroup.getChildIndex(iconView) + 1);
  }
}
