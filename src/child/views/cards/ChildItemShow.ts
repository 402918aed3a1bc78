/*
 * Shows a child with the gear named in the message, so the viewer's own records play no part.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseTrumpShow, type CardMessage } from "@/advance/show/views/BaseTrumpShow";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { dressFigure } from "../gear/dressFigure";

/** A child that another player has shown in the chat, as it is dressed. */
export class ChildItemShow extends BaseTrumpShow {
  constructor() {
    super("ChildItemShow");
  }

  /**
   * `p3` and `p4` are the weapon and wing that ChildUpStarView put in. Without a matching row the
   * figure stays as the parent left it.
   */
  override preData(message: CardMessage): void {
    super.preData(message);
    const { mt, st, p3: w, p4: wing } = message.item;
    const child = rowOf(mt, st);
    if (child) dressFigure(this.parts.figure, child, { w, wing });
  }

  protected override totalsOf(_card: UpgradeTemp, { item }: CardMessage): [power: string, count: string] {
    return [Language.getString("cshow1", item.p1), Language.getString("cshow2", item.p2)];
  }
}
