/*
 * Places up to three talents of a card as slot buttons and slides them in when the view opens.
 * Setting temps builds the slots anew, and each slot then follows ANECDOTE_INFO by itself, so a
 * star gained lights a talent without the list being set again. A tap on a slot opens the tips for
 * its talent.
 */
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin, Tween } from "@/engine";
import { type CardTalent, missingStarOf, talentIcon } from "../talents";
import { AnecdoteTalentAndPowerTips } from "./AnecdoteTalentAndPowerTips";

/** The places of up to three talents, from below. */
const PLACES = [
  { x: 0, y: 202 },
  { x: 52, y: 101 },
  { x: 52, y: 0 },
] as const;
const ENTRANCE = { shiftX: 50, delayMs: 200, ms: 200 } as const;

/** A talent of a card. A tap tells of it. */
class AnecdoteTalentSkillItem extends SlotButton {
  private entry: CardTalent | undefined;

  constructor() {
    super();
    this.name = "AnecdoteTalentSkillItem";
    this.on("tap", this.__clickHandler, this);
    listenWhileAlive(this, [GEvent.ANECDOTE_INFO], this.refresh);
  }

  /**
   * Drawing at once is needed here, as the slot otherwise waits for the next ANECDOTE_INFO.
   */
  set dataInfo(entry: CardTalent) {
    this.entry = entry;
    this.refresh();
  }

  private refresh(): void {
    const { entry } = this;
    if (!entry) return;
    // The last argument is true when the talent is to look learnt. With isShow false that holds
    // whatever the stars; with isShow true it needs no star to be missing.
    this.show(talentIcon(entry.temp), entry.temp.name ?? "", !entry.isShow || missingStarOf(entry) === undefined);
  }

  private __clickHandler(): void {
    if (this.entry) App.ui.popup(null, AnecdoteTalentAndPowerTips, null, this.entry);
  }
}

const talentViewSkin = skin("AnecdoteTalentSkillView", () => {
  const talentGroup = group({ width: 124, height: 276 });
  return { root: group(talentGroup), parts: { talentGroup } };
});

/** Up to three talents of a card, in an arc beside it. */
export class AnecdoteTalentSkillView extends BaseUI<PartsOf<typeof talentViewSkin>> {
  constructor() {
    super("AnecdoteTalentSkillView", talentViewSkin);
  }

  set temps(entries: readonly CardTalent[]) {
    const { talentGroup } = this.parts;
    // The old slots go first, or setting temps twice would stack them. Entries past the third are
    // ignored, and fewer leave the upper places empty.
    talentGroup.disposeChildren();
    for (const [index, place] of PLACES.entries()) {
      const entry = entries[index];
      if (entry) talentGroup.addChild(new AnecdoteTalentSkillItem()).set({ ...place, dataInfo: entry });
    }
  }

  protected override initData(): void {
    if (!App.gamesetting.tweenPlay) return;
    const { shiftX, delayMs, ms } = ENTRANCE;
    // The group starts 50 to the side and invisible, waits 200 ms and settles within another 200.
    // This start state is set only after the check above, since without the tween nothing would
    // bring the talents back into view.
    Tween.get(this.parts.talentGroup.set({ shiftX, alpha: 0 }))
      .wait(delayMs)
      .to({ shiftX: 0, alpha: 1 }, ms);
  }
}
