import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil, TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import { group, image, type PartsOf, row, skin } from "@/engine";
import { builder } from "../builder";
import { EffectData } from "../effects/EffectData";
import { MeanEffect } from "../effects/MeanEffect";
import { NumberView } from "../numbers/NumberView";

const PLAIN = { art: "vip", font: 2, spacing: -2 } as const;
const SUPER = { art: "svip", font: 116, spacing: -8 } as const;
/** The glints of the sheen lie just above and below the plate. */
const SHEEN = { x: 7, y: -2, scaleX: 0.73, scaleY: 0.41 } as const;

const vipSkin = skin("BaseVipView", () => {
  const vipBack = image();
  const vipTitle = image();
  const vipGrade = new NumberView();
  const words = row({ horizontalCenter: 0, verticalCenter: 0 }, vipTitle, vipGrade);
  return { root: group({ width: 81, height: 28 }, vipBack, words), parts: { vipBack, vipTitle, vipGrade } };
});

/** The VIP or SVIP badge beside a player's name. */
export class BaseVipView extends BaseUI<PartsOf<typeof vipSkin>> {
  override elastic = false;
  vip = 0;
  svip = 0;
  private svipEff: MeanEffect | undefined;

  constructor() {
    super("BaseVipView", vipSkin);
  }

  /** `svip` counts on through both kinds of grade, and is the one drawn. */
  setVipGrade(vip = 0, svip = 0): void {
    this.vip = vip;
    this.svip = svip;
    const isSuper = svip > TOP_VIP_GRADE;
    const { art, font, spacing } = isSuper ? SUPER : PLAIN;
    const { vipBack, vipTitle, vipGrade } = this.parts;
    vipBack.source = `core_json.core_${art}_1_png`;
    vipTitle.source = `core_json.core_${art}_png`;
    App.bitmapNum.getView(font, StringUtil.getVipLv(svip), spacing, vipGrade);
    if (isSuper) {
      // Between the plate and the words, which it would otherwise blot out in passing.
      this.svipEff ??= this.addChildAt(new MeanEffect().set({ ...SHEEN, includeInLayout: false }), 1);
      this.svipEff.start(EffectData.UI_SVIP);
    }
    this.svipEff?.set({ visible: isSuper });
  }
}

export const vipBadge = builder(BaseVipView);
