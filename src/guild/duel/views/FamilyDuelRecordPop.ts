/*
 * Shows the log of challenges as lines of coloured text. What is already stored is drawn at once,
 * then the server is asked for the records, and their event draws the list again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { BaseEightTeenPxLab } from "@/widgets/rows/textRows";
import { spacing } from "@/widgets/theme";
import { FamilyDuelMsgProxy } from "../FamilyDuelMsgProxy";
import { type DuelNews, DuelOp } from "../protocol";

const recordSkin = skin("FamilyDuelRecordPop", () => {
  const records = list({ renderer: BaseEightTeenPxLab, gap: spacing.sm });
  const emptyTip = emptyListTip("fd_no_records");
  const frameGroup = popGroup("crossarena15", group({ height: 460 }, scroller(FILL, records), emptyTip));
  return { root: frameGroup, parts: { frameGroup, records, emptyTip } };
});

/**
 * Colours follow the guild, not the role: the player's side has the same colour whether it attacks
 * or defends, so the pair is swapped by `own`.
 */
function wordsOf({ t, a, d, v, f, own }: DuelNews): string {
  const [attacker, defender] = own ? [Color.s48deff, Color.sff2d2d] : [Color.sff2d2d, Color.s48deff];
  // Names are escaped because the line is markup; a name with markup characters would otherwise
  // change how it is drawn.
  const deed = Language.getString(f ? "fd_felled" : "fd_hurt", attacker, escapeMarkup(a), defender, escapeMarkup(d), v);
  return `${DateUtil.formatLogDate(t)}　${deed}`;
}

/** Who has challenged whom, the latest first. */
export class FamilyDuelRecordPop extends BasePopFrame<PartsOf<typeof recordSkin>> {
  constructor() {
    super("FamilyDuelRecordPop", recordSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FAMILY_DUEL_RECORD], this.updateView);
    this.updateView();
    FamilyDuelMsgProxy.sendFamilyDuel(DuelOp.Records);
  }

  private updateView(): void {
    const { recordInfo } = App.fd;
    // `reverse` works in place, so it runs on a copy. On the stored array it would flip the order
    // again with every redraw.
    this.parts.records.items = [...recordInfo].reverse().map(wordsOf);
    this.parts.emptyTip.visible = recordInfo.length === 0;
  }
}
