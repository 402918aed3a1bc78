/*
 * Draws the panel for one of the places beside the first. The place is fixed when the item is
 * built, while `show` may be called again and again with another band or with none. The uid that
 * `show` keeps is what a later tap reads.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { Component, image, type PartsOf, skin } from "@/engine";
import { placeMark } from "@/social/ranks/kit/PlaceMark";
import type { RankVO } from "@/social/ranks/RankVO";
import { bodyText, caption, colors, insetPanel, ONE_LINE } from "@/widgets/theme";
import { FIRST_BADGE } from "../../model/rules";

const WIDTH = 108;
/**
 * The padding takes 6 on each side, so 108 - 12 = 96 is left for the texts.
 */
const ROOM = WIDTH - 12;

const topSkin = skin("BattleTeamNewRankTopItem", () => {
  const mark = placeMark();
  const badgeImg = image("", { width: 44, height: 44 });
  const nameTxt = bodyText({ ...ONE_LINE, maxWidth: ROOM });
  const scoreTxt = caption({ ...ONE_LINE, maxWidth: ROOM, textColor: colors.textGold });
  return {
    root: insetPanel(
      { width: WIDTH, padding: [6, 6], gap: 2, align: "center", touchThrough: false },
      mark,
      badgeImg,
      nameTxt,
      scoreTxt,
    ),
    parts: { mark, badgeImg, nameTxt, scoreTxt },
  };
});

/** A band on the podium, beside the first. A tap shows its captain. */
export class BattleTeamNewRankTopItem extends Component<PartsOf<typeof topSkin>> {
  /**
   * 0 while nobody holds the place, which makes the tap do nothing.
   */
  private uid = 0;

  constructor(readonly place: number) {
    super(topSkin);
    this.parts.mark.place = place;
    this.on("tap", () => this.uid > 0 && App.chat.showPlayerInfoByUid(this.uid));
  }

  /**
   * Every part is set on each call, so nothing of an earlier band remains: without one, the badge
   * falls back to the first, the name to a stock text and the score to nothing.
   */
  show(band: RankVO | undefined, score: string): void {
    const { badgeImg, nameTxt, scoreTxt } = this.parts;
    this.uid = band?.uid ?? 0;
    badgeImg.source = IconManager.getBattleTeamBadge(band?.tbadge ?? FIRST_BADGE);
    nameTxt.text = band?.tn ?? Language.getString("rank10");
    scoreTxt.text = band ? score : "";
  }
}
