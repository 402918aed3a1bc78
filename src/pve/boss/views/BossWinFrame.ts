/*
 * Builds the body of the result screen for a fallen shared boss: at most one row, with a player's
 * head above two lines of text. The row's player comes from the map result, and the two text keys
 * travel with him as a pair. On completion the result item is shown first and the goods follow
 * after a short delay.
 */
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import type { ResultPlayer } from "@/battle/room/protocol";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { column, type DisplayObject, escapeMarkup } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { bodyText, caption, colors, ONE_LINE, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";

const GOODS_DELAY_MS = 300;
const OWNER = { name: "result6", desc: "result4" };
const BEST = { name: "result7", desc: "result5" };

/**
 * The name is escaped because its line is drawn as rich text, where markup characters in it would
 * be read as tags.
 */
function bossWinItem(player: ResultPlayer, texts: typeof OWNER): DisplayObject {
  return column(
    { name: "BossWinItem", gap: spacing.xs },
    headView({ player, size: 88, alignSelf: "center" }),
    bodyText({ ...ONE_LINE, richText: Language.getString(texts.name, escapeMarkup(player.name)) }),
    caption(texts.desc, { ...ONE_LINE, textColor: colors.gain }),
  );
}

/** A shared boss has fallen: who owned it or else fought best, then the player's own rewards. */
export class BossWinFrame extends BaseResultFrame {
  constructor(id = "BossWinFrame") {
    super(id);
  }

  protected override createRows({ owner_player, no1_player }: MapResult): DisplayObject[] {
    // An owner takes precedence over the best fighter. With neither, the list is empty and no row
    // is made.
    if (owner_player) return [bossWinItem(owner_player, OWNER)];
    return no1_player ? [bossWinItem(no1_player, BEST)] : [];
  }

  protected override showsTitleEffects(): boolean {
    return true;
  }

  protected override __completeHandler(): void {
    this.showResultItem();
    ClockManager.setTimeout(this.showGoodsItems, this, GOODS_DELAY_MS);
  }
}
