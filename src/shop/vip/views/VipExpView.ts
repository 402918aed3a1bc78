import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { FEN_PER_YUAN } from "@/core/player/protocol";
import { Language } from "@/core/text/Language";
import { StringUtil, TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { Component, column, type PartsOf, row, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { MeanEffect } from "@/widgets/effects/MeanEffect";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { bodyText, ONE_LINE, progressBar, spacing, title } from "@/widgets/theme";
import { progressAt } from "../rules";

const FULL = 100;
/** Higher than others, so that its many figures leave room for the gold. */
const BAR_HEIGHT = 28;
const WORDS = { wordWrap: false, size: 17 };
const SHEEN = { x: 2, y: 0, scaleY: 0.6 } as const;

const vipExpSkin = skin("VipExpView", () => {
  const gradeTxt = title({ ...ONE_LINE, width: 96, size: 32 });
  const expBar = progressBar({ tone: "gold", alignSelf: "stretch", height: BAR_HEIGHT, maximum: FULL });
  const descTxt = bodyText(WORDS);
  const superTxt = qualityLabel({ ...WORDS, quality: GoodsQuality.QUALITY_11 });
  return {
    root: row({ gap: spacing.md }, gradeTxt, column({ flex: 1, gap: 6 }, row(descTxt, superTxt), expBar)),
    parts: { gradeTxt, expBar, descTxt, superTxt },
  };
});

/** The player's VIP grade, and how much is left to pay for the next. */
export class VipExpView extends Component<PartsOf<typeof vipExpSkin>> {
  private superEffect: MeanEffect | undefined;

  constructor() {
    super(vipExpSkin);
  }

  /** @param target Counts up to this grade, where it is higher than the next. */
  show(exp: number, grade: number, target = 0, decimals = 0): void {
    const { gradeTxt, expBar, descTxt, superTxt } = this.parts;
    const progress = progressAt(exp, grade, target);
    const isSuper = grade > TOP_VIP_GRADE;
    const next = progress ? StringUtil.getVipStr(progress.grade) : "";
    if (isSuper) this.superEffect ??= this.addSheen();
    gradeTxt.text = StringUtil.getVipStr(grade);
    expBar.value = progress ? Math.min(FULL, Math.floor(inPercent(exp, progress.cost))) : FULL;
    expBar.labelFunction = () =>
      progress ? Language.getString("vip_exp_bar", Math.floor(exp), progress.cost) : Language.getString("vip_full");
    descTxt.richText = progress
      ? missingText(progress.cost - exp, decimals, isSuper ? "" : next)
      : Language.getString("vip2");
    // Among the super grades, the next one shines.
    superTxt.text = isSuper ? next : "";
  }

  /** The super grades gleam. */
  private addSheen(): MeanEffect {
    const sheen = this.addChild(new MeanEffect().set({ ...SHEEN, includeInLayout: false, touchEnabled: false }));
    sheen.start(EffectData.UI_SVIP);
    return sheen;
  }
}

/** Where nobody can pay, grades still come from tickets, so what is missing is told in experience. */
function missingText(exp: number, decimals: number, next: string): string {
  if (!isChargingOpen()) return Language.getString("vip_exp_missing", Math.ceil(exp), next);
  return Language.getString("vip17", missingYuan(exp, decimals), next);
}

function missingYuan(exp: number, decimals: number): string {
  const yuan = exp / FEN_PER_YUAN;
  return decimals > 0 ? yuan.toFixed(decimals) : String(Math.floor(yuan));
}

export const vipExpView = builder(VipExpView);
