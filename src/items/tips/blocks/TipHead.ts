import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import type { MeanEffect } from "@/widgets/effects/MeanEffect";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { qualityArt, qualityColor } from "@/widgets/theme";
import { HEAD_SIZE, tipHeadSkin } from "./TipHead.skin";

const POWER_SCALE = 0.8;

/** The ornaments of a precious piece's corners. */
export type CornerArt = readonly [left?: string, right?: string];

/** The head of any tip: icon, name, up to two lines and the power, on a ground in the colour of the quality. */
export class TipHead extends BaseUI<PartsOf<typeof tipHeadSkin>> {
  private readonly capView = this.parts.capGroup.addChild(new NumberView());
  private border: MeanEffect | undefined;

  constructor(id = "TipHead") {
    super(id, tipHeadSkin);
    this.capView.set({ scaleX: POWER_SCALE, scaleY: POWER_SCALE });
    this.set({ kind: "", count: "" });
  }

  set title(richText: string) {
    this.parts.nameTxt.richText = richText;
  }

  /** The first line under the name. An empty line takes no room. */
  set kind(richText: string) {
    this.parts.kindTxt.set({ richText, visible: richText !== "" });
  }

  set count(richText: string) {
    this.parts.countTxt.set({ richText, visible: richText !== "" });
  }

  set levelIcon(icon: string | undefined) {
    this.parts.levelIcon.set({ icon, visible: icon !== undefined });
  }

  showGoods(goods: GoodsInfo, ground = `equip_tipBg${goods.quality}_png`): void {
    const { item, nameTxt, bgImg } = this.parts;
    item.data = goods;
    if (!goods.templateInfo) return;
    nameTxt.set({ text: goods.name, textColor: qualityColor(goods.quality) });
    bgImg.source = ground;
  }

  /** For whom no goods stand. */
  showPicture(icon: string, quality: number): void {
    const { iconDisplay, qualityDisplay } = this.parts.item.parts;
    iconDisplay.icon = icon;
    qualityDisplay.source = qualityArt(quality);
  }

  showPower(value: number, ground = "equip_txtBg_png"): void {
    this.parts.power.visible = value > 0;
    this.parts.capBg.source = ground;
    App.bitmapNum.getView(NumberFont.Power, value, -1, this.capView);
  }

  showCorners([left = "", right = ""]: CornerArt = []): void {
    this.parts.leftCorner.source = left;
    this.parts.rightCorner.source = right;
  }

  /** From quality 9 on, lights run round the head. */
  decorate(quality: number, corners?: CornerArt): void {
    this.showCorners(corners);
    if (quality < GoodsQuality.QUALITY_9 || this.border) return;
    this.border = App.uiEffFactory.getUIEffect(`equip_borderqua${quality}`).set({ includeInLayout: false });
    this.border.setBmpWidth(HEAD_SIZE.width);
    this.border.setBmpHeight(HEAD_SIZE.height);
    this.addChild(this.border);
  }
}
