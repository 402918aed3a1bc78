/*
 * Shows the ten highest damages to the latest world boss, with the player's own place and damage
 * below. Opening it asks the server for the ranking and draws vacant rows, and the answer's event
 * draws it again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, spacing } from "@/widgets/theme";
import type { DamageRankEntry } from "@/world/map/protocol";
import { MapDamageRankItem } from "../../modes/hud/damageRows";
import { AdventKingMsgProxy } from "../AdventKingMsgProxy";

/**
 * Both the number of rows and the last place that is told to the player.
 */
const LISTED = 10;

const fightRankSkin = skin("AKFightRankPop", () => {
  const rankList = list({ renderer: MapDamageRankItem, gap: spacing.sm });
  const rankTxt = bodyText("rank83");
  const damageTxt = bodyText({ flex: 1, textAlign: "right" });
  const frameGroup = popGroup("rank89", scroller({ height: 460 }, rankList), row(rankTxt, damageTxt));
  return { root: frameGroup, parts: { frameGroup, rankList, rankTxt, damageTxt } };
});

/** Who has hurt the latest world boss most. */
export class AKFightRankPop extends BasePopFrame<PartsOf<typeof fightRankSkin>> {
  constructor() {
    super("AKFightRankPop", fightRankSkin);
  }

  protected override initData(): void {
    // Listens before asking, so that the answer can't be missed.
    this.addGevent(GEvent.AK_BATTLE_RANK, this.updateView);
    AdventKingMsgProxy.getAkBattleRankInfo();
    this.updateView();
  }

  private updateView(): void {
    // The defaults serve the emptied ranking, which has none of these fields until the answer is
    // in.
    const { rank = [], o, s = 0 } = App.adventking.battleRankInfo;
    const vacant: DamageRankEntry = { u: 0, n: Language.getString("rank10"), s: 0 };
    // `o` counts from 0: 9 is shown as place 10, while 10 counts as unlisted.
    const isListed = o !== undefined && o < LISTED;
    // Fills up to ten rows: with three ranks, the other seven show the vacant entry.
    this.parts.rankList.items = Array.from({ length: LISTED }, (_, place) => rank[place] ?? vacant);
    this.parts.rankTxt.text = isListed ? Language.getString("rank88", o + 1) : Language.getString("rank83");
    this.parts.damageTxt.richText = Language.getString("rank48", StringUtil.formatNumber_2(s));
  }
}
