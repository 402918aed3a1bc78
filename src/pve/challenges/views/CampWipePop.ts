/*
 * Shows what sweeping a family's cleared chapters would give and lets the player pay for it.
 * preData stores the family and sizes the window, and updateView then derives list, price, button
 * and state text from the current progress. It runs again on the same events as the red dots, so
 * the price follows a ticket gained or a sweep made elsewhere.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { caption, footer, primaryButton, spacing } from "@/widgets/theme";
import { chaptersOf, nextWipe } from "../chapters";
import type { ChallengeFamily } from "../families";
import { ChallengeCampRequest } from "../protocol";
import { CHALLENGE_EVENTS } from "../redPoints";
import { jadeOf } from "../rules";
import { ShikigamiWipeItem } from "./ShikigamiWipeItem";

/** The window grows with its rows. */
const ROWS = 4;
const ROW_HEIGHT = 122;
const FRAME_HEIGHT = 170;

const wipePopSkin = skin("CampWipePop", () => {
  const wipeList = list({ renderer: ShikigamiWipeItem, gap: spacing.sm });
  const cost = costLine();
  const stateTxt = caption({ textAlign: "center" });
  const wipeBtn = primaryButton("challenge_wipe");
  const frameGroup = popGroup("challenge_wipe", scroller(wipeList), footer(cost, stateTxt, wipeBtn));
  return { root: frameGroup, parts: { frameGroup, wipeList, cost, stateTxt, wipeBtn } };
});

/** What a sweep of the chapters that are done would give, and its price. */
export class CampWipePop extends BasePopFrame<PartsOf<typeof wipePopSkin>> {
  private family: ChallengeFamily | undefined;

  constructor() {
    super("CampWipePop", wipePopSkin);
  }

  override preData(family: ChallengeFamily): void {
    // Everything else here depends on the family; until it is set, updateView does nothing and the
    // button sends nothing.
    this.family = family;
    // Two chapters give 170 + 122 * 2 = 414. From four chapters on the height stays at 658 and the
    // list scrolls.
    this.parts.frameGroup.height = FRAME_HEIGHT + ROW_HEIGHT * Math.min(ROWS, chaptersOf(family).length);
  }

  protected override initEvent(): void {
    const { cost, wipeBtn } = this.parts;
    cost.bind(wipeBtn, () => {
      const { family } = this;
      // The price is worked out again at the tap, not taken from the last refresh. If no sweep is
      // left, nothing is sent, but the window still closes.
      const price = family && nextWipe(family);
      // A free sweep or one paid by ticket sends 0 as the jade price.
      if (price) App.socket.sendArgs(ChallengeCampRequest.wipe, family.kind, jadeOf(price));
      this.dispose();
    });
    this.refreshOn(CHALLENGE_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    if (!this.family) return;
    const { wipeList, cost, stateTxt, wipeBtn } = this.parts;
    const chapters = chaptersOf(this.family);
    const price = nextWipe(this.family);
    // One finished chapter is enough to sweep; the list below still shows them all.
    const isCleared = chapters.some(({ cleared, top }) => cleared >= top);
    wipeList.items = chapters;
    // An empty cost means a free sweep and undefined means none is left. The price line hides in
    // both cases, and stateTxt tells them apart.
    cost.set({ cost: price?.cost, visible: Boolean(price?.cost.length) });
    wipeBtn.visible = isCleared && price !== undefined;
    // The missing chapter comes before the price, as no price matters until something is cleared.
    // With a real cost "challenge_wipe_free" is picked as well, but the next line keeps it hidden.
    const state = !isCleared ? "challenge_wipe_closed" : price ? "challenge_wipe_free" : "challenge_wipe_none";
    stateTxt.set({ text: Language.getString(state), visible: !isCleared || !price?.cost.length });
  }
}
