import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { StringUtil, TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import type { Label } from "@/engine";
import { BarButton } from "@/mainui/buttons/BarButton";
import { MeanEffect } from "@/widgets/effects/MeanEffect";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import { GLEAM, VipEffect } from "./vipArt";

/** Large, as the header shows its buttons at two thirds of the size. */
const GRADE = {
  ...ONE_LINE,
  name: "gradeTxt",
  size: 30,
  maxWidth: 44,
  textColor: colors.textGold,
  horizontalCenter: 0,
  top: 8,
} as const;

/** Leads to the VIP grades. It tells the player's own and gleams with it, in another colour for the super grades. */
export class NobleButton extends BarButton {
  private badge: { gleam: MeanEffect; gradeTxt: Label } | undefined;

  protected override updateView(): void {
    super.updateView();
    const { svipGrade } = App.vip;
    if (svipGrade === 0) return;
    this.badge ??= this.addBadge();
    const { gleam, gradeTxt } = this.badge;
    const isSuper = svipGrade > TOP_VIP_GRADE;
    const light = isSuper ? VipEffect.SVIP_EFF : VipEffect.VIP_EFF;
    if (light !== gleam.key) gleam.start(light);
    gradeTxt.text = Language.getString(isSuper ? "vip_badge_super" : "vip_badge", StringUtil.getVipLv(svipGrade));
  }

  private addBadge() {
    const { iconGroup } = this.parts;
    const gleam = new MeanEffect().set({ x: GLEAM.left, y: GLEAM.top, blendMode: "add", includeInLayout: false });
    return { gleam: iconGroup.addChild(gleam), gradeTxt: iconGroup.addChild(outlinedText(GRADE)) };
  }
}
