import { AnecdoteView } from "@/collection/anecdote/views/AnecdoteView";
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { BoxHalls } from "@/draw/things/protocol";
import { boxesIn } from "@/draw/things/rules";
import { NewLskgmThingPop } from "@/draw/things/views/NewLskgmThingPop";
import { PUPPET_SUITS } from "../../protocol";

/** The wheel on which the sand of the puppets is spent. */
class FFDirtRebirthOrdPop extends NewLskgmThingPop {
  constructor() {
    super("FFDirtRebirthOrdPop", BoxHalls.puppets);
  }
}

/** The cards of the puppets' craft. They come from a box that the puppets' own sand fills. */
export class FFPuppetView extends AnecdoteView {
  constructor() {
    super("FFPuppetView");
  }

  protected override setMasType(): void {
    super.setMasType();
    this.anecdoteType = PUPPET_SUITS;
  }

  protected override showSources(): void {
    const [box] = boxesIn(BoxHalls.puppets);
    if (box) App.ui.popup(UIConst.FIND_FAIRY_PRI, FFDirtRebirthOrdPop, null, box);
  }
}
