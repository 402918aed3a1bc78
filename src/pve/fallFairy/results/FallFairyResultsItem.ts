import { StringUtil } from "@/core/utils/StringUtil";
import { group, type PartsOf, row, skin, spacer } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, ONE_LINE, spacing, star, valueText } from "@/widgets/theme";
import type { DamageRow } from "../protocol";

const rowSkin = skin("FallFairyResultsItem", () => {
  const rankTxt = bodyText({ ...ONE_LINE, width: 28 });
  const bestImg = star({ width: 24, height: 24, visible: false });
  const nameTxt = bodyText({ ...ONE_LINE, maxWidth: 190 });
  const damageTxt = valueText(ONE_LINE);
  const root = row(
    { height: 32, gap: spacing.sm },
    rankTxt,
    nameTxt,
    group({ width: 24 }, bestImg),
    spacer(),
    damageTxt,
  );
  return { root, parts: { rankTxt, bestImg, nameTxt, damageTxt } };
});

/** The damage of a member. The best one has a star. */
export class FallFairyResultsItem extends BaseItemRenderer<DamageRow, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ n, s = 0 }: DamageRow): void {
    const { rankTxt, bestImg, nameTxt, damageTxt } = this.parts;
    rankTxt.text = String(this.itemIndex + 1);
    bestImg.visible = this.itemIndex === 0;
    nameTxt.text = n;
    damageTxt.text = StringUtil.formatNumber_4(s);
  }
}
