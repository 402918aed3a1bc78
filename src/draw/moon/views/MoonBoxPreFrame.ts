import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { Color } from "@/core/utils/Color";
import { column, FILL, group, type PartsOf, skin } from "@/engine";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { BonesData } from "@/widgets/bones/BonesData";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bodyText, glassPanel, hint, redDot, spacing } from "@/widgets/theme";
import { MoonBoxMsgProxy } from "../MoonBoxMsgProxy";
import { moonBones, moonPicture } from "../moonArt";
import { MoonSwitch } from "../protocol";

const preSkin = skin("MoonBoxPreFrame", () => {
  const woman = moonBones(BonesData.MOON_WOMAN).set({ x: 240, y: 503 });
  const giftItem = goodsItem({ longTouchShowTips: true });
  const giftGroup = column(
    { gap: spacing.sm },
    group({ alignSelf: "center" }, giftItem, redDot({ visible: true })),
    hint("mb_gift", { textAlign: "center" }),
  );
  const stateTxt = bodyText({ textAlign: "center" });
  const frameGroup = fullFrame(
    moonPicture("title_1"),
    { background: sceneryName("moon_box") },
    group(
      FILL,
      group({ width: 480, height: 700, horizontalCenter: 0, top: 0 }, woman),
      glassPanel({ left: 14, right: 14, bottom: 14, gap: spacing.sm }, stateTxt, giftGroup),
    ),
  );
  return { root: frameGroup, parts: { frameGroup, woman, giftItem, giftGroup, stateTxt } };
});

/** Announces the moon box, with a gift for those who look forward to it. */
export class MoonBoxPreFrame extends BaseFrame<PartsOf<typeof preSkin>> {
  private readonly guard = new TapGuard();

  constructor(id: string) {
    super(id, preSkin);
  }

  protected override initData(): void {
    const { giftItem } = this.parts;
    const [gift] = previewGoods(PlatformAwardPre.moonBox);
    giftItem.data = gift && GoodsInfo.of(gift);
    this.onTap(giftItem, () => {
      if (this.guard.accept()) MoonBoxMsgProxy.getPlatReward();
    });
    this.refreshOn([GEvent.MOON_BOX_PLAT], this.updateGift);
    this.refreshOn([GEvent.CHAPTER_CHANGE], this.updateState);
    this.updateGift();
    this.updateState();
  }

  private updateState(): void {
    const { chapter } = App.playerVo;
    const opening = PrivilegeHelp.openConValue(MoonSwitch.Draw);
    const isOpen = chapter >= opening;
    const color = isOpen ? Color.s4eff28 : Color.sff2d2d;
    this.parts.woman.play(isOpen ? "show" : "s");
    this.parts.stateTxt.richText = Language.getString("mb_22", opening, color, chapter, opening);
  }

  private updateGift(): void {
    this.parts.giftGroup.visible = App.mb.isGiftDue();
  }
}
