/*
 * Renders one entry in the strip of boss turns: a head, a lock, a red dot and a caption. The row's
 * data is just the turn's number; a subclass turns it into a `BossTurn` through `turnOf` and names
 * the events after which the row is drawn again. Selection is handled apart from the data, by the
 * skin's `selected` state and a tween.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { alter, CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, ONE_LINE, redDot, slotHighlight, spacing } from "@/widgets/theme";

const HEAD = { width: 66, height: 66 };
const SINK = 3;

const turnSkin = skin("BossTurnItem", () => {
  const headImg = image("", HEAD);
  const frameImg = slotHighlight({ ...CENTER, width: 76, height: 76, visible: false });
  const maskImg = lock(CENTER);
  const dotImg = redDot();
  const turnTxt = caption(ONE_LINE);
  const mainGroup = column(
    { gap: spacing.xs, align: "center", width: 84 },
    group(HEAD, headImg, frameImg, maskImg, dotImg),
    turnTxt,
  );
  // The tween for the selection gets the inner group, while the list lays out this outer root, so
  // the two don't work on the same object.
  return {
    root: column(mainGroup),
    parts: { mainGroup, headImg, maskImg, dotImg, turnTxt },
    states: { selected: [alter(frameImg, { visible: true })] },
  };
});

export interface BossTurn {
  bosses: readonly CampTemp[];
  isOpen: boolean;
  /** Open, but no longer the player's own. */
  isPast?: boolean;
  dot?: boolean;
  /** In place of its number. */
  label?: string;
}

/** One turn of bosses, counted from 1, by the head of its first; locked until the player has come so far. */
export abstract class BossTurnItem extends BaseItemRenderer<number, PartsOf<typeof turnSkin>> {
  protected abstract readonly events: readonly EventName[];

  constructor() {
    super(turnSkin);
  }

  protected abstract turnOf(turn: number): BossTurn;

  protected override initEvent(): void {
    this.refreshOn(this.events);
  }

  protected override selectedChanged(): void {
    TweenPlugin.showChosenTween(this.parts.mainGroup, this.selected, SINK);
  }

  protected override dataChanged(turn: number): void {
    const { headImg, maskImg, dotImg, turnTxt } = this.parts;
    // The defaults step in only for `undefined`: turn 3 without a label gets "boss_turn" filled
    // with 3, but an empty label stays empty.
    const {
      bosses,
      isOpen,
      isPast = false,
      dot = false,
      label = Language.getString("boss_turn", turn),
    } = this.turnOf(turn);
    // Icon 1 stands in both for a turn without bosses and for a first boss without an icon.
    headImg.source = IconManager.getBossHeadIconById(bosses[0]?.icon ?? 1);
    // A past turn is dimmed but has no lock; one that isn't open is dimmed and locked.
    headImg.alpha = isOpen && !isPast ? 1 : 0.4;
    maskImg.visible = !isOpen;
    dotImg.visible = dot;
    turnTxt.text = label;
  }
}
