/*
 * Pops up with the reward and the first gift pack of the grade that is advertised next, and a
 * button that leads to that grade's page. Everything on it derives from the player's grade through
 * `previewedGrade`, both when drawing and when the button is tapped. `updateView` runs once at the
 * start and again at each change of the VIP data, and also decides whether the preview or the
 * closing text is seen.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, image, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { giftPacksOf, gradeReward, previewedGrade } from "../rules";
import { giftPicture } from "../vipArt";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The VIP grades from which the preview shows the next milestone, and from which there is none left. */
    VIPCHARGE_HIDE_LV: number;
    CHARGE_HIDE_LV: number;
  }
}

const PICTURE = 150;

const vippreSkin = skin("VippreFrame", () => {
  const giftImg = image({ width: PICTURE, height: PICTURE, alignSelf: "center" });
  const previewTxt = bodyText({ textAlign: "center" });
  const rewardGroup = rewardStrip();
  const packGroup = rewardStrip();
  const previewGroup = column(
    { gap: spacing.md },
    previewTxt,
    insetPanel(rewardGroup),
    bodyText("vippre_pack", { textAlign: "center" }),
    insetPanel(packGroup),
  );
  // Shares its place with `previewGroup`: `updateView` shows one of the two, and the skin starts
  // with the preview.
  const vipGroup = bodyText("vippre_top", { textAlign: "center", visible: false });
  const vipBtn = primaryButton("430");
  const frameGroup = popGroup("vippre_title", giftImg, previewGroup, vipGroup, footer(vipBtn));
  return {
    root: frameGroup,
    parts: { frameGroup, giftImg, previewTxt, rewardGroup, packGroup, previewGroup, vipGroup, vipBtn },
  };
});

/** What the next milestone of the VIP grades gives, and what it allows to buy. */
export class VippreFrame extends BasePopFrame<PartsOf<typeof vippreSkin>> {
  constructor(id = "VippreFrame") {
    super(id, vippreSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.vipBtn, () => {
      this.dispose();
      // The milestone is worked out at the tap, from the grade that the player has by then.
      SwitchHelps.openVip2(previewedGrade(App.vip.svipGrade));
    });
    this.refreshOn([GEvent.VIP_INFO_UPDATE], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { giftImg, previewTxt, rewardGroup, packGroup, previewGroup, vipGroup } = this.parts;
    const { svipGrade } = App.vip;
    // With milestones 1, 4 and 8, a player of grade 0 sees 4, one of grade 4 sees 8, and one of
    // grade 8 or more still sees 8.
    const grade = previewedGrade(svipGrade);
    giftImg.source = giftPicture(grade);
    previewTxt.richText = Language.getString("vippre_desc", StringUtil.getVipStr(grade));
    rewardGroup.goods = gradeReward(grade);
    // Just the first pack, the one that can be bought once; a grade without packs passes on
    // undefined.
    packGroup.goods = previewGoods(giftPacksOf(grade)[0]?.preview);
    // Below this grade the visibility of both groups is left as it is, which at first is the
    // skin's own setting.
    if (svipGrade < StaticData.VIPCHARGE_HIDE_LV) return;
    // The bound is inclusive: with `CHARGE_HIDE_LV` at 10, grade 9 still sees the preview and
    // grade 10 the closing text.
    vipGroup.visible = svipGrade >= StaticData.CHARGE_HIDE_LV;
    previewGroup.visible = !vipGroup.visible;
  }
}
