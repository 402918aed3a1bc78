import { App } from "@/core/App";
import type { TriggerEventTemp, UpgradeTemp } from "@/core/config/rows";
import { isopen } from "@/core/switches/switchTests";
import { isDone } from "@/pve/events/rules";
import { isCardListed } from "./cardTabs";
import type { CardRules } from "./rules/CardRules";
import type { CardState } from "./rules/CardState";
import { rowsOf } from "./rules/upgradeRows";

/** The red dots of one card system, from a single card up to its way in. */
export class CardDots {
  constructor(
    private readonly state: CardState,
    private readonly rules: CardRules,
  ) {}

  card(card: UpgradeTemp): boolean {
    const { sonType } = card;
    if (!this.isOpen || this.state.godwareRow(sonType)) return false;
    if (this.rules.gift(sonType).ok || this.cardGrows(card)) return true;
    const story = this.story(card);
    return story !== undefined && App.triggevt.checkEventRP(story);
  }

  /** The story of an owned card whose boss has yet to be beaten. */
  story({ sonType, p9 }: UpgradeTemp): TriggerEventTemp | undefined {
    if (!p9 || this.state.getStarGrade(sonType) === 0) return undefined;
    const story = App.triggevt.getNewestStoryBossEvent(Number(p9));
    return story && !isDone(App.triggevt.getInfoById(story.id)) ? story : undefined;
  }

  /** The cards under one tab, or all of them. */
  cards(kind?: number): boolean {
    const isWanted = (card: UpgradeTemp) => kind === undefined || Number(card.p4) === kind;
    return this.listedCards().some((card) => isWanted(card) && this.card(card));
  }

  /** Whether any card can make the player stronger, which a gift does not. */
  anyCardGrows(): boolean {
    return this.isOpen && this.listedCards().some((card) => this.cardGrows(card));
  }

  /** A fetter that can rise, or has a member waiting to be lit. */
  fetter(sonType: number): boolean {
    const progress = this.rules.fetterProgress(sonType);
    if (!progress?.next) return false;
    const waits = progress.members.some(({ lightKey, ready }) => !ready && lightKey && App.ts.lightUp(lightKey).ok);
    return waits || this.rules.fetter(sonType).ok;
  }

  fetters(): boolean {
    return this.rules.knownFetters().some(({ sonType }) => this.fetter(sonType));
  }

  /** Anything on the grade page. */
  track(): boolean {
    const { rules } = this;
    const talents = rowsOf(this.state.system.types.talent).map(({ sonType }) => rules.talent(sonType));
    return rules.reachesNextGrade() || [rules.skill(), rules.poolPill(), ...talents].some(({ ok }) => ok);
  }

  any(): boolean {
    return this.isOpen && (this.track() || this.cards() || this.fetters());
  }

  get isOpen(): boolean {
    return isopen(this.state.system.switchId, false);
  }

  private cardGrows({ sonType }: UpgradeTemp): boolean {
    const { rules, state } = this;
    if (state.godwareRow(sonType)) return false;
    return [rules.star(sonType), rules.allPills(sonType), rules.awake(sonType)].some(({ ok }) => ok);
  }

  private listedCards(): UpgradeTemp[] {
    return this.state.getAllTemp().filter((card) => isCardListed(this.state, card));
  }
}
