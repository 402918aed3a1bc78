/*
 * Draws one kind of pill for a card and spends a pill on a tap. The card manager's events drive
 * the redraw: count, usable number, glow and red dot all come from `cards` again in `updateView`.
 * A tap changes nothing on the button itself; it sends a request or opens the popup, and the burst
 * plays once a later redraw finds a higher count than the last one.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { EffectData } from "@/widgets/effects/EffectData";
import type { CardManager } from "../../CardManager";
import { costOf } from "../../rules/upgradeRows";
import { SlotButton } from "../parts/SlotButton";
import { popOver } from "../popOver";
import { UpgradeSwallowTipsPop } from "../popups/UpgradeSwallowTipsPop";

/** One kind of pill of a card. A tap swallows one, or else shows what the kind is about. */
export class StarSwallowBtn extends SlotButton {
  /** The pills that it showed last, by which it tells that some were swallowed. */
  private swallowed: number | undefined;

  constructor(
    private readonly cards: CardManager,
    private readonly card: UpgradeTemp,
    private readonly kind: number,
  ) {
    super();
    this.name = "StarSwallowBtn";
    this.on("tap", this.__clickHandler, this);
    listenWhileAlive(this, cards.events, this.updateView);
    // Draws once by hand, as the listener above runs only when an event comes.
    this.updateView();
  }

  private updateView(): void {
    const { cards, kind } = this;
    const { sonType } = this.card;
    const pill = cards.pillRow(kind);
    const isOpen = cards.rules.pillKind(sonType, kind).ok;
    const swallowed = cards.getStarSwalllow(sonType, kind);
    const count = `${swallowed}/${cards.getMaxSwallowGrade(sonType, kind)}`;
    // A locked kind keeps its icon but shows no count, where an open one reads for instance
    // "3/10".
    if (pill) this.show(IconManager.getGoodsIconSrc(costOf(pill).tid), isOpen ? count : "", isOpen);
    const usable = cards.rules.usablePills(sonType, kind);
    this.parts.countLab.text = usable > 0 ? `+${usable}` : "";
    this.light = usable > 0 ? EffectData.TONGYONG : undefined;
    showRedPoint(this, usable > 0);
    // On the first run `swallowed` is undefined and falls back to the count itself, so opening the
    // page plays nothing. Going from 3 to 5 plays one burst. The comparison must come before the
    // next line stores the new count.
    if (swallowed > (this.swallowed ?? swallowed)) this.playSwallowing();
    this.swallowed = swallowed;
  }

  private playSwallowing(): void {
    // Centred on the button and kept out of its layout, so the burst moves nothing.
    const ring = App.uiEffFactory.getBurst(EffectData.APERTURE_MC, this.width / 2, this.height / 2);
    this.addChild(ring).includeInLayout = false;
  }

  private __clickHandler(): void {
    const { cards, card, kind } = this;
    const open = cards.rules.pillKind(card.sonType, kind);
    if (!open.ok) showTip(open.tip, ...open.args);
    if (cards.rules.pill(card.sonType, kind).ok) cards.requests.newUsePill(card.sonType, kind);
    else popOver(UpgradeSwallowTipsPop, cards, card, kind);
  }
}
