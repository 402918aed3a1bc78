/*
 * Adds to the common defeat frame the opponent's portrait, if one can be found, and below it a
 * line of text.
 */
import { ResultLoseFrame } from "@/battle/results/views/ResultLoseFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { type DisplayObject, row } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import type { MapResult } from "@/world/map/protocol";

/** A lost fight for a likeness, with the portrait of whoever kept it. */
export class FFDirtRebirthLoseFrame extends ResultLoseFrame {
  constructor() {
    super("FFDirtRebirthLoseFrame");
  }

  protected override describeDefeat({ oppo_name }: MapResult): DisplayObject[] {
    // The opponent is looked up in the catch list by name. Without a match there is no portrait,
    // and the text line stands alone.
    const foe = App.ff.getPuppetCatchList().find(({ name }) => name === oppo_name);
    const portrait = foe && row({ justify: "center" }, headView({ player: foe }));
    return [...(portrait ? [portrait] : []), resultLine(Language.getString("ff_54"))];
  }
}
