import { App } from "@/core/App";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { IconKey } from "@/core/resources/iconPath";
import { isopen } from "@/core/switches/switchTests";
import { CardDots } from "./CardDots";
import { type CardSystem, FACETS } from "./CardSystem";
import { type CardRequests, cardRequests } from "./cardRequests";
import { countHeld } from "./cardTabs";
import { CardRules } from "./rules/CardRules";
import { type CardRecords, CardState } from "./rules/CardState";
import {
  cardExtras,
  firstOf,
  godForceOfCard,
  levelAttrs,
  ownStarAttrs,
  powerOf,
  swallowedAttrs,
  systemAttrs,
} from "./rules/cardAttrs";
import { godwareAttrsSlot } from "./slots";
import { starSignFactor } from "./starSignFactor";

/** The client's model of a card system: its state, what may be done with it, and the requests that do it. */
export class CardManager extends CardState {
  readonly rules = new CardRules(this, {
    countOf: countHeld,
    isOpen: (switchId) => isopen(switchId, false),
    lightGradeOf: (key) => App.ts.getLightGrade(key),
  });
  readonly dots = new CardDots(this, this.rules);
  readonly requests: CardRequests;
  /** The events after which anything that it answers may have changed. */
  readonly events: readonly EventName[];

  constructor(system: CardSystem, records?: CardRecords) {
    super(system, records);
    this.requests = cardRequests(system);
    const own = FACETS.flatMap((facet) => system.channels[facet]?.event ?? []);
    const guests = system.guestEvents ?? [];
    const dress = system.look.wornAs ? [GEvent.PLAYER_MODEL_CHANGE] : [];
    const shared = [GEvent.GOODS_UPDATE, GEvent.TURN_SUIT, GEvent.TRIGGER_EVENT_UPDATE];
    this.events = [...new Set([...own, ...guests, ...dress, ...shared])];
  }

  /** Whether the player's figure shows that card. Something else may have dressed the same part since it was chosen. */
  isWorn(sonType: number): boolean {
    const { wornAs } = this.system.look;
    if (this.shownCard() !== sonType) return false;
    return !wornAs || App.player.model[wornAs] === this.cardRow(sonType)?.modulstr;
  }

  /** The attributes of one card, none until it has a star; without a card, of the whole system. Pills count apart. */
  attrsOf(card?: UpgradeTemp): MaybeAttrs[] {
    if (!card) return systemAttrs(this, (each) => this.starsOf(each));
    return this.getStarGrade(card.sonType) > 0 ? [...this.starsOf(card), ...cardExtras(this, card)] : [];
  }

  /** The card of a god-ware is worth what the god-ware is. */
  override getStarCap(sonType: number): number {
    const card = this.getStarGrade(sonType) > 0 && this.godwareRow(sonType) ? this.cardRow(sonType) : undefined;
    return card ? Math.round(powerOf(this.gainOf(card))) : super.getStarCap(sonType);
  }

  getAllCap(): number {
    return powerOf(sumAttrs([...this.attrsOf(), swallowedAttrs(this)]));
  }

  /** The power that a card screen shows: with pills and awakening once owned, and before that of the first star. */
  cardPower(card: UpgradeTemp): number {
    const stars = this.getStarCap(card.sonType);
    if (stars === 0) return Math.round(powerOf(this.gainOf(card)) * starSignFactor(card));
    return stars + this.getStarSwallowCap(card.sonType) + powerOf(this.awakeAttrs(card));
  }

  /** What its stars give, or the god-ware in their place; of a card that is not owned, what it will begin with. */
  gainOf(card: UpgradeTemp): MaybeAttrs {
    return sumAttrs(this.starsOf(card, Math.max(1, this.getStarGrade(card.sonType))));
  }

  cardGodForce(card: UpgradeTemp): number {
    return godForceOfCard(this, card) * starSignFactor(card);
  }

  cardIcon(icon: IconKey): string {
    const { card, cardOfSex } = this.system.art;
    return cardOfSex?.(icon, App.playerVo.sex) ?? card(icon);
  }

  /** Owned cards first, then by rising quality. */
  readonly cardSort = (a: UpgradeTemp, b: UpgradeTemp): number => {
    const owned = (card: UpgradeTemp) => Number(this.getStarGrade(card.sonType) > 0);
    return owned(b) - owned(a) || (a.qua ?? 0) - (b.qua ?? 0) || a.sonType - b.sonType;
  };

  /** The rarest card that the player owns or can activate, if it is rarer than the one on show. */
  finerLook(): UpgradeTemp | undefined {
    const rarity = (card: UpgradeTemp | undefined) => card?.qua ?? 0;
    return this.getAllTemp()
      .filter((card) => rarity(card) > rarity(this.cardRow(this.shownCard())))
      .filter(({ sonType }) => this.getStarGrade(sonType) > 0 || this.rules.star(sonType).ok)
      .sort((a, b) => rarity(b) - rarity(a))[0];
  }

  private awakeAttrs({ sonType }: UpgradeTemp): MaybeAttrs {
    return levelAttrs(this.awakeRow(sonType), this.getAwakeStar(sonType));
  }

  private starsOf(card: UpgradeTemp, star?: number): MaybeAttrs[] {
    const godware = this.godwareRow(card.sonType);
    const given = godware && godwareAttrsSlot.get()?.(godware);
    return [ownStarAttrs(this, card, star), ...(given?.length ? given : [firstOf(godware?.attrid)])];
  }
}
