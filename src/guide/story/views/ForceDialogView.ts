/*
 * Shows the pictures named in a node's txts one at a time, on a card that pops up. The base class
 * drives it: show takes the names from linesOf, runs begin once, and then has showLine called for
 * each name until none is left. A tap on the stage or, if the node allows it, a timer brings the
 * next one.
 */
import { StageManager } from "@/core/StageManager";
import { LayerMode } from "@/core/ui/layers/Layer";
import { Ease, type PartsOf, type PointerTouch, Tween, ticker } from "@/engine";
import { getStoryHead, getStoryTxt, type StoryNode, storyArt } from "../StoryNode";
import { forceDialogSkin } from "./ForceDialogView.skin";
import { StoryDialog } from "./StoryDialog";

const GROW_MS = 200;
const DEAF_MS = 1000;
const TEXT_MS = 5000;
const TAP_PRIORITY = 100;

/** Talk whose words are pictures, for the few lines that deserve calligraphy. */
export class ForceDialogView extends StoryDialog<PartsOf<typeof forceDialogSkin>, string> {
  protected readonly layerMode = LayerMode.Cover;
  private waitsForTaps = false;

  constructor() {
    super("ForceDialogView", forceDialogSkin);
  }

  protected linesOf(node: StoryNode): readonly string[] {
    return node.txts ?? [];
  }

  protected override begin({ role, back = 1, goto, auto = false }: StoryNode): void {
    const { card, headImg, backImg, continueView } = this.parts;
    this.waitsForTaps = auto;
    headImg.source = role ? getStoryHead(role) : "";
    backImg.source = storyArt(`pop_${back}`);
    continueView.start(goto);
    Tween.get(card.set({ alpha: 0, zoom: 0 })).to({ alpha: 1, zoom: 1 }, GROW_MS, Ease.backOut);
    const takeTaps = () => this.addEnginEvent(StageManager.stage, "tap", this.onStageTap, this, true, TAP_PRIORITY);
    // A tap in the first 1000 ms is not listened for, so it cannot turn the first picture.
    this.own(ticker.after(DEAF_MS, takeTaps));
  }

  protected showLine(name: string): void {
    this.parts.txtImg.source = getStoryTxt(name);
    // A tap that comes first cancels this wait in nextLine, so the next picture gets its full 5000
    // ms.
    if (!this.waitsForTaps) this.nextLineAfter(TEXT_MS);
  }

  private onStageTap(touch: PointerTouch): void {
    // The listener sits on the stage, so the tap is stopped here before listeners that come after
    // this one can act on it as well.
    touch.stopImmediatePropagation();
    this.nextLine();
  }
}
