import { App } from "@/core/App";
import { StringUtil } from "@/core/utils/StringUtil";
import { Component, type PartsOf, row, skin, spacer } from "@/engine";
import { builder } from "@/widgets/builder";
import { caption, goldPanel, spacing, valueText } from "@/widgets/theme";
import type { RankRecord } from "../RankVO";

const ownLineSkin = skin("OwnLine", () => {
  const rankTxt = valueText();
  const scoreTxt = valueText();
  const line = row({ gap: spacing.sm }, caption("public204"), rankTxt, spacer(), caption("public205"), scoreTxt);
  return { root: goldPanel(line), parts: { rankTxt, scoreTxt } };
});

/** The player's own place and score. */
export class OwnLine extends Component<PartsOf<typeof ownLineSkin>> {
  constructor() {
    super(ownLineSkin);
  }

  show(type: string | number, record: RankRecord | undefined): void {
    this.parts.rankTxt.text = App.rank.getRankOrderTxt(type, record);
    this.parts.scoreTxt.text = StringUtil.formatNumber_4(record?.score);
  }
}

export const ownLine = builder(OwnLine);
