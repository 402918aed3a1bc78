import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { isopen } from "@/core/switches/switchTests";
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

  card({ sonType, p9: storyBoss }: UpgradeTemp): boolean {
    const { state, rules } = this;
    if (!this.isOpen || state.godwareRow(sonType)) return false;
    const verdicts = [rules.gift(sonType), rules.star(sonType), rules.allPills(sonType), rules.awake(sonType)];
    if (verdicts.some(({ ok }) => ok)) return true;
    if (!storyBoss || state.getStarGrade(sonType) === 0) return false;
    const event = App.triggevt.getNewestStoryBossEvent(Number(storyBoss));
    return event !== undefined && App.triggevt.checkEventRP(event);
  }

  /** The cards under one tab, or all of them. */
  cards(kind?: number): boolean {
    const isWanted = (card: UpgradeTemp) => kind === undefined || Number(card.p4) === kind;
    return this.state.getAllTemp().some((card) => isWanted(card) && isCardListed(this.state, card) && this.card(card));
  }

  /** A fetter that can rise, or has a member waiting to be lit. */
  fetter(sonType: number): boolean {
    const progress = this.rules.fetterProgress(sonType);
    if (!progress?.next) return false;
    const waits = progress.members.some(({ lightKey, ready }) => !ready && lightKey && App.ts.lightUp(lightKey).ok);
    return waits || this.rules.fetter(sonType).ok;
  }

  fetters(): boolean {
    return rowsOf(this.state.system.types.fetter).some(({ sonType }) => this.fetter(sonType));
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
}
