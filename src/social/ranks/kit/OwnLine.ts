import { App } from "@/core/App";
import { Component, type PartsOf, row, skin, spacer } from "@/engine";
import { builder } from "@/widgets/builder";
import { caption, goldPanel, spacing, valueText } from "@/widgets/theme";
import type { OwnPlace } from "../RankVO";
import { ownPlaceCaption, ownScoreCaption, scoreText } from "./placeTexts";

const ownLineSkin = skin("OwnLine", () => {
  const rankTxt = valueText();
  const scoreTxt = valueText();
  const rankLab = caption();
  const scoreLab = caption();
  const line = row({ gap: spacing.sm }, rankLab, rankTxt, spacer(), scoreLab, scoreTxt);
  return { root: goldPanel(line), parts: { rankLab, rankTxt, scoreLab, scoreTxt } };
});

/** The place and score of the player or, in a list of guilds or war bands, of the player's own. */
export class OwnLine extends Component<PartsOf<typeof ownLineSkin>> {
  constructor() {
    super(ownLineSkin);
  }

  /** @param record Nothing until the list is there. */
  show(type: string | number, record: OwnPlace | undefined): void {
    const { rankLab, rankTxt, scoreLab, scoreTxt } = this.parts;
    rankLab.text = ownPlaceCaption(type);
    rankTxt.text = record ? App.rank.getRankOrderTxt(type, record) : "";
    scoreLab.text = ownScoreCaption(type);
    scoreTxt.text = record ? scoreText(type, record.score) : "";
  }
}

export const ownLine = builder(OwnLine);
