/*
 * Draws one slot of the finals' bracket and lets the player support whoever stands in it. show
 * stores the entrant and fills the parts; a tap then has support check that entrant against the
 * rules, ask for confirmation and send the request. Nothing is changed locally after sending: the
 * slot looks different only when show is called again.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Component, column, escapeMarkup, group, type PartsOf, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { caption, colors, glassPanel, ONE_LINE, outlinedText, textStyles } from "@/widgets/theme";
import { CrossArenaMsgProxy } from "../CrossArenaMsgProxy";
import { CrossOp, type Entrant, SeasonStatus } from "../protocol";
import { STAKE, supportObstacle } from "../rules";

const CHAMPION_SLOT = 1;
const SLOT = { width: 118, height: 128 } as const;

const slotSkin = skin("CrossArenaFinalsItem", () => {
  const head = headView({ size: 58 });
  const nameTxt = outlinedText({ ...ONE_LINE, ...textStyles.caption, textAlign: "center", maxWidth: 108 });
  const oddsTxt = caption({ ...ONE_LINE, textAlign: "center", textColor: colors.textGold });
  const root = group(
    { ...SLOT, touchThrough: false },
    glassPanel({ left: 0, right: 0, top: 0, bottom: 0 }),
    column({ left: 4, right: 4, top: 8, gap: 2, align: "center" }, head, nameTxt, oddsTxt),
  );
  return { root, parts: { head, nameTxt, oddsTxt } };
});

/** A slot of the bracket. A tap supports whoever stands there. */
export class CrossArenaFinalsItem extends Component<PartsOf<typeof slotSkin>> {
  private entrant: Entrant | undefined;

  constructor(readonly slot: number) {
    super(slotSkin);
    // Leaves the tap to the slot as a whole, portrait included.
    this.parts.head.touchEnabled = false;
    this.on("tap", this.support, this);
  }

  /**
   * Slots are reused when the group changes, so each part is set anew, also for an empty slot.
   */
  show(entrant: Entrant | undefined): void {
    const { head, nameTxt, oddsTxt } = this.parts;
    this.entrant = entrant;
    this.alpha = entrant?.s ? 0.6 : 1;
    head.player = entrant ?? {};
    nameTxt.text = entrant?.name ?? Language.getString("lx8");
    oddsTxt.text = entrant ? this.oddsText(entrant) : "";
  }

  private oddsText({ uid, o, s }: Entrant): string {
    const { mstand, status } = App.crossArena.crossArenaVo;
    // Once there is a champion, nobody bets any more.
    if (!s && status === SeasonStatus.Over) {
      return Language.getString(this.slot === CHAMPION_SLOT ? "cross_champion" : "cross_won");
    }
    // Comes before the test of s, so a supported entrant who is out still shows as supported.
    if (mstand[uid]) return Language.getString("cross_supported");
    // The odds are in per mille: an o of 1850 reads 1.85.
    return s ? Language.getString("cross_out") : Language.getString("cross_odds", (o / 1000).toFixed(2));
  }

  private support(): void {
    const { entrant } = this;
    if (!entrant) return;
    // Checked at the tap, as the round may have begun since the slot was drawn.
    const obstacle = supportObstacle(App.crossArena.crossArenaVo, entrant, App.clock.serverSecond);
    if (obstacle) {
      showTip(obstacle);
      return;
    }
    // The name is a player's own text and would otherwise be read as markup.
    const words = Language.getString("cross_support", STAKE, escapeMarkup(entrant.name), (entrant.o / 1000).toFixed(2));
    // Uses the entrant captured at the tap, so a redraw while the question is open can't move the
    // support to somebody else.
    Alert.show(words, { confirm: () => CrossArenaMsgProxy.crossArenaRequest(CrossOp.Support, entrant.uid) });
  }
}
