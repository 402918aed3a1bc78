import { CardDots } from "@/advance/shared/CardDots";
import { CardManager } from "@/advance/shared/CardManager";
import { countHeld } from "@/advance/shared/cardTabs";
import { levelAttrs, powerOf, trackAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { sumOf } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { TaskType } from "@/guide/task/protocol";
import { emptyPhantomRecords } from "./PhantomRecords";
import { PhantomState } from "./PhantomState";
import { PHANTOM_EVENTS } from "./phantomEvents";
import { phantomSystem } from "./phantomSystem";
import { PhantomType } from "./protocol";
import { phantomChecks } from "./redPoints";

const fightSlots = (): readonly PrivilegeTemp[] =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(PhantomType.fightSlot, 1);

class PhantomDots extends CardDots {
  constructor(private readonly phantom: PhantomGodManager) {
    super(phantom, phantom.rules);
  }

  /** The ways to the blessing and to the demons stand on the grade page. */
  override track(): boolean {
    return super.track() || phantomChecks.checkPhdBlessRp() || phantomChecks.checkPhdDemonRp();
  }

  /** What its goods can raise. The demons and the blessing are asked for apart. */
  override any(): boolean {
    return this.isOpen && (super.track() || super.cards());
  }

  /** One that could join the fight has a dot too, so that the player finds it among the others. */
  override card(card: UpgradeTemp): boolean {
    return super.card(card) || (this.isOpen && this.phantom.god.canJoin(card.sonType));
  }
}

/** `App.phd`: the player's phantom god. */
export class PhantomGodManager extends CardManager {
  readonly god = new PhantomState(this, emptyPhantomRecords(), {
    countOf: countHeld,
    fightSlots: () => fightSlots().filter(PrivilegeHelp.isReachByTemp).length,
    isTaskDone: (tid) => App.task.getTaskByIdAndType(tid, TaskType.GodDemon)?.fin ?? false,
  });
  override readonly dots: CardDots = new PhantomDots(this);
  override readonly events = [...new Set([...PHANTOM_EVENTS, GEvent.PLAYER_MODEL_CHANGE, GEvent.TRIGGER_EVENT_UPDATE])];

  constructor() {
    super(phantomSystem);
  }

  static get instance(): PhantomGodManager {
    return singleton(PhantomGodManager);
  }

  override attrsOf(card?: UpgradeTemp): MaybeAttrs[] {
    return card ? super.attrsOf(card) : [...super.attrsOf(), ...this.god.attrs()];
  }

  /** What opens the next place in the fight; empty once all are open. */
  nextFightSlot(): string {
    const next = fightSlots().find((slot) => !PrivilegeHelp.isReachByTemp(slot));
    return PrivilegeHelp.getCondDescByTemp(next, true);
  }

  /** 0 for a card that is not owned. */
  getGodForceByStype(sonType: number): number {
    const card = this.getStarGrade(sonType) > 0 ? this.cardRow(sonType) : undefined;
    return card ? this.cardGodForce(card) : 0;
  }

  // Powers, by part

  getStarTotalCap(): number {
    return sumOf(this.activeCards(), ({ sonType }) => this.getStarCap(sonType));
  }

  getTotalTalentCap(): number {
    const grade = ({ sonType }: UpgradeTemp) => Math.min(1, this.getTalentGrade(sonType));
    return sumOf(rowsOf(PhantomType.talent), (row) => powerOf(levelAttrs(row, grade(row))));
  }

  getTotalSuitCap(): number {
    return powerOf(sumAttrs(rowsOf(PhantomType.suit).map((suit) => this.god.suitAttrs(suit))));
  }

  getGradeTotalCap(): number {
    const track = this.trackRow();
    return track ? powerOf(trackAttrs(this, track)) : 0;
  }
}
