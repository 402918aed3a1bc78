/*
 * Ties the shared card manager to the companions' groups. groupSystem tells it which rows, switch
 * and requests to use, and groupRecords lets it read the star, awakening and group records.
 */
import { CardDots } from "@/advance/shared/CardDots";
import { CardManager } from "@/advance/shared/CardManager";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { singleton } from "@/core/utils/singleton";
import { hasGift } from "../growth/gifts";
import { GiftKind } from "../model/protocol";
import { groupRecords, groupSystem } from "./groupSystem";

/** A group also waits while it has a gift to take. */
class GroupDots extends CardDots {
  override fetter(group: number): boolean {
    return super.fetter(group) || hasGift(App.shikigami, GiftKind.Group, group);
  }
}

/** The fetters among the companions' cards. */
export class CompanionGroups extends CardManager {
  /**
   * Field initialisers run after the super call, so this.rules, which the base class provides, can
   * be read here.
   */
  override readonly dots = new GroupDots(this, this.rules);
  override readonly events: readonly EventName[] = [
    "SHIKIGAMI_GROUP",
    "SHIKIGAMI_STAR_UPDATE",
    "UPDATE_SHIKIG_TALENT",
    "TURN_SUIT",
  ];

  constructor() {
    // The companions go in as a function, so App.shikigami is looked up when a record is read and
    // not while this manager is being built.
    super(
      groupSystem,
      groupRecords(() => App.shikigami),
    );
  }

  static get instance(): CompanionGroups {
    return singleton(CompanionGroups);
  }
}
